import { Text, View } from 'react-native';

import { useReadHealth } from '@/api/health/health';

export default function Home() {
  const health = useReadHealth();
  return (
    <View className="flex-1 items-center justify-center gap-2 bg-white dark:bg-black">
      <Text className="text-3xl font-bold dark:text-white">Varelo</Text>
      <Text className="dark:text-white">{health.data?.status}</Text>
    </View>
  );
}
