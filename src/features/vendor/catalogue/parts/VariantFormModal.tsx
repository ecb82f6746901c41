import type { ReactNode } from 'react';

import { useMoneyPrefix } from '@/api/useMoneyPrefix';
import { useTranslation } from '@/core/translation';
import type { VariantFormModel } from '@/features/vendor/catalogue/model/useVariantForm';
import type { EditedVariant, ProductEditorCopy } from '@/features/vendor/catalogue/rules/editor';
import { FormModal } from '@/ui/dialogs/FormModal';
import { CountField } from '@/ui/fields/CountField';
import { FormField } from '@/ui/fields/FormField';
import { TextField } from '@/ui/fields/TextField';

type Props<Variant extends EditedVariant> = {
  form: VariantFormModel<Variant>;
  copy: ProductEditorCopy;
  intro: ReactNode;
  outro: ReactNode;
};

export function VariantFormModal<Variant extends EditedVariant>({ form, copy, intro, outro }: Props<Variant>) {
  const { t } = useTranslation();
  const prefix = useMoneyPrefix();
  const { variant, fields, modal, save } = form;

  return (
    <FormModal
      {...modal}
      title={variant ? copy.editVariant : copy.newVariant}
      primary={{ label: t(variant ? 'save' : 'create'), onPress: save }}
      secondary={{ label: t('cancel'), onPress: modal.onClose }}
    >
      {intro}
      <FormField
        {...fields}
        name="name"
        label={copy.variantName}
        render={({ value, onChange, ref }) => (
          <TextField value={value} onChange={onChange} ref={ref} placeholder={copy.variantNameHint} />
        )}
      />
      <FormField
        {...fields}
        name="sku"
        label={copy.sku}
        render={({ value, onChange, ref }) => (
          <TextField value={value ?? ''} onChange={(text) => onChange(text || null)} ref={ref} />
        )}
      />
      <FormField
        {...fields}
        name="price"
        label={copy.price}
        render={({ value, onChange, ref }) => (
          <TextField kind="decimal" prefix={prefix} value={value} onChange={onChange} ref={ref} />
        )}
      />
      {copy.cost && (
        <FormField
          {...fields}
          name="cost"
          label={copy.cost}
          render={({ value, onChange, ref }) => (
            <TextField
              kind="decimal"
              prefix={prefix}
              value={value ?? ''}
              onChange={(text) => onChange(text || null)}
              ref={ref}
            />
          )}
        />
      )}
      <FormField
        {...fields}
        name="low_stock_threshold"
        label={copy.threshold}
        render={({ value, onChange, ref }) => (
          <CountField ref={ref} value={value} onChange={(count) => onChange(count ?? 0)} />
        )}
      />
      {outro}
    </FormModal>
  );
}
