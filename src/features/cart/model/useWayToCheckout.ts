import { useState } from 'react';

import { useIsFocused } from '@/core/router';
import { useSession } from '@/core/session/SessionProvider';
import { useNavigateWhen } from '@/core/useNavigateWhen';
import { useCart } from '@/features/cart/model/CartProvider';

/** Opens the checkout from the cart. A guest signs in first, and her cart is merged into the account's. */
export function useWayToCheckout(onCheckout: () => void) {
  const { status, unreachable } = useSession();
  const { merging, changing, merged, failure, dismissMerge } = useCart();
  const focused = useIsFocused();
  const [step, setStep] = useState<'signIn' | 'merge' | null>(null);

  // The merge may have added what the account's cart held, or left out what is sold out: she has to see that first.
  const stays = !focused || changing || (!merging && (merged ?? failure) !== null);
  if (step === 'merge' && stays) setStep(null);
  useNavigateWhen(step === 'merge' && !merging && !stays, () => {
    setStep(null);
    onCheckout();
  });

  const goToCheckout = () => {
    if (status !== 'signedIn' && !unreachable) return setStep('signIn');
    dismissMerge(); // she has seen its notice
    onCheckout();
  };
  return {
    goToCheckout,
    wall: { open: step === 'signIn', onClose: () => setStep(null), onSignedIn: () => setStep('merge') },
  };
}
