/*
 * Shows a large figure over its label, with an optional icon above and caption below. The content
 * is built once and then put on a plain card or, if there is a `pair`, on a gradient, where the
 * texts and the icon take the inverse colour.
 */
import type { IconType } from '@/design/feedback/ToneIcon';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { CARD } from '@/design/tokens/boxes';
import type { WashPair } from '@/design/tokens/brand';
import { glyph } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';
import { FitText } from '@/ui/blocks/FitText';
import { Wash } from '@/ui/effects/Wash';

type Props = {
  label: string;
  value: string;
  caption?: string;
  /** The two colours of a gradient behind the tile. */
  pair?: WashPair;
  icon?: IconType;
  size?: 'md' | 'sm';
};

/** One figure of a dashboard, inside a `StatGrid`. */
export function StatTile({ label, value, caption, pair, icon: Icon, size = 'md' }: Props) {
  const { textInverse, textMuted } = useAppColors();
  // Empty without a gradient: the figure and label then keep their default colour, and the caption
  // falls back to the muted one. That needs `||`, as `??` would keep the empty string.
  const ink = pair ? 'text-app-text-inverse' : '';
  const content = (
    <VStack className={`gap-xs ${size === 'md' ? 'p-lg' : 'p-md'}`}>
      {Icon && <Icon size={glyph.lg} color={pair ? textInverse : textMuted} />}
      <FitText size={size === 'md' ? 'display' : 'price'} className={`tabular-nums ${ink}`}>
        {value}
      </FitText>
      <Text size="label" className={ink}>
        {label}
      </Text>
      {caption && (
        <Text size="caption" className={ink || 'text-app-text-muted'}>
          {caption}
        </Text>
      )}
    </VStack>
  );
  // Both frames grow, so a tile without a caption can still fill the height of its cell.
  if (!pair) return <VStack className={`grow ${CARD}`}>{content}</VStack>;
  return (
    <Wash pair={pair} className="grow rounded-lg shadow-md">
      {content}
    </Wash>
  );
}
