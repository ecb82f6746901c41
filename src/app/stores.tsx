import { Redirect } from 'expo-router';

import { useSingleStore } from '@/api/useSingleStore';
import { StoresScreen } from '@/features/stores/screens/StoresScreen';
import { HOME_PATH, storeHref } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { Page } from '@/shell/Page';

export default function StoresRoute() {
  const { push } = useGuardedRouter();
  if (useSingleStore()) return <Redirect href={HOME_PATH} />;
  return <Page at="/stores">{(place) => <StoresScreen {...place} onOpen={(slug) => push(storeHref(slug))} />}</Page>;
}
