import { useEffect } from 'react';

import { markDrawn } from '@/shell/launch/launch';
import { Page } from '@/shell/Page';

export default function HomeRoute() {
  useEffect(markDrawn, []);
  return <Page at="/" />;
}
