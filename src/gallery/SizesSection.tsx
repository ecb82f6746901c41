/*
 * Draws the design scales at their real size, each with its name and number. Two nested loops turn
 * every scale into a card and every entry into a square, so the page follows the tokens without
 * being edited. Corner radii and box styles have their own cards, since they change the look of a
 * box and not its size.
 */
import { View } from 'react-native';

import { Text } from '@/design/Text';
import { CARD, FLOATING, MERCH_CARD, WELL } from '@/design/tokens/boxes';
import { control, dot, figure, glyph, radius, spacing } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';
import { Samples } from '@/gallery/Samples';

/**
 * The keys become the card titles. Each scale must map names to numbers, because the value is used
 * as both width and height.
 */
const SQUARES = { Espacios: spacing, Iconos: glyph, Puntos: dot, Controles: control, Figuras: figure };

export function SizesSection() {
  // Sizes and radii are set through `style` because they are numbers known at run time, not class
  // names. In the last card, the shorthand object turns the names of the constants into captions.
  return (
    <VStack className="gap-xl">
      {Object.entries(SQUARES).map(([title, scale]) => (
        <Samples key={title} title={title} className="items-end gap-lg">
          {Object.entries(scale).map(([name, size]) => (
            <VStack key={name} className="items-center gap-xs">
              <View className="rounded-[2px] bg-app-primary" style={{ width: size, height: size }} />
              <Measure name={name} size={size} />
            </VStack>
          ))}
        </Samples>
      ))}
      <Samples title="Esquinas">
        {Object.entries(radius).map(([name, size]) => (
          <VStack key={name} className="items-center gap-xs">
            <View className="h-figure-xl w-figure-xl bg-app-primary-soft" style={{ borderRadius: size }} />
            <Measure name={name} size={size} />
          </VStack>
        ))}
      </Samples>
      <Samples title="Cajas" className="gap-xl bg-app-background">
        {Object.entries({ WELL, CARD, MERCH_CARD, FLOATING }).map(([name, look]) => (
          <View key={name} className={`h-figure-xl w-column-md items-center justify-center ${look}`}>
            <Text size="caption">{name}</Text>
          </View>
        ))}
      </Samples>
    </VStack>
  );
}

/**
 * An entry named "md" with the value 16 would read "md 16".
 */
function Measure({ name, size }: { name: string; size: number }) {
  return (
    <Text size="tab" className="text-center text-app-text-muted tabular-nums">
      {name} {size}
    </Text>
  );
}
