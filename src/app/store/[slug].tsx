import { Redirect } from 'expo-router';

import { useSingleStore } from '@/api/useSingleStore';
import { Page } from '@/shell/Page';
import { HOME_PATH } from '@/shell/paths';

export default function StoreRoute() {
  return useSingleStore() ? <Redirect href={HOME_PATH} /> : <Page at="/store/[slug]" />;
}
