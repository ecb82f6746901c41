import { useState } from 'react';

import { formatMoney, toCents } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { useIsFocused } from '@/core/router';
import { useSession } from '@/core/session/SessionProvider';
import { useNavigateWhen } from '@/core/useNavigateWhen';
import { useCart } from '@/features/cart/model/CartProvider';
import { usePerksAwaited } from '@/features/cart/model/shippingPerks';
import { useCartAmounts } from '@/features/cart/model/useCartAmounts';
import { useToast } from '@/ui/model/ToastHost';

/** From the cart to the checkout, for a guest by way of the sign-in wall. */
export function useWayToCheckout(onCheckout: () => void) {
  const { t } = useTranslation();
  const { notify } = useToast();
  const { status, unreachable } = useSession();
  const { merging, changing, merged, failure, currency, dismissMerge } = useCart();
  const { total } = useCartAmounts();
  const awaited = usePerksAwaited() || merging;
  const inFront = useIsFocused();
  const [step, setStep] = useState<'wall' | 'merge' | null>(null);
  const [seen, setSeen] = useState(total);

  // It opens by itself only with what the guest has seen, and not for whoever has turned to something else.
  const stays = !inFront || changing || (!merging && (merged ?? failure) !== null);
  if (step === 'merge' && stays) setStep(null);
  useNavigateWhen(step === 'merge' && !awaited && !stays, () => {
    setStep(null);
    if (toCents(total) <= toCents(seen)) return onCheckout();
    const text = t('checkout:failed.changed', { total: formatMoney(total, currency) });
    notify({ text, tone: 'warning', notice: true });
  });

  const goOn = () => {
    dismissMerge(); // it was on view
    onCheckout();
  };
  const stopAtWall = () => {
    setSeen(total);
    setStep('wall');
  };
  return {
    goOn: status === 'signedIn' || unreachable ? goOn : stopAtWall,
    wall: { open: step === 'wall', onClose: () => setStep(null), onSignedIn: () => setStep('merge') },
  };
}
