import type { ComponentProps } from 'react';
import { ActivityIndicator } from 'react-native';

export function Spinner(props: ComponentProps<typeof ActivityIndicator>) {
  return <ActivityIndicator focusable={false} accessibilityLabel="loading" {...props} />;
}
