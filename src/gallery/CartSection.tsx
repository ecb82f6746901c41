import { useRef, useState } from 'react';
import { View } from 'react-native';

import { cartGateway, type CartLine } from '@/api/cartGateway';
import { API_BASE_URL } from '@/core/config';
import { formatMoney } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import type { StorageSlot } from '@/core/storage/storage';
import { ActionButton } from '@/design/buttons/ActionButton';
import { HStack } from '@/design/HStack';
import { Jitter } from '@/design/motion/Jitter';
import { Text } from '@/design/Text';
import { MERCH_CARD } from '@/design/tokens/boxes';
import { VStack } from '@/design/VStack';
import { CartProvider, useCart } from '@/features/cart/model/CartProvider';
import { CartFab } from '@/features/cart/parts/CartFab';
import { LandingPlace, useCartFlight } from '@/features/cart/parts/CartFlight';
import { BillingFields } from '@/features/invoicing/parts/BillingFields';
import { billingDraftOf, capNotice } from '@/features/invoicing/rules/billing';
import { Samples } from '@/gallery/Samples';
import { Picture } from '@/ui/pictures/Picture';

/** Stores nothing, so that these products don't get into a real cart. */
const BLANK: StorageSlot = { get: async () => null, set: async () => {}, clear: async () => {} };

const GOODS = [
  { name: 'Croissant', price: '1.35', picture: 'croissant-e0a04a-0' },
  { name: 'Girasoles', price: '18.00', picture: 'sunflower-f08a2c-logo' },
];

export function CartSection() {
  return (
    <CartProvider gateway={cartGateway} storage={BLANK}>
      <VStack className="gap-xl">
        <Shop />
        <Samples title="Se mueven de vez en cuando">
          <Jitter>
            <Text size="price">-20 %</Text>
          </Jitter>
          <Jitter soft>
            <Text size="price">3</Text>
          </Jitter>
        </Samples>
        <Invoice />
      </VStack>
    </CartProvider>
  );
}

function Shop() {
  const cart = useCart();
  const [docked, setDocked] = useState(true);
  return (
    <VStack className="gap-md">
      <HStack className="flex-wrap gap-md">
        {GOODS.map((good) => (
          <Good key={good.name} {...good} />
        ))}
      </HStack>
      <HStack className="h-figure-xl items-center justify-between">
        <HStack className="gap-sm">
          <ActionButton size="sm" tone="secondary" label="Vaciar" onPress={cart.clear} />
          <ActionButton
            size="sm"
            tone="secondary"
            label={docked ? 'Sin botón' : 'Con botón'}
            onPress={() => setDocked(!docked)}
          />
        </HStack>
        {docked ? <CartFab onPress={() => {}} /> : <Tab />}
      </HStack>
    </VStack>
  );
}

function Good({ name, price, picture }: (typeof GOODS)[number]) {
  const cart = useCart();
  const flight = useCartFlight();
  const photo = useRef<View>(null);
  const uri = `${API_BASE_URL}/pictures/${picture}.svg`;

  const add = async () => {
    flight?.expect();
    await cart.add(lineOf(name, price), 1);
    flight?.launch(photo.current, uri);
  };
  return (
    <VStack className={`gap-sm p-md ${MERCH_CARD}`}>
      <View ref={photo} className="h-figure-xxl w-figure-xxl overflow-hidden rounded-md">
        <Picture uri={uri} />
      </View>
      <Text size="label">{name}</Text>
      <Text size="price">{formatMoney(price, 'USD')}</Text>
      <ActionButton size="sm" label="Agregar" onPress={add} />
    </VStack>
  );
}

/** The target of flying pictures if there is no cart button. */
function Tab() {
  const flight = useCartFlight();
  return (
    <LandingPlace register={flight?.dockTab} className="rounded-md bg-app-surface-variant p-md">
      <Text size="label">Carrito, {flight?.tabLandings} vuelos</Text>
    </LandingPlace>
  );
}

function Invoice() {
  const { t } = useTranslation();
  const [billing, setBilling] = useState(() => billingDraftOf(null));
  return (
    <BillingFields
      staff
      invalid
      billing={billing}
      onChange={(patch) => setBilling({ ...billing, ...patch })}
      capNotice={capNotice(t, '250.00', '200.00', 'USD')}
    />
  );
}

const lineOf = (name: string, price: string): Omit<CartLine, 'quantity'> => ({
  variantId: name,
  productSlug: name,
  productName: name,
  variantName: name,
  swatch: null,
  vendorId: 'varelo',
  vendorName: 'Varelo',
  imageUrl: null,
  price,
  offerEndsAt: null,
  currency: 'USD',
  stock: 20,
});
