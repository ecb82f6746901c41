import type { ReactElement } from 'react';
import { View } from 'react-native';

import { useInFront } from '@/core/place';

/** Spares a browser their styles and layout too, which it keeps for their return. */
const BEHIND = 'web:invisible web:[content-visibility:hidden]';

/** Lies around every screen of a navigator: in a browser those behind would still be painted, and reached by keys. */
export const keep = ({ children }: { children: ReactElement }) => <Kept>{children}</Kept>;

function Kept({ children }: { children: ReactElement }) {
  return <View className={`flex-1 bg-app-background ${useInFront() ? '' : BEHIND}`}>{children}</View>;
}
