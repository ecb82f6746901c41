/*
 * Decides whether the till can be used and explains why if it can't. The shop's config is read
 * first, and the points of sale are requested only once it says that invoicing is on. With at
 * least one point, `CounterTill` takes over the whole screen; otherwise `closed` picks a message.
 * The till's state lives here, above both branches.
 */
import Calculator from 'lucide-react-native/icons/calculator';
import { useState } from 'react';

import { useReadConfig } from '@/api/config/config';
import { useListCounterPoints } from '@/api/counter/counter';
import { useTranslation } from '@/core/format/translation';
import { Loading } from '@/design/feedback/Loading';
import { openTill } from '@/features/counter/model/openTill';
import { CounterTill } from '@/features/counter/screens/CounterTill';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { EmptyState } from '@/ui/lists/EmptyState';
import { RetryState } from '@/ui/lists/RetryState';

/** The till, if invoicing is on and a point of sale is open. */
export function AdminCounterScreen({ onOpen, ...place }: ScreenPlace & { onOpen: (saleId: string) => void }) {
  const { t } = useTranslation();
  // `openTill` is passed without a call, so React runs it for the first render and not on each
  // one.
  const [till] = useState(openTill); // kept here, since `CounterTill` unmounts while no point is open
  const config = useReadConfig();
  const shop = config.data;
  const points = useListCounterPoints({ query: { enabled: shop?.invoicing === true } });
  const shell = { ...place, title: t('counter:title'), subtitle: t('counter:caption'), measure: 'reading' } as const;

  if (shop?.invoicing && points.data?.length) {
    const { currency, final_consumer_cap } = shop;
    return (
      <CounterTill
        shell={shell}
        till={till}
        points={points.data}
        currency={currency}
        cap={final_consumer_cap}
        onOpen={onOpen}
      />
    );
  }

  // The order of the checks matters. With invoicing off the points query is disabled and has no
  // data to wait for, so that case has to be answered before the check for loading. By the last
  // line both queries have data, which leaves only an empty list of points.
  const closed = () => {
    if (config.isLoadingError)
      return <RetryState icon={Calculator} title={t('counter:loadFailed')} onRetry={() => void config.refetch()} />;
    if (shop && !shop.invoicing) return <EmptyState icon={Calculator} mood="sleepy" title={t('counter:off')} />;
    if (points.isLoadingError)
      return <RetryState icon={Calculator} title={t('counter:pointsFailed')} onRetry={() => void points.refetch()} />;
    if (!shop || !points.data) return <Loading />;
    return <EmptyState icon={Calculator} title={t('counter:noPoints')} description={t('counter:noPointsHint')} />;
  };
  return <Screen {...shell}>{closed()}</Screen>;
}
