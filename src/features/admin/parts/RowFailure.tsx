import { useEffect, useEffectEvent } from 'react';

import { Alert } from '@/design/feedback/Alert';
import { useToast } from '@/ui/model/ToastHost';

/** Stands above a list for what failed in one of its rows; a toast tells whoever has scrolled it out of sight. */
export function RowFailure({ text }: { text: string }) {
  const { notify } = useToast();
  const tell = useEffectEvent(() => notify({ text, tone: 'danger' }));
  useEffect(() => tell(), [text]);
  return <Alert tone="danger" text={text} />;
}
