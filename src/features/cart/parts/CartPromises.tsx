import Clock from 'lucide-react-native/icons/clock';
import Gift from 'lucide-react-native/icons/gift';
import MessageCircle from 'lucide-react-native/icons/message-circle';
import PiggyBank from 'lucide-react-native/icons/piggy-bank';
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import Wallet from 'lucide-react-native/icons/wallet';
import Zap from 'lucide-react-native/icons/zap';

import { useSingleStore } from '@/api/useSingleStore';
import { formatMoney } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { useShopper } from '@/core/session/SessionProvider';
import { Alert } from '@/design/feedback/Alert';
import { ToneIcon } from '@/design/feedback/ToneIcon';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { PROMO_SOFT } from '@/design/tokens/paints';
import { VStack } from '@/design/VStack';
import { useCart } from '@/features/cart/model/CartProvider';
import { useCartAmounts } from '@/features/cart/model/useCartAmounts';
import { useCartRenewal } from '@/features/cart/model/useCartRenewal';
import { useCartStores } from '@/features/cart/model/useCartStores';
import { useGuestCart } from '@/features/cart/model/useGuestCart';
import { cartAssurances } from '@/features/cart/rules/cartCaptions';
import { accountDoorShut, deliveryNote } from '@/features/cart/rules/closedStores';
import { OfferPill } from '@/features/productTags/parts/OfferPill';
import { Card } from '@/ui/blocks/Card';

const ASSURANCE_ICONS = { onePayment: Wallet, pin: ShieldCheck, chat: MessageCircle };

/** When the order would arrive, the offer of a free first delivery, and what the shop guarantees. */
export function CartPromises() {
  const { t } = useTranslation();
  const { currency } = useCart();
  const { doorShut } = useGuestCart();
  const stores = useCartStores().data;
  const shopper = useShopper();
  const { nudge, shippingFlat } = useCartAmounts();
  const note = deliveryNote(t, shopper ? accountDoorShut(stores) : doorShut, stores);
  const singleStore = useSingleStore();
  useCartRenewal();

  return (
    <>
      {note && (
        <Alert
          fill="soft"
          tone={note.waits ? 'warning' : 'success'}
          icon={note.waits ? Clock : Zap}
          title={note.title}
          text={note.text}
        />
      )}
      {nudge && (
        <HStack className={`items-center gap-md rounded-md border p-md ${PROMO_SOFT}`}>
          <ToneIcon icon={Gift} tone="promo" size="md" />
          <VStack className="min-w-0 flex-1 gap-xs">
            <Text size="captionStrong">{t('cart:freeFirstNudge')}</Text>
            <OfferPill
              icon={PiggyBank}
              label={t('cart:freeFirstSave', { amount: formatMoney(shippingFlat, currency) })}
            />
          </VStack>
        </HStack>
      )}
      <Card className="gap-md">
        {cartAssurances(t, singleStore).map(({ kind, text }) => (
          <HStack key={kind} className="items-center gap-md">
            <ToneIcon soft icon={ASSURANCE_ICONS[kind]} tone="primary" size="md" />
            <Text size="caption" className="flex-1">
              {text}
            </Text>
          </HStack>
        ))}
      </Card>
    </>
  );
}
