import type { ComponentProps } from 'react';
import { ActivityIndicator } from 'react-native';

/** Hidden from screen readers, since the control around it is marked as busy. */
export function Spinner(props: ComponentProps<typeof ActivityIndicator>) {
  return <ActivityIndicator {...props} aria-hidden importantForAccessibility="no-hide-descendants" />;
}
