import Undo2 from 'lucide-react-native/icons/undo-2';

import { useGetVendorReturn } from '@/api/vendor-returns/vendor-returns';
import { useTranslation } from '@/core/format/translation';
import { Loading } from '@/design/feedback/Loading';
import { ReturnDetails } from '@/features/orders/parts/ReturnDetails';
import { storePackagePhotoPath, storeReturnPhotoPath } from '@/features/orders/rules/photoPaths';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { BadgedTitle } from '@/ui/blocks/BadgedTitle';
import { RetryState } from '@/ui/lists/RetryState';
import { returnBadge } from '@/ui/model/badges';

export function VendorReturnScreen({ returnId, ...place }: ScreenPlace & { returnId: string }) {
  const { t } = useTranslation();
  const { data: claim, isError, refetch } = useGetVendorReturn(returnId);

  if (!claim)
    return (
      <Screen {...place} title={t('vendor:returns.title')} measure="reading">
        {isError ? (
          <RetryState icon={Undo2} title={t('returns:list.failed')} onRetry={() => void refetch()} />
        ) : (
          <Loading />
        )}
      </Screen>
    );
  return (
    <Screen
      {...place}
      title={
        <BadgedTitle title={t('orders:number', { number: claim.order_number })} badge={returnBadge(t, claim.status)} />
      }
      measure="reading"
    >
      <ReturnDetails
        claim={claim}
        photoPath={({ file_object_id }) => storeReturnPhotoPath(returnId, file_object_id)}
        packagePhotoPath={({ file_object_id }) => storePackagePhotoPath(claim.suborder_id, file_object_id)}
      />
    </Screen>
  );
}
