import type { ReactNode } from 'react';

import { useTranslation } from '@/core/translation';
import { BRAND_NAME } from '@/design/tokens/brand';
import { useSharingControl } from '@/features/courier/model/useCourierSharing';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';

/** Around all of a courier's pages, outside their guards. */
export function CourierEmitter({ children }: { children: ReactNode }) {
  return (
    <>
      {children}
      <Disclosure />
    </>
  );
}

function Disclosure() {
  const { t } = useTranslation();
  return (
    <ConfirmModal
      {...useSharingControl()}
      title={t('courier:disclosure.title')}
      message={t('courier:disclosure.body', { brand: BRAND_NAME })}
      confirmLabel={t('accept')}
      dismissLabel={t('notNow')}
    />
  );
}
