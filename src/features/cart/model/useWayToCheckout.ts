import { useState } from 'react';

import { useInFront } from '@/core/openPage';
import { useSession } from '@/core/session/SessionProvider';
import { useLeadOn } from '@/core/useLeadOn';
import { useCart } from '@/features/cart/model/CartProvider';

/** From the cart to the checkout, for a guest by way of the sign-in wall. */
export function useWayToCheckout(onCheckout: () => void) {
  const { status, unreachable } = useSession();
  const { merging, changing, merged, failure, dismissMerge } = useCart();
  const inFront = useInFront();
  const [step, setStep] = useState<'wall' | 'merge' | null>(null);

  // It opens by itself only with what the guest has seen, and not for whoever has turned to something else.
  const stays = !inFront || changing || (!merging && (merged ?? failure) !== null);
  if (step === 'merge' && stays) setStep(null);
  useLeadOn(step === 'merge' && !merging && !stays, () => {
    setStep(null);
    onCheckout();
  });

  const goOn = () => {
    dismissMerge(); // it was on view
    onCheckout();
  };
  return {
    goOn: status === 'signedIn' || unreachable ? goOn : () => setStep('wall'),
    wall: { open: step === 'wall', onClose: () => setStep(null), onSignedIn: () => setStep('merge') },
  };
}
