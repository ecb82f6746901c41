import Check from 'lucide-react-native/icons/check';
import X from 'lucide-react-native/icons/x';

import type { RouteStop } from '@/api/types/routeStop';
import type { StopStatus } from '@/api/types/stopStatus';
import { formatTime } from '@/core/format/dates';
import { formatMoney } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import { PLACE_TONES } from '@/core/geo';
import { Caption } from '@/design/Caption';
import { type IconType, ToneIcon } from '@/design/feedback/ToneIcon';
import { ListRow } from '@/design/rows/ListRow';
import { RowGroup } from '@/design/rows/RowGroup';
import type { Tone } from '@/design/tokens/tones';
import { STOP_ICONS } from '@/features/courier/parts/stopIcons';
import { collectsCash, stopTitle } from '@/features/courier/rules/route';

/** The other stops of a route. `numbered` shows order numbers, on a route with several orders. */
export function StopRows({ stops, numbered, onChoose }: Pick<Props, 'numbered' | 'onChoose'> & { stops: RouteStop[] }) {
  if (!stops.length) return null;
  return (
    <RowGroup>
      {stops.map((stop, at) => {
        const Row = stop.status === 'pending' ? PendingStop : ClosedStop;
        return (
          <Row key={stop.stop_id} stop={stop} numbered={numbered} last={at === stops.length - 1} onChoose={onChoose} />
        );
      })}
    </RowGroup>
  );
}

type Props = {
  stop: RouteStop;
  numbered: boolean;
  last: boolean;
  /** Gets the pending stop that the courier wants to work now, such as while the current store still packs. */
  onChoose?: (stopId: string) => void;
};

const OUTCOMES: Partial<Record<StopStatus, { tone: Tone; icon: IconType }>> = {
  done: { tone: 'success', icon: Check },
  failed: { tone: 'danger', icon: X },
};

function ClosedStop({ stop: { status, type, place_name, completed_at }, last }: Props) {
  const { t } = useTranslation();
  const { tone, icon } = OUTCOMES[status] ?? { tone: 'neutral' };
  const when =
    completed_at &&
    t(type === 'pickup' ? 'courier:stop.collectedAt' : 'courier:stop.deliveredAt', { time: formatTime(completed_at) });
  return (
    <ListRow
      last={last}
      title={place_name || t('courier:stop.noAddress')}
      subtitle={status === 'failed' ? t('courier:stop.failed') : when}
      leading={<ToneIcon soft size="lg" tone={tone} icon={icon} />}
    />
  );
}

function PendingStop({ stop, numbered, last, onChoose }: Props) {
  const { t } = useTranslation();
  const atDoor = stop.type === 'delivery';
  const name = atDoor && stop.customer_name;
  const cash = atDoor && stop.cash_to_collect;
  const number = numbered && t('orders:number', { number: stop.order_number });
  const line = stop.line !== stop.place_name && stop.line;
  const where = joined(number, name && t('courier:stop.receiver', { name }), line);
  return (
    <ListRow
      last={last}
      title={stopTitle(t, stop)}
      leading={<ToneIcon soft size="lg" tone={PLACE_TONES[stop.type] ?? 'neutral'} icon={STOP_ICONS[stop.type]} />}
      subtitle={
        <>
          <Caption>{where}</Caption>
          {stop.from_warehouse && <Caption>{t('courier:warehouse.fetch')}</Caption>}
          {cash ? (
            <Caption>
              {collectsCash(cash)
                ? t('courier:cash.toCollect', { amount: formatMoney(cash, stop.currency) })
                : t('courier:cash.prepaid')}
            </Caption>
          ) : null}
        </>
      }
      meta={<Caption>{t('courier:stop.next')}</Caption>}
      onPress={onChoose && (() => onChoose(stop.stop_id))}
    />
  );
}
