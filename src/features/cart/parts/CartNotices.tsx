import { useReadConfig } from '@/api/config/config';
import { usePayLinkWaiting } from '@/api/usePayLink';
import { useTranslation } from '@/core/format/translation';
import { useShopper } from '@/core/session/SessionProvider';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Alert } from '@/design/feedback/Alert';
import { useCart } from '@/features/cart/model/CartProvider';
import { MergeNotices } from '@/features/cart/parts/MergeNotices';
import { cartFailureKey } from '@/features/cart/rules/cartFailureKey';

/** The notices above the cart: an open payment link, a merge at sign-in, a change that failed. */
export function CartNotices({ onSeePayLink }: { onSeePayLink: () => void }) {
  const { t } = useTranslation();
  const { failure, isError } = useCart();
  const shopper = useShopper();
  const payLinks = useReadConfig().data?.pay_links === true;
  const linkWaits = usePayLinkWaiting(shopper && payLinks);

  return (
    <>
      {linkWaits && (
        <Alert tone="warning" title={t('payLink:openInCart')} text={t('payLink:openInCartHint')}>
          <ActionButton size="sm" tone="secondary" label={t('payLink:see')} onPress={onSeePayLink} />
        </Alert>
      )}
      <MergeNotices />
      {failure !== null && !isError && <Alert tone="danger" text={t(cartFailureKey(failure))} />}
    </>
  );
}
