import { View } from 'react-native';

import { VEIL } from '@/design/tokens/boxes';
import { StatusBadge } from '@/ui/blocks/StatusBadge';

export function SoldOutVeil({ label }: { label: string }) {
  return (
    <View className={`pointer-events-none absolute inset-0 items-center justify-center ${VEIL}`}>
      <StatusBadge tone="danger" label={label} />
    </View>
  );
}
