import { Component, type ReactNode } from 'react';
import { Platform } from 'react-native';

import { HOME_PATH } from '@/shell/navigation/paths';
import { resetTo } from '@/shell/navigation/resetTo';
import { CrashScreen } from '@/shell/trouble/CrashScreen';

type Props = { children: ReactNode };

/** Catches a page's render error, so that the other pages go on working. */
export class PageBoundary extends Component<Props, { broken: boolean }> {
  static getDerivedStateFromError = () => ({ broken: true });
  override state = { broken: false };

  redraw = () => this.setState({ broken: false });

  override render() {
    if (!this.state.broken) return this.props.children;
    return (
      <CrashScreen
        onRetry={Platform.OS === 'web' ? reload : this.redraw}
        onGoHome={() => {
          resetTo(HOME_PATH);
          this.redraw(); // the page that failed may be the home itself
        }}
      />
    );
  }
}

/** A script that failed to load is never requested again, so only a reload helps. */
const reload = () => window.location.reload();
