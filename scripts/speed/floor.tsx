// The smallest app with the same libraries: one screen with one request. `start.ts` compares the home page with it.
import '@/global.css';
import { QueryClient, QueryClientProvider, useQuery } from '@tanstack/react-query';
import { Stack } from 'expo-router';
import i18next from 'i18next';
import Package from 'lucide-react-native/icons/package';
import { useState } from 'react';
import { Text, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { PortalHost, PortalProvider } from 'react-native-teleport';

/**
 * Passes two components to the router as if they were page files: a layout with the providers, and
 * a screen that shows an icon and a link once its request is answered. The router calls `ctx` with
 * a file name to get a component and `ctx.keys()` to learn which files exist. The client is kept
 * in state, so a new render doesn't start with an empty cache.
 */
function Layout() {
  const [client] = useState(() => new QueryClient());
  return (
    <QueryClientProvider client={client}>
      <PortalProvider>
        <Stack screenOptions={{ headerShown: false }} />
        <PortalHost name="overlay" />
      </PortalProvider>
    </QueryClientProvider>
  );
}

function Screen() {
  const x = useSharedValue(0);
  const drag = Gesture.Pan().onUpdate(({ translationX }) => x.set(translationX));
  const moved = useAnimatedStyle(() => ({ transform: [{ translateX: x.get() }] }));
  const { data } = useQuery({
    queryKey: ['config'],
    queryFn: () => fetch('http://localhost:8000/api/config').then((answer) => answer.json()),
  });
  // Nothing is drawn before the answer arrives, so the link that `start.ts` looks for appears only
  // after the request and the render that follows it.
  if (!data) return null;
  return (
    <View role="main" className="flex-1 items-center justify-center gap-lg">
      <GestureDetector gesture={drag}>
        <Animated.View style={moved}>
          <Package />
        </Animated.View>
      </GestureDetector>
      <Text role="link" className="text-app-primary">
        {i18next.t('shown')}
      </Text>
    </View>
  );
}

// The text is given inline, so no file has to be loaded before `t` can find it.
void i18next.init({ lng: 'es', resources: { es: { translation: { shown: 'Listo' } } } });

/**
 * The keys look like paths in a folder of pages, because the router derives its routes from them:
 * `./index.tsx` becomes the address `/`.
 */
const pages: Record<string, object> = { './_layout.tsx': { default: Layout }, './index.tsx': { default: Screen } };

/** The router uses this instead of the app's pages. */
export const ctx = Object.assign((file: string) => pages[file], { keys: () => Object.keys(pages) });
