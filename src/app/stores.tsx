import { Redirect } from 'expo-router';

import { useSingleStore } from '@/api/useSingleStore';
import { HOME_PATH } from '@/shell/navigation/paths';
import { Page } from '@/shell/Page';

export default function StoresRoute() {
  return useSingleStore() ? <Redirect href={HOME_PATH} /> : <Page at="/stores" />;
}
