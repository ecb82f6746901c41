import { useLocalSearchParams } from 'expo-router';

import { ProductScreen } from '@/features/product/screens/ProductScreen';
import { CART_SECTION } from '@/shell/frame/dock';
import {
  categoryHref,
  customerHref,
  HOME_PATH,
  productHref,
  REVIEWS_SECTION,
  storeHref,
} from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { useParam } from '@/shell/navigation/useParam';
import { Page } from '@/shell/Page';

export default function ProductRoute() {
  const { slug } = useLocalSearchParams<{ slug: string }>();
  const [reviews] = useParam(REVIEWS_SECTION);
  const { push, dismissTo } = useGuardedRouter();
  return (
    <Page at="/product/[slug]">
      {(place) => (
        <ProductScreen
          key={slug}
          {...place}
          slug={slug}
          atReviews={reviews !== undefined}
          onOpen={(other) => push(productHref(other))}
          onHome={() => dismissTo(HOME_PATH)}
          onCategory={(category) => push(categoryHref(category))}
          onStore={(store) => push(storeHref(store))}
          onCart={() => push(customerHref(CART_SECTION))}
        />
      )}
    </Page>
  );
}
