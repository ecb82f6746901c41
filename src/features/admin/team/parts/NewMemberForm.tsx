import { createAdminStaffBody } from '@/api/admin/admin.zod';
import { useTranslation } from '@/core/translation';
import { Text } from '@/design/Text';
import type { Team } from '@/features/admin/team/model/useTeam';
import { roleName } from '@/features/admin/team/rules/roleName';
import { SegmentedControl } from '@/ui/choices/SegmentedControl';
import { FormModal } from '@/ui/dialogs/FormModal';
import { FormField } from '@/ui/fields/FormField';
import { TextField } from '@/ui/fields/TextField';

export function NewMemberForm({ team: { creating, control, roles, create } }: { team: Team }) {
  const { t } = useTranslation();
  const form = { control, schema: createAdminStaffBody };
  const segments = roles.map((role) => ({ key: role, label: roleName(t, role) }));

  return (
    <FormModal
      {...creating.modal}
      title={t('admin:team.new')}
      secondary={{ label: t('cancel'), onPress: creating.close }}
      primary={{ label: t('create'), onPress: create }}
    >
      <FormField {...form} name="full_name" label={t('name')} render={(field) => <TextField {...field} />} />
      <FormField
        {...form}
        name="email"
        label={t('admin:team.email')}
        render={(field) => <TextField {...field} kind="email" />}
      />
      <FormField
        {...form}
        name="role"
        label={t('admin:team.role')}
        render={({ value, onChange }) => <SegmentedControl segments={segments} active={value} onSelect={onChange} />}
      />
      <Text size="caption" className="text-app-text-muted">
        {t('admin:team.hint')}
      </Text>
    </FormModal>
  );
}
