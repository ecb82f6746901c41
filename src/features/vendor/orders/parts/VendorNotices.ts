import { useEffect, useEffectEvent, useRef } from 'react';

import type { SuborderRow } from '@/api/types/suborderRow';
import { useListVendorSuborders } from '@/api/vendor-suborders/vendor-suborders';
import { useTranslation } from '@/core/format/translation';
import { STEP_ICONS } from '@/features/vendor/orders/parts/stageIcons';
import { latestRows, pickupMoves } from '@/features/vendor/orders/rules/desk';
import { useToast } from '@/ui/model/ToastHost';

const ALL = { per_page: 100 };
/** Refetched by live signals only. Otherwise each change of tab would refetch it. */
const BY_SIGNALS = { query: { staleTime: Infinity } };

const LOOKS = {
  comingForIt: { tone: 'info', icon: STEP_ICONS.courierComing },
  collected: { tone: 'success', icon: STEP_ICONS.onTheWay },
} as const;

/** Shows a toast when a courier accepts a parcel and when he has picked it up. What has happened before the app opened isn't announced. */
export function VendorNotices() {
  const { t } = useTranslation();
  const { notify } = useToast();
  const pending = useListVendorSuborders({ ...ALL, status: 'pending' }, BY_SIGNALS).data;
  const ready = useListVendorSuborders({ ...ALL, status: 'ready' }, BY_SIGNALS).data;
  const gone = useListVendorSuborders({ ...ALL, status: 'picked_up' }, BY_SIGNALS).data;
  const compared = useRef<SuborderRow[]>([]);

  const tell = useEffectEvent((current: SuborderRow[]) => {
    for (const { move, order_number } of pickupMoves(compared.current, current))
      notify({ text: t(`vendor:notice.${move}`, { number: order_number }), notice: true, ...LOOKS[move] });
    compared.current = latestRows([...compared.current, ...current]);
  });
  useEffect(() => {
    if (pending && ready && gone) tell(latestRows([...pending.items, ...ready.items, ...gone.items]));
  }, [pending, ready, gone]);

  return null;
}
