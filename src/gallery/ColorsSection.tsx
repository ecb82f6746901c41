import { View } from 'react-native';

import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { useThemeMode } from '@/design/theme/useThemeMode';
import { usePromoWash, useWashes } from '@/design/theme/useWashes';
import { BRAND_GRADIENT, STORE_COLORS } from '@/design/tokens/brand';
import type { ColorRole } from '@/design/tokens/palette';
import { EDGE, INK, ON_SOLID, SOFT, SOLID, type Tone } from '@/design/tokens/tones';
import { VStack } from '@/design/VStack';
import { Samples } from '@/gallery/Samples';
import { Wash } from '@/ui/effects/Wash';

const ROLES: Record<string, ColorRole[]> = {
  'Fondos y textos': [
    'background',
    'surface',
    'surfaceVariant',
    'border',
    'text',
    'textMuted',
    'textInverse',
    'onSolid',
  ],
  Marca: ['primary', 'primarySoft', 'primaryInk', 'accent', 'promo', 'promoInk'],
  Avisos: ['success', 'successSoft', 'warning', 'warningSoft', 'danger', 'dangerSoft', 'dangerInk', 'info', 'infoSoft'],
};

const TONES = Object.keys(SOFT) as Tone[];

export function ColorsSection() {
  const colors = useAppColors();
  return (
    <VStack className="gap-xl">
      {Object.entries(ROLES).map(([title, roles]) => (
        <Samples key={title} title={title}>
          {roles.map((role) => (
            <Swatch key={role} name={role} color={colors[role]} />
          ))}
        </Samples>
      ))}
      <Samples title="Tonos: relleno, suave y borde">
        {TONES.map((tone) => (
          <VStack key={tone} className="w-column-xs gap-xs">
            {[`${SOLID[tone]} ${ON_SOLID}`, `${SOFT[tone]} ${INK[tone]}`, `border ${EDGE[tone]} ${INK[tone]}`].map(
              (look) => (
                <Text key={look} size="label" className={`rounded-sm py-xs text-center ${look}`}>
                  {tone}
                </Text>
              ),
            )}
          </VStack>
        ))}
      </Samples>
      <Washes />
    </VStack>
  );
}

function Swatch({ name, color }: { name: string; color: string }) {
  return (
    <VStack className="w-[29%] md:w-[10.8%]">
      <View className="h-control-touch rounded-md border border-app-border" style={{ backgroundColor: color }} />
      <Text size="tab" numberOfLines={1} className="mt-xs">
        {name}
      </Text>
      <Text size="tab" className="text-app-text-muted tabular-nums">
        {color}
      </Text>
    </VStack>
  );
}

function Washes() {
  const { mode } = useThemeMode();
  const wash = useWashes();
  const promo = usePromoWash();
  const [deep, light] = BRAND_GRADIENT[mode];
  const pairs = { azul: wash(0), cielo: wash(1), índigo: wash(2), cian: wash(3), promo, portada: { deep, light } };
  return (
    <>
      <Samples title="Fondos de color">
        {Object.entries(pairs).map(([name, pair]) => (
          <Wash key={name} pair={pair} className="h-figure-xl w-column-xs justify-end rounded-lg p-sm">
            <Text size="captionStrong" className="text-app-text-inverse">
              {name}
            </Text>
          </Wash>
        ))}
      </Samples>
      <Samples title="Colores de las tiendas" className="gap-sm">
        {STORE_COLORS.map((color) => (
          <View key={color} className="h-badge-md w-badge-md rounded-full" style={{ backgroundColor: color }} />
        ))}
      </Samples>
    </>
  );
}
