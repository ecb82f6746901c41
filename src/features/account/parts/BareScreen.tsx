import type { ReactNode } from 'react';
import { type ScrollViewProps, StatusBar, View } from 'react-native';
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useIsFocused } from '@/core/router';
import { LiveScreen } from '@/design/live/LiveScreen';
import { PAGE_SCROLL, scrolled, type ScrollHandler } from '@/design/rows/scrolling';
import { useThemeMode } from '@/design/theme/useThemeMode';
import { measure as measures, spacing } from '@/design/tokens/scales';
import { useFocusOnOpen } from '@/shell/frame/pageFocus';

type Props = Pick<ScrollViewProps, 'onLayout' | 'onContentSizeChange'> & {
  /** Centres content that is shorter than the window. */
  centered?: boolean;
  /** The content's maximum width. */
  measure?: keyof typeof measures;
  onScroll?: ScrollHandler;
  children: ReactNode;
};

/** The frame of sign-in, agreement and password pages, without bars or a back button. */
export function BareScreen({ centered = false, measure, onScroll, children, ...watch }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  const { mode } = useThemeMode();
  const inFront = useIsFocused();
  const opening = useFocusOnOpen();

  return (
    <LiveScreen>
      {inFront && <StatusBar barStyle={mode === 'dark' ? 'light-content' : 'dark-content'} />}
      <View {...opening} role="main" className="flex-1 bg-app-background outline-none" style={{ paddingTop: top }}>
        <KeyboardAwareScrollView
          bottomOffset={spacing.lg}
          {...PAGE_SCROLL}
          scrollEventThrottle={16}
          onScroll={(event) => {
            scrolled();
            onScroll?.(event);
          }}
          contentContainerStyle={{
            flexGrow: 1,
            justifyContent: centered ? 'center' : 'flex-start',
            paddingTop: spacing.xl,
            paddingBottom: Math.max(bottom, spacing.xl),
            paddingHorizontal: spacing.lg,
          }}
          {...watch}
        >
          <View className="w-full self-center" style={{ maxWidth: measure && measures[measure] }}>
            {children}
          </View>
        </KeyboardAwareScrollView>
      </View>
    </LiveScreen>
  );
}
