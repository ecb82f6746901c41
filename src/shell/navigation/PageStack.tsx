import { Stack } from 'expo-router';
import type { ReactNode } from 'react';
import { Platform } from 'react-native';

import { BRAND_NAME } from '@/design/tokens/brand';
import { keep } from '@/shell/navigation/keep';

const IN_BROWSER = Platform.OS === 'web';

/** Under any other page a browser's pages lose their size, and their lists would draw row after row to fill none. */
const presentation = IN_BROWSER ? 'transparentModal' : 'card';

/** Pages that open one over the other; each draws its own bars. */
export function PageStack({ children }: { children: ReactNode }) {
  return (
    <Stack screenOptions={{ headerShown: false, title: BRAND_NAME, presentation }} screenLayout={keep}>
      {children}
    </Stack>
  );
}
