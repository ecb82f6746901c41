import { Stack } from 'expo-router';

import { BRAND_NAME } from '@/design/tokens/brand';
import { CourierEmitter } from '@/features/courier/parts/CourierEmitter';

export default function CourierLayout() {
  return (
    <CourierEmitter>
      <Stack screenOptions={{ headerShown: false, title: BRAND_NAME }}>
        <Stack.Screen name="(tabs)" options={{ animation: 'none' }} />
      </Stack>
    </CourierEmitter>
  );
}
