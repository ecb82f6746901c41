import type { ReactNode, Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ProductVariant } from '@/api/types/productVariant';
import { useTranslation } from '@/core/format/translation';
import { Press } from '@/design/buttons/Press';
import { Text } from '@/design/Text';
import { VEIL } from '@/design/tokens/boxes';
import { type accentFor, FOCUS_RING } from '@/design/tokens/paints';
import { spacing } from '@/design/tokens/scales';
import { ON_SOLID } from '@/design/tokens/tones';
import { Picture } from '@/ui/pictures/Picture';

const ACROSS = { transform: [{ rotate: '-45deg' }, { scaleX: 1.5 }] };
const STAMPED = { transform: [{ rotate: '-12deg' }] };
const FADED = 'data-[disabled=true]:opacity-unavailable';

type Choice = {
  variant: ProductVariant;
  selected: boolean;
  accent: ReturnType<typeof accentFor>;
  onPress: () => void;
};

const ringOf = ({ selected, accent }: Choice) => (selected ? accent.ring : 'border-app-border');

export function ColorDot(choice: Choice) {
  return (
    <Radio
      {...choice}
      className={`h-badge-md w-badge-md items-center justify-center rounded-full border-line ${ringOf(choice)} ${FADED}`}
    >
      <Disc color={choice.variant.swatch}>
        {!choice.variant.available && <View className="h-stroke-hair w-full bg-app-text-muted" style={ACROSS} />}
      </Disc>
    </Radio>
  );
}

export function NameChip(choice: Choice) {
  const { variant, selected, accent } = choice;
  return (
    <Radio
      {...choice}
      className={`min-h-control-compact max-w-full min-w-control-field items-center justify-center rounded-full border px-md ${ringOf(choice)} ${selected ? accent.soft : 'bg-app-surface'} ${FADED}`}
    >
      <Text size="label" className={`${selected ? accent.ink : ''} ${variant.available ? '' : 'line-through'}`}>
        {variant.name}
      </Text>
    </Radio>
  );
}

export function PhotoTile({ url, spot, ...choice }: Choice & { url?: string; spot?: Ref<View> }) {
  const { variant, selected, accent } = choice;
  const gone = !variant.available;
  const ink = gone ? 'text-app-danger line-through' : selected ? accent.ink : '';
  return (
    <Radio {...choice} className="w-figure-xl gap-xs rounded-md data-[disabled=true]:opacity-100">
      <View
        className={`h-figure-xl w-figure-xl items-center justify-center overflow-hidden rounded-md border-line bg-app-surface-variant ${ringOf(choice)}`}
      >
        {url ? (
          <View className={`h-full w-full ${gone ? 'opacity-unavailable' : ''}`}>
            <Picture uri={url} />
            {spot && <View ref={spot} collapsable={false} style={StyleSheet.absoluteFill} />}
          </View>
        ) : (
          <Disc color={variant.swatch} />
        )}
        {gone && <SoldOutStamp />}
      </View>
      <Text size={selected || gone ? 'captionStrong' : 'caption'} numberOfLines={1} className={`text-center ${ink}`}>
        {variant.name}
      </Text>
    </Radio>
  );
}

function Radio({
  variant,
  selected,
  onPress,
  className,
  children,
}: Choice & { className: string; children: ReactNode }) {
  return (
    <Press
      role="radio"
      aria-label={variant.name}
      aria-checked={selected}
      disabled={!variant.available}
      hitSlop={spacing.xs}
      onPress={onPress}
      className={`${className} ${FOCUS_RING}`}
    >
      {children}
    </Press>
  );
}

/** The border makes a white or a black disc visible on any background. */
function Disc({ color, children }: { color?: string | null; children?: ReactNode }) {
  return (
    <View
      className="h-badge-sm w-badge-sm justify-center overflow-hidden rounded-full border border-app-text/15 bg-app-surface-variant"
      style={color ? { backgroundColor: color } : undefined}
    >
      {children}
    </View>
  );
}

function SoldOutStamp() {
  const { t } = useTranslation();
  return (
    <View className={`absolute inset-0 items-center justify-center ${VEIL}`}>
      <View className="absolute h-stroke-line w-full bg-app-danger" style={ACROSS} />
      <View className="rounded-sm bg-app-danger px-xs py-px" style={STAMPED}>
        <Text size="tab" className={`uppercase ${ON_SOLID}`}>
          {t('product:soldOut')}
        </Text>
      </View>
    </View>
  );
}
