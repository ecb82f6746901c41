import { formatMoney } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { type OfferLine, struckPrice } from '@/features/productEditor/rules/offers';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';

type Props = {
  modal: { isOpen: boolean; onClose: () => void; failure: string | null };
  row: OfferLine | null;
  onConfirm: () => unknown;
};

export function EndOfferModal({ modal, row, onConfirm }: Props) {
  const { t } = useTranslation();
  const price = row && formatMoney(struckPrice(row.variant) ?? row.variant.price, row.variant.currency);
  return (
    <ConfirmModal
      {...modal}
      destructive
      title={t('vendor:offers.endTitle')}
      about={row?.variant.name}
      message={t('vendor:offers.endMessage', { product: row?.product.name ?? '', price: price ?? '' })}
      confirmLabel={t('vendor:offers.end')}
      onConfirm={onConfirm}
    />
  );
}
