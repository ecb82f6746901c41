import { Controller } from 'react-hook-form';

import { useTranslation } from '@/core/translation';
import type { Categories } from '@/features/admin/catalogue/model/useCategories';
import { SlugField } from '@/features/admin/catalogue/parts/SlugField';
import { vatRateOptions } from '@/features/invoicing/rules/vatRates';
import { ToggleRow } from '@/ui/choices/ToggleRow';
import { FormModal } from '@/ui/dialogs/FormModal';
import { CountField } from '@/ui/fields/CountField';
import { FormField } from '@/ui/fields/FormField';
import { SelectField } from '@/ui/fields/SelectField';
import { TextField } from '@/ui/fields/TextField';

export function CategoryForm({ editor: { row, fields, modal }, rates }: Pick<Categories, 'editor' | 'rates'>) {
  const { t } = useTranslation();
  return (
    <FormModal {...modal} title={t(row ? 'admin:categories.edit' : 'admin:categories.new')}>
      <FormField {...fields} name="name" label={t('name')} render={(field) => <TextField {...field} />} />
      <SlugField {...fields} name="slug" />
      <FormField
        {...fields}
        name="commission_pct"
        label={t('admin:categories.commission')}
        render={(field) => <TextField {...field} kind="decimal" suffix="%" />}
      />
      <FormField
        {...fields}
        name="vat_rate_id"
        label={t('invoicing:vat.label')}
        optional={false}
        render={({ value, onChange }) => (
          <SelectField value={value ?? ''} options={vatRateOptions(t, rates, row?.vat_rate_id)} onChange={onChange} />
        )}
      />
      <FormField
        {...fields}
        name="position"
        label={t('position')}
        render={({ value, onChange }) => <CountField value={value} onChange={(place) => onChange(place ?? 0)} />}
      />
      <Controller
        control={fields.control}
        name="active"
        render={({ field }) => <ToggleRow label={t('visible')} value={field.value} onChange={field.onChange} />}
      />
    </FormModal>
  );
}
