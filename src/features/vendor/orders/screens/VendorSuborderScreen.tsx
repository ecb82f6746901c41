import PackageSearch from 'lucide-react-native/icons/package-search';
import { useState } from 'react';

import { useTranslation } from '@/core/format/translation';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Loading } from '@/design/feedback/Loading';
import { VStack } from '@/design/VStack';
import { useStoreCancellation } from '@/features/vendor/orders/model/useStoreCancellation';
import { useSuborder } from '@/features/vendor/orders/model/useSuborder';
import { CancelModal } from '@/features/vendor/orders/parts/CancelModal';
import { Handover } from '@/features/vendor/orders/parts/Handover';
import { Invoice } from '@/features/vendor/orders/parts/Invoice';
import { SuborderFacts } from '@/features/vendor/orders/parts/SuborderFacts';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { BadgedTitle } from '@/ui/blocks/BadgedTitle';
import { EmptyState } from '@/ui/lists/EmptyState';
import { RetryState } from '@/ui/lists/RetryState';
import { suborderBadge } from '@/ui/model/badges';

/** A store packs its part of an order here. The server's `can_…` flags decide which buttons show. */
export function VendorSuborderScreen({ suborderId, ...place }: ScreenPlace & { suborderId: string }) {
  const { t } = useTranslation();
  const { found, missing, unreachable, retry, failure, receive, markReady } = useSuborder(suborderId);
  const cancellation = useStoreCancellation(suborderId);
  const [uploading, setUploading] = useState(false);

  if (!found)
    return (
      <Screen {...place} title={t('vendor:title')} measure="reading">
        {missing && <EmptyState icon={PackageSearch} mood="surprised" title={t('vendor:detail.notFound')} />}
        {!missing &&
          (unreachable ? <RetryState icon={PackageSearch} title={t('vendor:failed')} onRetry={retry} /> : <Loading />)}
      </Screen>
    );

  const { can_cancel, can_mark_received, can_mark_ready } = found;
  return (
    <Screen
      {...place}
      title={
        <BadgedTitle
          title={t('vendor:detail.title', { number: found.order_number })}
          badge={suborderBadge(t, found.status)}
        />
      }
      measure="reading"
      failure={failure}
      actions={
        (can_mark_ready || can_cancel) && (
          <>
            {can_cancel && (
              <ActionButton tone="danger" label={t('vendor:actions.cancel')} onPress={cancellation.open} />
            )}
            {can_mark_received && <ActionButton label={t('vendor:actions.received')} onPress={receive} />}
            {!can_mark_received && can_mark_ready && (
              <ActionButton label={t('vendor:actions.ready')} busy={uploading} onPress={markReady} />
            )}
          </>
        )
      }
    >
      <VStack className="gap-lg">
        <Handover found={found} onAdding={setUploading} />
        {(found.can_invoice || found.invoice_number) && <Invoice found={found} />}
        <SuborderFacts found={found} />
      </VStack>
      <CancelModal cancellation={cancellation} />
    </Screen>
  );
}
