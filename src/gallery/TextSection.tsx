/*
 * Lists the type styles one per row, with name, size, line height and weight beside a sample set
 * in that style.
 */
import { Text } from '@/design/Text';
import { GROUP } from '@/design/tokens/boxes';
import { type TypeStyle, typeScale } from '@/design/tokens/type';
import { VStack } from '@/design/VStack';

const STYLES = Object.entries(typeScale);
/**
 * Styles that need particular characters have their own text; the rest fall back to a common
 * sentence.
 */
const SAMPLES: Partial<Record<TypeStyle, string>> = { price: '$1.234,50', numeric: '0123456789', hero: 'Hoy mismo' };

export function TextSection() {
  // The top border is skipped at index 0, so lines appear only between rows.
  return (
    <VStack className={GROUP}>
      {STYLES.map(([name, { size, lineHeight, weight }], i) => (
        <VStack
          key={name}
          className={`gap-xs border-app-border px-lg py-md md:flex-row md:items-center md:gap-lg ${i ? 'border-t' : ''}`}
        >
          <Text size="caption" className="text-app-text-muted tabular-nums md:w-column-lg">
            {name} · {size}/{lineHeight} · {weight}
          </Text>
          <Text size={name as TypeStyle} className="md:flex-1">
            {SAMPLES[name as TypeStyle] ?? 'Varias tiendas, un solo pedido'}
          </Text>
        </VStack>
      ))}
    </VStack>
  );
}
