import { cleanPhoneInput } from '@/core/format/phones';
import { useTranslation } from '@/core/format/translation';
import type { Couriers } from '@/features/admin/couriers/model/useCouriers';
import { NewAccountForm } from '@/features/admin/team/parts/NewAccountForm';
import { FormField } from '@/ui/fields/FormField';
import { TextField } from '@/ui/fields/TextField';

export function NewCourierForm({ couriers: { creating } }: { couriers: Couriers }) {
  const { t } = useTranslation();
  return (
    <NewAccountForm
      editor={creating}
      texts={{ title: t('admin:couriers.new'), email: t('admin:couriers.email'), hint: t('admin:couriers.newHint') }}
    >
      <FormField
        {...creating.fields}
        name="phone"
        label={t('admin:couriers.phone')}
        render={({ value, onChange }) => (
          <TextField kind="phone" value={value ?? ''} onChange={(typed) => onChange(cleanPhoneInput(typed) || null)} />
        )}
      />
    </NewAccountForm>
  );
}
