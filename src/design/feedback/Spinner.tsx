import type { ComponentProps } from 'react';
import { ActivityIndicator } from 'react-native';

/** It stays silent, as the control around it says that it is busy. */
export function Spinner(props: ComponentProps<typeof ActivityIndicator>) {
  return <ActivityIndicator {...props} aria-hidden importantForAccessibility="no-hide-descendants" />;
}
