/*
 * Shows price forms, star ratings, buy buttons and product cards. The first groups use fixed
 * values, while the cards need one real product from the catalogue and appear once it is found.
 * That product is copied with a few fields replaced, which gives one card per state. The copies
 * then feed the grid, a deal row and a dense grid.
 */
import ArrowRight from 'lucide-react-native/icons/arrow-right';
import ShoppingCart from 'lucide-react-native/icons/shopping-cart';
import { useState } from 'react';

import { useListProducts } from '@/api/catalogue/catalogue';
import type { ProductSummary } from '@/api/types/productSummary';
import { ActionButton } from '@/design/buttons/ActionButton';
import { DenseCards } from '@/design/rows/useDenseCards';
import { glyph } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';
import { dealRows, ShopGrid } from '@/features/cards/parts/productRows';
import { SalePrice } from '@/features/productTags/parts/SalePrice';
import { StarRating } from '@/features/productTags/parts/StarRating';
import { Samples } from '@/gallery/Samples';
import { BuyButton } from '@/ui/buttons/BuyButton';
import { ImagePeek } from '@/ui/pictures/ImagePeek';
import { Money } from '@/ui/summary/Money';

/** Prices, the buy button, the viewer, and a card in each of its states. */
export function ProductsSection() {
  // Belongs to the second rating, which can be changed; the first has a fixed 3.5 and no handler.
  const [stars, setStars] = useState(3);
  // Takes the first product on offer with at least two card images, so the viewer has something to
  // page through. It is undefined while loading and when none matches, and the cards are then left
  // out.
  const product = useListProducts({ on_offer: true }).data?.items.find(({ card_images }) => card_images.length > 1);
  return (
    <VStack className="gap-xl">
      <Samples title="Precios">
        <SalePrice amount="1234.50" compareAt={null} currency="USD" />
        <SalePrice was amount="12.50" compareAt="16.00" currency="USD" size="display" />
        <SalePrice was tagged amount="7.00" compareAt="10.00" currency="USD" />
        <Money amount="3.20" currency="USD" tone="danger" sign="minus" />
        <Money amount="3.20" currency="USD" struck />
      </Samples>
      <Samples title="Estrellas">
        <StarRating wave value={3.5} size={glyph.xl} />
        <StarRating value={stars} onChange={setStars} size={glyph.display} />
      </Samples>
      <VStack className="gap-md">
        <BuyButton drive icon={ShoppingCart} label="Agregar al carrito" doneLabel="¡Agregado al carrito!" />
        <BuyButton drive icon={ShoppingCart} tone="offer" label="Confirmar pedido" />
        <BuyButton refused icon={ShoppingCart} label="Falta la dirección" />
        <BuyButton label="Continuar" amount="$24,90" trailingIcon={ArrowRight} />
      </VStack>
      {product && <Cards product={product} />}
    </VStack>
  );
}

function Cards({ product }: { product: ProductSummary }) {
  const [peeking, setPeeking] = useState(false);
  // The initializer runs once per mount, so the offer has a fixed end 60 seconds later. Computed
  // in the body, it would move forward with each render and the offer would never run out.
  const [inAMinute] = useState(() => new Date(Date.now() + 60_000).toISOString());
  // Removes the offer that the fetched product comes with. States that do not spread it keep
  // whatever offer fields they do not replace.
  const plain = { compare_at_from: null, offer_ends_at: null };
  // Each entry names just the fields that differ from the product. The order matters, since
  // entries 3 (out of stock) and 5 (long name) are picked by index below.
  const states: Partial<ProductSummary>[] = [
    plain,
    { offer_ends_at: inAMinute },
    { ...plain, stock_left: 2, rating: 4.4, review_count: 1280 },
    { in_stock: false },
    { ...plain, image_url: null, card_images: [], rating: null },
    { name: 'Un nombre tan largo que no cabe ni en dos líneas de una tarjeta', stock_left: 1, offer_ends_at: null },
  ];
  // The first copy keeps the real id and the others get "1" to "5", because six cards with one id
  // would clash.
  const products = states.map((state, i) => ({ ...product, ...state, id: i ? `${i}` : product.id }));
  // The assertions hold as long as `states` has six entries.
  const deals = dealRows([products[5]!, products[3]!], () => undefined);

  // `card_images[0]` exists, since the product was chosen for having more than one image; the
  // fallback satisfies the type. The deal row is drawn by calling `render` by hand on the first
  // entry of its data, without a list around it.
  return (
    <>
      <ActionButton tone="secondary" label="Ver de cerca" onPress={() => setPeeking(true)} />
      <ImagePeek
        url={product.card_images[0] ?? ''}
        gallery={product.card_images}
        isOpen={peeking}
        onClose={() => setPeeking(false)}
      />
      <ShopGrid products={products} />
      {deals.render(deals.data[0]!)}
      <DenseCards value>
        <VStack className="w-3/4">
          <ShopGrid products={products.slice(0, 2)} />
        </VStack>
      </DenseCards>
    </>
  );
}
