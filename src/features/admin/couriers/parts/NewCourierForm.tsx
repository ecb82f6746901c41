import { createAdminCourierBody } from '@/api/admin-couriers/admin-couriers.zod';
import { cleanPhoneInput } from '@/core/phones';
import { useTranslation } from '@/core/translation';
import type { Couriers } from '@/features/admin/couriers/model/useCouriers';
import { NewAccountForm } from '@/features/admin/team/parts/NewAccountForm';
import { FormField } from '@/ui/fields/FormField';
import { TextField } from '@/ui/fields/TextField';

export function NewCourierForm({ couriers: { creating, accountControl, create } }: { couriers: Couriers }) {
  const { t } = useTranslation();
  const form = { control: accountControl, schema: createAdminCourierBody };
  return (
    <NewAccountForm
      modal={creating.modal}
      form={form}
      texts={{ title: t('admin:couriers.new'), email: t('admin:couriers.email'), hint: t('admin:couriers.newHint') }}
      onCreate={create}
    >
      <FormField
        {...form}
        name="phone"
        label={t('admin:couriers.phone')}
        render={({ value, onChange }) => (
          <TextField kind="phone" value={value ?? ''} onChange={(typed) => onChange(cleanPhoneInput(typed) || null)} />
        )}
      />
    </NewAccountForm>
  );
}
