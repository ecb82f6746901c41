import type { ComponentProps } from 'react';
import { View } from 'react-native';

/** Tests answer it with "valueChange" and "dismiss". */
export default (props: ComponentProps<typeof View>) => <View {...props} testID="calendar" />;
