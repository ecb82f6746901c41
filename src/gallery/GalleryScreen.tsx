import { ScrollView, View } from 'react-native';

import { themeStorage } from '@/core/storage';
import { ActionButton } from '@/design/ActionButton';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { ThemeProvider } from '@/design/ThemeProvider';
import { THEME_PREFERENCES, useThemeMode } from '@/design/useThemeMode';
import { VStack } from '@/design/VStack';
import { pages, sections } from '@/gallery/sections';
import { ToastHost } from '@/ui/model/ToastHost';
import { OverlayLayer } from '@/ui/OverlayLayer';
import { ToastViewport } from '@/ui/ToastViewport';

/** What the app is drawn with, to look at and to photograph; with a section's name that one alone. */
export function GalleryScreen({ section }: { section?: string }) {
  return (
    <ToastHost>
      <ThemeProvider storage={themeStorage}>
        <OverlayLayer>
          <Gallery section={section} />
        </OverlayLayer>
        <ToastViewport />
      </ThemeProvider>
    </ToastHost>
  );
}

function Gallery({ section }: { section?: string }) {
  const Page = section && pages[section];
  if (Page) return <Page />;
  const shown = Object.entries(sections).filter(([name]) => !section || name === section);
  return (
    <ScrollView className="flex-1 bg-app-background" contentContainerClassName="items-center gap-xxl p-lg pb-xxl">
      <ThemeSwitch />
      {shown.map(([name, Section]) => (
        <VStack key={name} className="w-full max-w-measure-reading gap-md">
          <Text size="title">{name}</Text>
          <View>
            <Section />
          </View>
        </VStack>
      ))}
    </ScrollView>
  );
}

function ThemeSwitch() {
  const { preference, setPreference } = useThemeMode();
  return (
    <HStack className="gap-sm">
      {THEME_PREFERENCES.map((one) => (
        <ActionButton
          key={one}
          size="sm"
          tone={one === preference ? 'primary' : 'secondary'}
          pressed={one === preference}
          label={one}
          onPress={() => setPreference(one)}
        />
      ))}
    </HStack>
  );
}
