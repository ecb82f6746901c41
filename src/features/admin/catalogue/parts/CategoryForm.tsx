import { useTranslation } from '@/core/translation';
import type { Categories } from '@/features/admin/catalogue/model/useCategories';
import { SlugField } from '@/features/admin/catalogue/parts/SlugField';
import { CountEntry, SwitchEntry, TextEntry } from '@/features/admin/parts/Entries';
import { vatRateOptions } from '@/features/invoicing/rules/vatRates';
import { FormModal } from '@/ui/dialogs/FormModal';
import { FormField } from '@/ui/fields/FormField';
import { SelectField } from '@/ui/fields/SelectField';

export function CategoryForm({ editor: { row, fields, modal }, rates }: Pick<Categories, 'editor' | 'rates'>) {
  const { t } = useTranslation();
  return (
    <FormModal {...modal} title={t(row ? 'admin:categories.edit' : 'admin:categories.new')}>
      <TextEntry {...fields} name="name" label={t('name')} />
      <SlugField {...fields} name="slug" />
      <TextEntry {...fields} name="commission_pct" kind="decimal" suffix="%" label={t('admin:categories.commission')} />
      <FormField
        {...fields}
        name="vat_rate_id"
        label={t('invoicing:vat.label')}
        optional={false}
        render={({ value, onChange }) => (
          <SelectField value={value ?? ''} options={vatRateOptions(t, rates, row?.vat_rate_id)} onChange={onChange} />
        )}
      />
      <CountEntry {...fields} name="position" label={t('position')} emptied={0} />
      <SwitchEntry {...fields} name="active" label={t('visible')} />
    </FormModal>
  );
}
