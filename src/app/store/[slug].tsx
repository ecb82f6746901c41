import { Redirect, useLocalSearchParams } from 'expo-router';

import { useSingleStore } from '@/api/useSingleStore';
import { StoreScreen } from '@/features/stores/screens/StoreScreen';
import { useBack } from '@/shell/frame/useBack';
import { customerHref, HOME_PATH, productHref } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { Page } from '@/shell/Page';

export default function StoreRoute() {
  const { slug } = useLocalSearchParams<{ slug: string }>();
  const { push } = useGuardedRouter();
  const back = useBack(customerHref('stores'));
  if (useSingleStore()) return <Redirect href={HOME_PATH} />;
  return (
    <Page at="/store/[slug]">
      {(place) => <StoreScreen {...place} slug={slug} onOpen={(product) => push(productHref(product))} onBack={back} />}
    </Page>
  );
}
