import { memo } from 'react';
import { View } from 'react-native';

import { useMoneyPrefix } from '@/api/useMoneyPrefix';
import { useTranslation } from '@/core/format/translation';
import { useStoreSelector } from '@/core/storage/createStore';
import { Caption } from '@/design/Caption';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import type { VariantRows } from '@/features/vendor/catalogue/model/useVariantRows';
import { Swatch } from '@/features/vendor/catalogue/parts/Swatch';
import { TextField } from '@/ui/fields/TextField';

/** If the name has less room than this beside the fields, it gets its own line. */
const NAME = 'w-[68px] grow';
const PRICE = 'w-column-md';
const UNITS = 'w-column-xs';

const line = (last?: boolean) => `items-center gap-sm p-sm pl-md ${last ? '' : 'border-b border-app-border'}`;

export function VariantPriceHead({ last }: { last?: boolean }) {
  const { t } = useTranslation();
  return (
    <HStack aria-hidden className={`justify-end bg-app-surface-variant ${line(last)}`}>
      <View className={PRICE}>
        <Caption shrink>{t('vendor:products.price')}</Caption>
      </View>
      <View className={UNITS}>
        <Caption shrink>{t('vendor:products.options.units')}</Caption>
      </View>
    </HStack>
  );
}

type Props = {
  /** Holds what is typed, by `draftKey`. */
  rows: VariantRows;
  draftKey: string;
  name: string;
  caption?: string;
  swatch?: string | null;
  /** Shown instead of the fields. */
  note?: string;
  last?: boolean;
};

/** Price and units of a variant that doesn't exist yet. `memo`, since `RowGroup` clones its rows on each render. */
export const VariantPriceRow = memo(function VariantPriceRow({
  rows,
  draftKey,
  name,
  caption,
  swatch,
  note,
  last,
}: Props) {
  return (
    <HStack role="group" aria-label={name} className={`flex-wrap justify-end ${line(last)}`}>
      {swatch && <Swatch color={swatch} />}
      <VStack className={NAME}>
        <Text size="item" className={note ? 'text-app-text-muted' : ''}>
          {name}
        </Text>
        {caption && <Caption shrink>{caption}</Caption>}
      </VStack>
      {note ? (
        <Caption shrink>{note}</Caption>
      ) : (
        <HStack className="gap-sm">
          <PriceField rows={rows} draftKey={draftKey} />
          <UnitsField rows={rows} draftKey={draftKey} />
        </HStack>
      )}
    </HStack>
  );
});

type FieldProps = Pick<Props, 'rows' | 'draftKey'>;

function PriceField({ rows, draftKey }: FieldProps) {
  const { t } = useTranslation();
  const price = useStoreSelector(rows, () => rows.rowOf(draftKey).price);
  const refused = useStoreSelector(rows, () => rows.refused(draftKey));
  return (
    <View className={PRICE}>
      <TextField
        kind="decimal"
        label={t('vendor:products.price')}
        prefix={useMoneyPrefix()}
        value={price}
        invalid={refused}
        onChange={(text) => rows.setPrice(draftKey, text)}
      />
    </View>
  );
}

function UnitsField({ rows, draftKey }: FieldProps) {
  const { t } = useTranslation();
  const stock = useStoreSelector(rows, () => rows.rowOf(draftKey).stock);
  return (
    <View className={UNITS}>
      <TextField
        kind="integer"
        label={t('vendor:products.options.units')}
        value={stock}
        onChange={(text) => rows.setStock(draftKey, text)}
      />
    </View>
  );
}
