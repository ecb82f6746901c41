import { createAdminCourierBody } from '@/api/admin/admin.zod';
import { cleanPhoneInput } from '@/core/phones';
import { useTranslation } from '@/core/translation';
import { Text } from '@/design/Text';
import type { Couriers } from '@/features/admin/couriers/model/useCouriers';
import { FormModal } from '@/ui/dialogs/FormModal';
import { FormField } from '@/ui/fields/FormField';
import { TextField } from '@/ui/fields/TextField';

export function NewCourierForm({ couriers: { creating, accountControl, create } }: { couriers: Couriers }) {
  const { t } = useTranslation();
  const form = { control: accountControl, schema: createAdminCourierBody };
  return (
    <FormModal
      {...creating.modal}
      title={t('admin:couriers.new')}
      secondary={{ label: t('cancel'), onPress: creating.close }}
      primary={{ label: t('create'), onPress: create }}
    >
      <FormField {...form} name="full_name" label={t('name')} render={(field) => <TextField {...field} />} />
      <FormField
        {...form}
        name="email"
        label={t('admin:couriers.email')}
        render={(field) => <TextField {...field} kind="email" />}
      />
      <FormField
        {...form}
        name="phone"
        label={t('admin:couriers.phone')}
        render={({ value, onChange }) => (
          <TextField kind="phone" value={value ?? ''} onChange={(typed) => onChange(cleanPhoneInput(typed) || null)} />
        )}
      />
      <Text size="caption" className="text-app-text-muted">
        {t('admin:couriers.newHint')}
      </Text>
    </FormModal>
  );
}
