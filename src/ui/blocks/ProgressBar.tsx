import { View } from 'react-native';

import { SOLID, type SolidTone } from '@/design/tokens/tones';

type Props = { value: number; max?: number; tone?: SolidTone; size?: 'sm' | 'md' };

export function ProgressBar({ value, max = 100, tone = 'primary', size = 'sm' }: Props) {
  const share = max > 0 ? Math.min(1, Math.max(0, value / max)) : 0;
  return (
    <View
      accessible
      role="progressbar"
      aria-valuemin={0}
      aria-valuemax={max}
      aria-valuenow={value}
      className={`w-full overflow-hidden rounded-full bg-app-surface-variant ${size === 'sm' ? 'h-dot-sm' : 'h-dot-md'}`}
    >
      <View className={`h-full rounded-full ${SOLID[tone]}`} style={{ width: `${share * 100}%` }} />
    </View>
  );
}
