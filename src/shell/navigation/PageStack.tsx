import { Stack } from 'expo-router';
import type { ReactNode } from 'react';
import { Platform } from 'react-native';

import { BRAND_NAME } from '@/design/tokens/brand';
import { keepMounted } from '@/shell/navigation/keepMounted';

const IN_BROWSER = Platform.OS === 'web';

/** In a browser, pages below a "card" lose their size, and their lists would then render row after row. */
const presentation = IN_BROWSER ? 'transparentModal' : 'card';

/** The stack of pages; each page draws its own bars. */
export function PageStack({ children }: { children: ReactNode }) {
  return (
    <Stack screenOptions={{ headerShown: false, title: BRAND_NAME, presentation }} screenLayout={keepMounted}>
      {children}
    </Stack>
  );
}
