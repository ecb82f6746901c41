import type { ErrorBoundaryProps } from 'expo-router';

import { themeStorage } from '@/core/storage/storage';
import { MotionSetting } from '@/design/live/useReducedMotion';
import { ThemeProvider } from '@/design/theme/ThemeProvider';
import { Root } from '@/shell/Root';
import { CrashScreen } from '@/shell/trouble/CrashScreen';
import { useRedraw } from '@/shell/trouble/useRedraw';

/** Replaces the whole app when a render error reaches the root. */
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
