import House from 'lucide-react-native/icons/house';
import RotateCw from 'lucide-react-native/icons/rotate-cw';
import { StatusBar } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useTranslation } from '@/core/format/translation';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Text } from '@/design/Text';
import { useThemeMode } from '@/design/theme/useThemeMode';
import { figure, spacing } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';
import { Mascot } from '@/mascot/Mascot';

/** Needs none of the app's providers but the theme, and no animation, so that it can't fail itself. */
export function CrashScreen({ onRetry, onGoHome }: { onRetry: () => void; onGoHome: () => void }) {
  const { t } = useTranslation();
  const { mode } = useThemeMode();
  const { top, bottom } = useSafeAreaInsets();
  return (
    <VStack
      className="flex-1 items-center justify-center bg-app-background px-lg"
      style={{ paddingTop: Math.max(top, spacing.xl), paddingBottom: Math.max(bottom, spacing.xl) }}
    >
      <StatusBar barStyle={mode === 'dark' ? 'light-content' : 'dark-content'} />
      <VStack className="w-full max-w-measure-narrow items-center">
        <Mascot seed={t('state.error')} size={figure.xl} mood="sad" />
        <Text role="heading" size="display" className="mt-lg text-center">
          {t('state.error')}
        </Text>
        <Text className="mt-sm text-center text-app-text-muted">{t('errorPages:crash.description')}</Text>
        <VStack className="mt-xl w-full gap-sm">
          <ActionButton block icon={RotateCw} label={t('retry')} onPress={onRetry} />
          <ActionButton
            block
            tone="secondary"
            icon={House}
            label={t('errorPages:notFound.goHome')}
            onPress={onGoHome}
          />
        </VStack>
      </VStack>
    </VStack>
  );
}
