import { useState } from 'react';
import { View, type ViewStyle } from 'react-native';

import { useTranslation } from '@/core/format/translation';
import { Pressable } from '@/design/buttons/Pressable';
import { HStack } from '@/design/HStack';
import { VStack } from '@/design/VStack';
import { neutralNames, neutralTones, wheelLayout, wheelToneName } from '@/features/vendor/catalogue/rules/wheel';

type Props = {
  value: string | null;
  /** Both are null when the chosen colour is pressed again. */
  onChange: (swatch: string | null, name: string | null) => void;
};

/** Colours that have a name: twelve hues in seven shades, and the greys under them. */
export function ColorWheel({ value, onChange }: Props) {
  const { t } = useTranslation();
  const [side, setSide] = useState(0);
  const { tones, neutralSide } = wheelLayout(side);
  const greys = neutralNames(t);

  return (
    <VStack role="radiogroup" className="items-center gap-md">
      <View
        className="aspect-square w-full max-w-dialog-xs"
        onLayout={({ nativeEvent }) => setSide(nativeEvent.layout.width)}
      >
        {side > 0 &&
          tones.map(({ tone, rotate, ...box }) => (
            <Cell
              key={tone.swatch}
              swatch={tone.swatch}
              name={wheelToneName(tone, t)}
              selected={tone.swatch === value}
              onChange={onChange}
              className="absolute rounded-[3px]"
              box={{ ...box, transform: [{ rotate }] }}
            />
          ))}
      </View>
      <HStack className="gap-sm">
        {neutralTones().map((swatch, index) => (
          <Cell
            key={swatch}
            swatch={swatch}
            name={greys[index]!}
            selected={swatch === value}
            onChange={onChange}
            className="rounded-full border-hair border-app-border"
            box={{ width: neutralSide, height: neutralSide }}
          />
        ))}
      </HStack>
    </VStack>
  );
}

type CellProps = Pick<Props, 'onChange'> & {
  swatch: string;
  name: string;
  selected: boolean;
  className: string;
  box: ViewStyle;
};

function Cell({ swatch, name, selected, onChange, className, box }: CellProps) {
  return (
    <Pressable
      harmless
      accessibilityRole="radio"
      accessibilityLabel={name}
      aria-checked={selected}
      onPress={() => (selected ? onChange(null, null) : onChange(swatch, name))}
      className={`${className} ${selected ? 'z-raised border-line border-app-primary' : ''}`}
      style={{ ...box, backgroundColor: swatch }}
    />
  );
}
