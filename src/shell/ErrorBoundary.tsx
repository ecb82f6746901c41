import type { ErrorBoundaryProps } from 'expo-router';

import { themeStorage } from '@/core/storage';
import { ThemeProvider } from '@/design/ThemeProvider';
import { MotionSetting } from '@/design/useReducedMotion';
import { CrashScreen } from '@/shell/CrashScreen';
import { Root } from '@/shell/Root';
import { useRedraw } from '@/shell/useRedraw';

/** Takes the whole app's place when drawing any of it has failed. */
export function ErrorBoundary({ retry }: ErrorBoundaryProps) {
  const { again, atHome } = useRedraw(retry);
  return (
    <Root className="flex-1">
      <MotionSetting>
        <ThemeProvider storage={themeStorage}>
          <CrashScreen onRetry={again} onGoHome={atHome} />
        </ThemeProvider>
      </MotionSetting>
    </Root>
  );
}
