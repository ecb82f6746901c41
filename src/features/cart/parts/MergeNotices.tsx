/*
 * Draws up to two alerts from the cart's shared state, and nothing while `late` and `merged` are
 * both falsy. A late merge offers `retryMerge`; a finished one that changed the cart gets a
 * warning, with one line of text for each notice, which stays until `dismissMerge` clears it.
 */
import { useTranslation } from '@/core/format/translation';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Alert } from '@/design/feedback/Alert';
import { useCart } from '@/features/cart/model/CartProvider';
import { mergedTitle, mergeNotices } from '@/features/cart/rules/mergeNotices';
import { RetryAlert } from '@/ui/lists/RetryAlert';

/** How the cart changed at sign-in or by buying an order again. */
export function MergeNotices() {
  const { t } = useTranslation();
  const { late, retryMerge, merged, dismissMerge } = useCart();
  return (
    <>
      {late && <RetryAlert text={t('cart:merged.late')} onRetry={retryMerge} />}
      {merged && (
        <Alert
          tone="warning"
          title={mergedTitle(t, merged)}
          text={mergeNotices(merged)
            .map(({ key, values }) => t(key, values))
            .join('\n')}
        >
          <ActionButton size="sm" tone="secondary" label={t('close')} onPress={dismissMerge} />
        </Alert>
      )}
    </>
  );
}
