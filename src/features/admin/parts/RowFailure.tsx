import { useEffect, useEffectEvent } from 'react';

import { Alert } from '@/design/feedback/Alert';
import { useToast } from '@/ui/model/ToastHost';

/** Shown above a list when an action in one of its rows has failed, and also as a toast, since it may be scrolled away. */
export function RowFailure({ text }: { text: string }) {
  const { notify } = useToast();
  const tell = useEffectEvent(() => notify({ text, tone: 'danger' }));
  useEffect(() => tell(), [text]);
  return <Alert tone="danger" text={text} />;
}
