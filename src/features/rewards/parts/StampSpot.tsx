import Check from 'lucide-react-native/icons/check';
import { View } from 'react-native';

import { useAppColors } from '@/design/theme/useAppColors';
import { iconStroke } from '@/design/tokens/scales';

type Props = { stamped: boolean; mark: number; ringed?: boolean };

/** One stamp on a card, or its empty place. It fills its container; `mark` is the size of its icon. */
export function StampSpot({ stamped, mark, ringed }: Props) {
  const { promoInk } = useAppColors();
  const look = stamped ? 'bg-app-promo' : 'border-line border-dashed border-app-border';
  return (
    <View
      className={`aspect-square w-full items-center justify-center rounded-full ${look} ${ringed ? 'border-stripe border-app-warning' : ''}`}
    >
      {stamped && <Check size={mark} color={promoInk} strokeWidth={iconStroke.heavy} />}
    </View>
  );
}
