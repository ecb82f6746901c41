import { Stack } from 'expo-router';

import { CourierEmitter } from '@/features/courier/parts/CourierEmitter';
import { PageStack } from '@/shell/navigation/PageStack';

export default function CourierLayout() {
  return (
    <CourierEmitter>
      <PageStack>
        <Stack.Screen name="(tabs)" options={{ animation: 'none' }} />
      </PageStack>
    </CourierEmitter>
  );
}
