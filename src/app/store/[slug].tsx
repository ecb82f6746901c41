import { Redirect } from 'expo-router';

import { useSingleStore } from '@/api/useSingleStore';
import { HOME_PATH } from '@/shell/navigation/paths';
import { Page } from '@/shell/Page';

export default function StoreRoute() {
  return useSingleStore() ? <Redirect href={HOME_PATH} /> : <Page at="/store/[slug]" />;
}
