import { useTranslation } from '@/core/format/translation';
import type { Categories } from '@/features/admin/catalogue/model/useCategories';
import { SlugField } from '@/features/admin/catalogue/parts/SlugField';
import { vatRateOptions } from '@/features/invoicing/rules/vatRates';
import { FormModal } from '@/ui/dialogs/FormModal';
import { CountEntry, SwitchEntry, TextEntry } from '@/ui/fields/Entries';
import { FormField } from '@/ui/fields/FormField';
import { SelectField } from '@/ui/fields/SelectField';

export function CategoryForm({ editor: { subject, fields, modal }, rates }: Pick<Categories, 'editor' | 'rates'>) {
  const { t } = useTranslation();
  return (
    <FormModal {...modal} title={t(subject ? 'admin:categories.edit' : 'admin:categories.new')}>
      <TextEntry {...fields} name="name" label={t('name')} />
      <SlugField {...fields} name="slug" />
      <TextEntry {...fields} name="commission_pct" kind="decimal" suffix="%" label={t('admin:categories.commission')} />
      <FormField
        {...fields}
        name="vat_rate_id"
        label={t('invoicing:vat.label')}
        optional={false}
        render={({ value, onChange }) => (
          <SelectField
            value={value ?? ''}
            options={vatRateOptions(t, rates, subject?.vat_rate_id)}
            onChange={onChange}
          />
        )}
      />
      <CountEntry {...fields} name="position" label={t('position')} emptied={0} />
      <SwitchEntry {...fields} name="active" label={t('visible')} />
    </FormModal>
  );
}
