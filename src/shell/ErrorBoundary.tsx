import type { ErrorBoundaryProps } from 'expo-router';

import { themeStorage } from '@/core/storage';
import { ThemeProvider } from '@/design/ThemeProvider';
import { MotionSetting } from '@/design/useReducedMotion';
import { CrashScreen } from '@/shell/CrashScreen';
import { Root } from '@/shell/Root';
import { useTryAgain } from '@/shell/useTryAgain';

/** Takes the whole app's place when drawing any of it has failed; drawn again, the app begins at its home. */
export function ErrorBoundary({ retry }: ErrorBoundaryProps) {
  const tryAgain = useTryAgain(retry);
  return (
    <Root className="flex-1">
      <MotionSetting>
        <ThemeProvider storage={themeStorage}>
          <CrashScreen onRetry={tryAgain} onGoHome={retry} />
        </ThemeProvider>
      </MotionSetting>
    </Root>
  );
}
