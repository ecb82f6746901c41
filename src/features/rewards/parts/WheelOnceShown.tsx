import type { DailyWheelState } from '@/features/rewards/model/useWheelOfTheDay';
import { LazyComponent } from '@/ui/blocks/LazyComponent';

const fetchWheel = () => import('@/features/rewards/parts/DailyWheel').then(({ DailyWheel }) => DailyWheel);

/** The wheel's dialog, whose code is loaded when it first opens. */
export function WheelOnceShown({ wheel }: { wheel: DailyWheelState }) {
  return wheel.shown && <LazyComponent fetch={fetchWheel} props={{ wheel }} />;
}
