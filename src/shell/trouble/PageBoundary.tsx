import { Component, type ReactNode } from 'react';
import { Platform } from 'react-native';

import { HOME_PATH } from '@/shell/navigation/paths';
import { startAt } from '@/shell/navigation/startAt';
import { CrashScreen } from '@/shell/trouble/CrashScreen';

type Props = { children: ReactNode };

/** Keeps a page that can't be drawn from taking the others along. */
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
          startAt(HOME_PATH);
          this.redraw(); // it may be the home itself
        }}
      />
    );
  }
}

/** A part of the app that didn't arrive is asked for only once. */
const reload = () => window.location.reload();
