import { useTranslation } from '@/core/format/translation';
import { BRAND_NAME } from '@/design/tokens/brand';
import { useSharingControl } from '@/features/courier/model/useCourierSharing';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';

/** Shares the position. It draws only the dialog that explains it. */
export function SharingControl() {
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
