import MapIcon from 'lucide-react-native/icons/map';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';

import type { ConfigMap } from '@/api/types/configMap';
import { isOutsideAddress } from '@/core/externalLinks';
import { useTranslation } from '@/core/format/translation';
import type { GeoPoint } from '@/core/geo';
import { useHeldOpen } from '@/design/live/Held';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { glyph } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';
import { MapPage, type MapPageHandle } from '@/ui/map/MapPage';
import {
  drawMessage,
  type MapScene,
  readMapMessage,
  traceMessage,
  VIEWER_CLOSED,
  VIEWER_MOVED,
  VIEWER_READY,
  VIEWER_TRACED,
} from '@/ui/model/mapMessages';

type Props = MapScene & {
  /** From the shop's configuration. A placeholder is shown until it is loaded. */
  drawing?: ConfigMap;
  placeholderLabel?: string;
  onPick?: (point: GeoPoint) => void;
  /** The polygon that the user is drawing. */
  sketch?: GeoPoint[] | null;
  tracing?: boolean;
  onSketch?: (points: GeoPoint[]) => void;
  /** Called when the user closes the polygon on the map. */
  onClose?: () => void;
  /** Rendered above the map and `children`. */
  overlay?: ReactNode;
  children?: ReactNode;
};

export function MapCanvas({ drawing, sketch = null, tracing = false, ...props }: Props) {
  const palette = useAppColors();
  const { t } = useTranslation();
  const isOpen = useHeldOpen();
  const page = useRef<MapPageHandle>(null);
  /** How often the map page has loaded. It is empty each time, so everything is sent again. */
  const [starts, setStarts] = useState(0);

  const viewer = drawing && isOutsideAddress(drawing.viewer_url) ? drawing.viewer_url : null;
  const scene = drawing && drawMessage(drawing, palette, t('maps:attribution'), props);
  const trace = traceMessage(palette, tracing, sketch);

  useEffect(() => {
    if (starts && scene) page.current?.postMessage(scene);
  }, [starts, scene]);
  useEffect(() => {
    if (starts) page.current?.postMessage(trace);
  }, [starts, trace]);

  const receive = (text: unknown) => {
    const message = readMapMessage(text);
    if (message?.type === VIEWER_READY) setStarts((count) => count + 1);
    if (message?.type === VIEWER_MOVED) props.onPick?.(message.point);
    if (message?.type === VIEWER_TRACED) props.onSketch?.(message.points);
    if (message?.type === VIEWER_CLOSED) props.onClose?.();
  };

  return (
    <View className="flex-1 overflow-hidden bg-app-surface-variant">
      {isOpen && viewer && <MapPage ref={page} address={viewer} onMessage={receive} />}
      {isOpen && !viewer && <Placeholder label={props.placeholderLabel} />}
      {props.children}
      {props.overlay}
    </View>
  );
}

function Placeholder({ label }: { label?: string }) {
  return (
    <VStack className="flex-1 items-center justify-center gap-sm">
      <MapIcon size={glyph.display} color={useAppColors().textMuted} />
      <Text size="caption" className="text-app-text-muted">
        {label}
      </Text>
    </VStack>
  );
}
