import Plus from 'lucide-react-native/icons/plus';

import type { VendorAttribute } from '@/api/types/vendorAttribute';
import { useTranslation } from '@/core/format/translation';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Caption } from '@/design/Caption';
import { Alert } from '@/design/feedback/Alert';
import { HStack } from '@/design/HStack';
import { useOwnOption } from '@/features/vendor/catalogue/model/useOwnOption';
import { ColorWheel } from '@/features/vendor/catalogue/parts/ColorWheel';
import { Swatch } from '@/features/vendor/catalogue/parts/Swatch';
import { Card } from '@/ui/blocks/Card';
import { Chip } from '@/ui/choices/Chip';
import { LabelledField } from '@/ui/fields/LabelledField';
import { TextField } from '@/ui/fields/TextField';

type Props = {
  categoryId: string;
  attribute: VendorAttribute;
  onAdded: (attributeId: string, valueId: string) => void;
};

/** The last chip of a list of options. It opens a form that adds another option. */
export function OwnOption({ categoryId, attribute, onAdded }: Props) {
  const { t } = useTranslation();
  const { attribute_id, name, kind } = attribute;
  const own = useOwnOption(categoryId, attribute_id, (valueId) => onAdded(attribute_id, valueId));

  if (!own.open) return <Chip dashed icon={Plus} label={t('vendor:products.options.own')} onPress={own.start} />;
  return (
    <Card pad="md" className="w-full gap-md">
      <LabelledField
        label={t('vendor:products.options.ownLabel')}
        hint={t('vendor:products.options.ownPlaceholder', { name })}
        invalid={own.refused}
        error={t('vendor:products.options.ownRefused')}
      >
        <TextField value={own.label} onChange={own.setLabel} returnKey="done" onSubmit={own.add} />
      </LabelledField>
      {kind === 'color' && (
        <>
          <HStack className="items-center gap-sm">
            <Caption shrink>{t('vendor:products.options.ownTone')}</Caption>
            {own.swatch && <Swatch color={own.swatch} />}
          </HStack>
          <ColorWheel value={own.swatch} onChange={own.pickTone} />
        </>
      )}
      {own.failure && <Alert tone="danger" text={own.failure} />}
      <HStack className="justify-end gap-sm">
        <ActionButton size="sm" tone="secondary" label={t('cancel')} onPress={own.cancel} />
        <ActionButton size="sm" label={t('add')} busy={own.busy} onPress={own.add} />
      </HStack>
    </Card>
  );
}
