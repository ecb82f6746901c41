import { useTranslation } from '@/core/translation';
import type { Team } from '@/features/admin/team/model/useTeam';
import { NewAccountForm } from '@/features/admin/team/parts/NewAccountForm';
import { roleName } from '@/features/admin/team/rules/roleName';
import { SegmentedControl } from '@/ui/choices/SegmentedControl';
import { FormField } from '@/ui/fields/FormField';

export function NewMemberForm({ team: { creating, roles } }: { team: Team }) {
  const { t } = useTranslation();
  const segments = roles.map((role) => ({ key: role, label: roleName(t, role) }));

  return (
    <NewAccountForm
      editor={creating}
      texts={{ title: t('admin:team.new'), email: t('admin:team.email'), hint: t('admin:team.hint') }}
    >
      <FormField
        {...creating.fields}
        name="role"
        label={t('admin:team.role')}
        render={({ value, onChange }) => <SegmentedControl segments={segments} active={value} onSelect={onChange} />}
      />
    </NewAccountForm>
  );
}
