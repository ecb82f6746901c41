import Minus from 'lucide-react-native/icons/minus';
import Plus from 'lucide-react-native/icons/plus';
import { View } from 'react-native';

import { useTranslation } from '@/core/format/translation';
import { IconButton } from '@/design/buttons/IconButton';
import { CountBubble } from '@/design/feedback/CountBubble';
import { HStack } from '@/design/HStack';
import { RollingNumber } from '@/ui/effects/RollingNumber';

type Props = {
  value: number;
  onChange: (value: number) => void;
  min?: number;
  max?: number;
  /** How many more can be added, shown on the plus button. */
  left?: number;
};

export function Stepper({ value, onChange, min = 0, max = 99, left }: Props) {
  const { t } = useTranslation();
  const step = (by: number) => onChange(Math.min(Math.max(value + by, min), max));
  return (
    <HStack className="items-center gap-sm self-start rounded-full bg-app-surface-variant p-xs">
      <IconButton icon={Minus} size="dense" label={t('decrease')} disabled={value <= min} onPress={() => step(-1)} />
      <View aria-live="polite" collapsable={false} className="min-w-badge-xs items-center">
        <RollingNumber value={value} className="text-center tabular-nums" />
      </View>
      <View>
        <IconButton icon={Plus} size="dense" label={t('increase')} disabled={value >= max} onPress={() => step(1)} />
        <CountBubble count={left} ring />
      </View>
    </HStack>
  );
}
