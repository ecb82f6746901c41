import type { DeliveryLane } from '@/features/delivery/rules/lanes';
import { useOpeningChoice } from '@/ui/model/useOpeningChoice';

export function useLane(opening: DeliveryLane | undefined) {
  const { value, settled, choose } = useOpeningChoice(opening, 'immediate');
  return { lane: value, settled, choose };
}
