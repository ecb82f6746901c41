/*
 * Centres an extra-large loader on the app's background, in all the space its parent gives.
 */
import { View } from 'react-native';

import { BrandLoader } from '@/design/brand/BrandLoader';

export function Splash() {
  return (
    <View className="flex-1 items-center justify-center bg-app-background">
      <BrandLoader size="xl" />
    </View>
  );
}
