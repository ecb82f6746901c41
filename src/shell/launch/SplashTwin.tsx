/*
 * Stacks full-window layers on the app's background: the centred lockup, the caller's children,
 * then the branding if the build has it. Both pictures follow the theme mode and switch off the
 * fade-in that Android gives images by default, which would make the change from the native splash
 * visible.
 */
import type { ReactNode } from 'react';
import { Image, View } from 'react-native';

import { SPLASH_BRANDED } from '@/core/buildFlags';
import { useTranslation } from '@/core/format/translation';
import { useThemeMode } from '@/design/theme/useThemeMode';
import { BRAND_NAME } from '@/design/tokens/brand';
import { column, figure } from '@/design/tokens/scales';
import { SPLASH_LOCKUP_RATIO, SPLASH_LOCKUP_WIDTH } from '@/shell/launch/splashArt';

/**
 * Metro needs literal paths in `require`, so both themes are listed and the mode picks one when
 * rendering.
 */
const LOCKUP = {
  light: require('../../../assets/splash-lockup.png'),
  dark: require('../../../assets/splash-lockup-dark.png'),
};
const BRANDING = {
  light: require('../../../assets/splash-branding.png'),
  dark: require('../../../assets/splash-branding-dark.png'),
};

type Props = {
  /** Called when the lockup is visible. */
  onShown?: () => void;
  /**
   * Drawn over the lockup but under the branding, so that an animated name can cover the static
   * one.
   */
  children?: ReactNode;
};

/** Looks exactly like the native splash, so that nobody notices the change. */
export function SplashTwin({ onShown, children }: Props) {
  return (
    <View className="absolute inset-0 bg-app-background">
      <SplashLockup onShown={onShown} />
      {children}
      {SPLASH_BRANDED && <SplashBranding />}
    </View>
  );
}

/**
 * Its centring and width match the box in `MovingName`, which lays its frames over this picture,
 * so change both together. `onLoadEnd` also fires when loading fails, so `onShown` is called then,
 * too.
 */
function SplashLockup({ onShown }: Pick<Props, 'onShown'>) {
  const { mode } = useThemeMode();
  return (
    <View className="absolute inset-0 items-center justify-center">
      <Image
        source={LOCKUP[mode]}
        accessibilityLabel={BRAND_NAME}
        fadeDuration={0}
        resizeMode="contain"
        onLoadEnd={onShown}
        style={{ width: SPLASH_LOCKUP_WIDTH, height: SPLASH_LOCKUP_WIDTH * SPLASH_LOCKUP_RATIO }}
      />
    </View>
  );
}

/** In the same place as on Android's native splash. */
function SplashBranding() {
  const { t } = useTranslation();
  const { mode } = useThemeMode();
  return (
    <View pointerEvents="none" className="absolute inset-x-0 bottom-[60px] items-center">
      <Image
        source={BRANDING[mode]}
        accessibilityLabel={t('about:madeByLine', { company: t('about:company') })}
        fadeDuration={0}
        resizeMode="contain"
        style={{ width: column.xl, height: figure.xl }}
      />
    </View>
  );
}
