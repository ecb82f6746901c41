import { useTranslation } from '@/core/format/translation';
import { Text } from '@/design/Text';
import type { Couriers } from '@/features/admin/couriers/model/useCouriers';
import { FormModal } from '@/ui/dialogs/FormModal';
import { FormField } from '@/ui/fields/FormField';
import { TextField } from '@/ui/fields/TextField';

export function FaceRefusalForm({ couriers: { refusing } }: { couriers: Couriers }) {
  const { t } = useTranslation();
  return (
    <FormModal
      {...refusing.modal}
      title={t('admin:couriers.refuseTitle', { name: refusing.subject?.full_name ?? '' })}
      secondary={{ label: t('back'), onPress: refusing.modal.onClose }}
      primary={{ label: t('admin:couriers.refuse'), tone: 'danger', onPress: refusing.modal.primary.onPress }}
    >
      <Text className="text-app-text-muted">{t('admin:couriers.refuseHint')}</Text>
      <FormField
        {...refusing.fields}
        name="note"
        label={t('admin:couriers.note')}
        render={(field) => <TextField {...field} multiline />}
      />
    </FormModal>
  );
}
