import { Stack } from 'expo-router';

import { BRAND_NAME } from '@/design/tokens/brand';

export default function CourierLayout() {
  return (
    <Stack screenOptions={{ headerShown: false, title: BRAND_NAME }}>
      <Stack.Screen name="(tabs)" options={{ animation: 'none' }} />
    </Stack>
  );
}
