import { useDeferredValue, useState } from 'react';

import type { VendorAttribute } from '@/api/types/vendorAttribute';
import type { VendorAttributeValue } from '@/api/types/vendorAttributeValue';
import { useMoneyPrefix } from '@/api/useMoneyPrefix';
import { useTranslation } from '@/core/format/translation';
import { priceOf, priceProblem } from '@/core/format/typedMoney';
import { Caption } from '@/design/Caption';
import { Alert } from '@/design/feedback/Alert';
import { HStack } from '@/design/HStack';
import { RowGroup } from '@/design/rows/RowGroup';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import type { VariantCombinations } from '@/features/vendor/catalogue/model/useVariantCombinations';
import type { VariantOptions } from '@/features/vendor/catalogue/model/useVariantOptions';
import { OwnOption } from '@/features/vendor/catalogue/parts/OwnOption';
import { VariantPriceHead, VariantPriceRow } from '@/features/vendor/catalogue/parts/VariantPriceRow';
import { MAX_COMBINATIONS } from '@/features/vendor/catalogue/rules/combinations';
import { Chip } from '@/ui/choices/Chip';
import { FormModal } from '@/ui/dialogs/FormModal';
import { FieldAction } from '@/ui/fields/FieldAction';
import { LabelledField } from '@/ui/fields/LabelledField';
import { TextField } from '@/ui/fields/TextField';

/** Select options of the category, and type a price for each combination. */
export function VariantOptionsModal({ options }: { options: VariantOptions }) {
  const { t } = useTranslation();
  const { categoryId, attributes, combinations, modal, create } = options;
  const { combos, count, ready, isPicked, toggle, pick } = combinations;

  return (
    <FormModal
      {...modal}
      size="lg"
      title={t('vendor:products.options.title')}
      primary={{ label: t('vendor:products.options.create', { count }), disabled: !ready, onPress: create }}
      secondary={{ label: t('cancel'), onPress: modal.onClose }}
    >
      {attributes?.length === 0 && <Alert text={t('vendor:products.options.noneForCategory')} />}
      {attributes?.map((attribute) => (
        <LabelledField key={attribute.attribute_id} label={attribute.name}>
          <HStack role="group" aria-label={attribute.name} className="flex-wrap gap-sm">
            {attribute.values.map((value) => (
              <OptionChip
                key={value.attribute_value_id}
                attribute={attribute}
                value={value}
                ticked={isPicked(attribute.attribute_id, value.attribute_value_id)}
                onToggle={toggle}
              />
            ))}
            <OwnOption categoryId={categoryId} attribute={attribute} onAdded={pick} />
          </HStack>
        </LabelledField>
      ))}
      {combos.length > 0 ? (
        <Prices combinations={combinations} />
      ) : (
        Boolean(attributes?.length) && <Caption shrink>{t('vendor:products.options.pickHint')}</Caption>
      )}
    </FormModal>
  );
}

type ChipProps = {
  attribute: VendorAttribute;
  value: VendorAttributeValue;
  ticked: boolean;
  onToggle: VariantCombinations['toggle'];
};

function OptionChip({ attribute, value, ticked, onToggle }: ChipProps) {
  return (
    <Chip
      role="checkbox"
      label={value.label}
      swatch={(attribute.kind === 'color' && value.swatch) || undefined}
      selected={ticked}
      onPress={() => onToggle(attribute.attribute_id, value.attribute_value_id)}
    />
  );
}

function Prices({ combinations }: { combinations: VariantCombinations }) {
  const { t } = useTranslation();
  const { count, tooMany, exists, rows, priceAll } = combinations;
  // Deferred, so that a tick shows at once and its rows follow.
  const combos = useDeferredValue(combinations.combos);

  return (
    <VStack className="gap-md">
      <Text size="heading" role="heading">
        {t('vendor:products.options.combinations', { count })}
      </Text>
      {tooMany && <Alert tone="warning" text={t('vendor:products.options.tooMany', { max: MAX_COMBINATIONS })} />}
      <SamePrice onApply={priceAll} />
      <RowGroup>
        <VariantPriceHead />
        {combos.map((combination) => (
          <VariantPriceRow
            key={combination.key}
            rows={rows}
            draftKey={combination.key}
            name={combination.name}
            note={exists(combination) ? t('vendor:products.options.exists') : undefined}
          />
        ))}
      </RowGroup>
      <Caption shrink>{t('vendor:products.options.hint')}</Caption>
    </VStack>
  );
}

function SamePrice({ onApply }: { onApply: (price: string) => void }) {
  const { t } = useTranslation();
  const [price, setPrice] = useState('');
  const [tried, setTried] = useState(false);
  const apply = () => {
    setTried(true);
    if (priceOf(price)) onApply(price);
  };
  return (
    <FieldAction
      label={t('vendor:products.options.samePrice')}
      failure={tried ? priceProblem(t, price) : null}
      field={<TextField kind="decimal" prefix={useMoneyPrefix()} value={price} onChange={setPrice} />}
      action={{ label: t('apply'), disabled: Number(price) === 0, onPress: apply }}
    />
  );
}
