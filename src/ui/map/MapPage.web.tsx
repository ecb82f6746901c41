import { useEffectEvent, useImperativeHandle, useLayoutEffect, useRef } from 'react';

import { useTranslation } from '@/core/format/translation';
import type { MapPageProps } from '@/ui/map/MapPage';

export function MapPage({ ref, address, onMessage }: MapPageProps) {
  const { t } = useTranslation();
  const frame = useRef<HTMLIFrameElement>(null);
  const { origin } = new URL(address);

  useImperativeHandle(ref, () => ({ postMessage: (text) => frame.current?.contentWindow?.postMessage(text, origin) }), [
    origin,
  ]);

  const receive = useEffectEvent((event: MessageEvent) => {
    if (event.source === frame.current?.contentWindow && event.origin === origin) onMessage(event.data);
  });
  useLayoutEffect(() => {
    window.addEventListener('message', receive);
    return () => window.removeEventListener('message', receive);
  }, []);

  return <iframe ref={frame} title={t('maps:title')} src={address} style={FILLING} />;
}

const FILLING = { position: 'absolute', width: '100%', height: '100%', border: 0 } as const;
