import { useWatch } from 'react-hook-form';

import type { PanelCategory } from '@/api/types/panelCategory';
import type { VatRate } from '@/api/types/vatRate';
import { useTranslation } from '@/core/format/translation';
import { Caption } from '@/design/Caption';
import type { StaffProductForm } from '@/features/admin/catalogue/model/useStaffProductForm';
import { SlugField } from '@/features/admin/catalogue/parts/SlugField';
import { productVatOptions } from '@/features/invoicing/rules/vatRates';
import { FormModal } from '@/ui/dialogs/FormModal';
import { TextEntry } from '@/ui/fields/Entries';
import { FormField } from '@/ui/fields/FormField';
import { LabelledField } from '@/ui/fields/LabelledField';
import { SelectField } from '@/ui/fields/SelectField';

type Props = { form: StaffProductForm; categories: readonly PanelCategory[]; rates: readonly VatRate[] };

export function ProductForm({ form: { edited, fields, rate, setRate, modal, submit }, categories, rates }: Props) {
  const { t } = useTranslation();
  const categoryId = useWatch({ control: fields.control, name: 'category_id' });
  const categoryRate = categories.find(({ id }) => id === categoryId)?.vat_rate_id;
  const options = categories.map(({ id, name }) => ({ value: id, label: name }));

  return (
    <FormModal
      {...modal}
      title={t(edited ? 'admin:products.edit' : 'admin:products.new')}
      primary={{ label: t(edited ? 'save' : 'create'), onPress: submit }}
      secondary={{ label: t('cancel'), onPress: modal.onClose }}
    >
      <TextEntry {...fields} name="name" label={t('name')} />
      <SlugField {...fields} name="slug" />
      <FormField
        {...fields}
        name="category_id"
        label={t('admin:products.category')}
        render={({ value, onChange }) => <SelectField searchable value={value} options={options} onChange={onChange} />}
      />
      <LabelledField label={t('invoicing:vat.label')}>
        <SelectField
          value={rate}
          options={productVatOptions(t, rates, edited?.vat_rate_id, categoryRate)}
          onChange={setRate}
        />
      </LabelledField>
      {!edited && <Caption>{t('admin:products.needsVariant')}</Caption>}
    </FormModal>
  );
}
