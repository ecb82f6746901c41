/*
 * Draws four maps in a column: a fixed route with its stops, one for placing a marker, one for
 * sketching, and one given nothing but a placeholder label. The first three share the props built
 * from the config query and the translated label. Marker and sketch are state held here: the
 * canvas reports a change through its callback and gets the new value back as a prop.
 */
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';

import { useReadConfig } from '@/api/config/config';
import { useTranslation } from '@/core/format/translation';
import { type GeoPoint, placemarks, spanning } from '@/core/geo';
import { ActionButton } from '@/design/buttons/ActionButton';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { MapCanvas } from '@/ui/map/MapCanvas';

const SUN = { name: 'Panadería Sol', latitude: -2.9968, longitude: -78.1561 };
const CAFE = { name: 'Café Andino', latitude: -2.9991, longitude: -78.1497 };
const HOME = { name: 'Lucía', latitude: -3.0049, longitude: -78.1442 };
/**
 * The spread carries `name` into the mark together with the coordinates.
 */
const STOPS = placemarks([
  { kind: 'pickup', ...SUN },
  { kind: 'pickup', ...CAFE },
  { kind: 'delivery', ...HOME },
]);
/**
 * Runs through the three stops in order with one bend between each pair, five points in all. The
 * map's bounds come from STOPS alone, so the first bend, at latitude -2.9958 and just north of SUN
 * at -2.9968, does not count towards them.
 */
const ROAD = [SUN, { latitude: -2.9958, longitude: -78.1512 }, CAFE, { latitude: -3.0001, longitude: -78.145 }, HOME];

export function MapSection() {
  const { t } = useTranslation();
  const { data: config } = useReadConfig();
  // Null until a point is picked, and the caption then reads "Sin marcador". A latitude of -2.9968
  // is shown as -2.99680.
  const [pick, setPick] = useState<GeoPoint | null>(null);
  const [sketch, setSketch] = useState<GeoPoint[]>([]);
  // Changed by the button and also by the canvas through `onClose`. Ending a trace leaves the
  // sketch as it is, since `onSketch` is what writes it.
  const [tracing, setTracing] = useState(false);
  // `drawing` is undefined until the config has data. The last canvas leaves this object out, so
  // it stays without a drawing even after that.
  const map = { drawing: config?.map, placeholderLabel: t('maps:loading') };

  return (
    <VStack className="gap-md">
      <Frame>
        <MapCanvas {...map} marks={STOPS} path={ROAD} bounds={spanning(STOPS)} />
      </Frame>
      <Frame>
        <MapCanvas {...map} pick={pick} onPick={setPick} draggable />
      </Frame>
      <Text size="caption">{pick ? `${pick.latitude.toFixed(5)}, ${pick.longitude.toFixed(5)}` : 'Sin marcador'}</Text>
      <Frame>
        <MapCanvas {...map} sketch={sketch} tracing={tracing} onSketch={setSketch} onClose={() => setTracing(false)} />
      </Frame>
      <HStack className="items-center gap-sm">
        <ActionButton
          size="sm"
          tone="secondary"
          label={tracing ? 'Terminar' : 'Dibujar'}
          onPress={() => setTracing(!tracing)}
        />
        <Text size="caption">{sketch.length} puntos</Text>
      </HStack>
      <Frame>
        <MapCanvas placeholderLabel={t('maps:loading')} />
      </Frame>
    </VStack>
  );
}

/**
 * The clipping is what cuts the map to the rounded corners of the border.
 */
function Frame({ children }: { children: ReactNode }) {
  return <View className="h-frame-map overflow-hidden rounded-lg border border-app-border">{children}</View>;
}
