import { useTranslation } from '@/core/format/translation';
import type { Team } from '@/features/admin/team/model/useTeam';
import { NewAccountForm } from '@/features/admin/team/parts/NewAccountForm';
import { roleName } from '@/features/admin/team/rules/roleName';
import { SegmentedControl } from '@/ui/choices/SegmentedControl';
import { FormField } from '@/ui/fields/FormField';
import { RecordBody } from '@/ui/lists/RecordBody';

/** Can only be sent once the roles have loaded. */
export function NewMemberForm({ team: { creating, roles } }: { team: Team }) {
  const { t } = useTranslation();
  const { modal, fields } = creating;
  const primary = { ...modal.primary, disabled: !roles.data };

  return (
    <NewAccountForm
      editor={{ fields, modal: { ...modal, primary } }}
      texts={{ title: t('admin:team.new'), email: t('admin:team.email'), hint: t('admin:team.hint') }}
    >
      <RecordBody read={roles} failed={t('admin:team.rolesFailed')}>
        {(granted) => (
          <FormField
            {...fields}
            name="role"
            label={t('admin:team.role')}
            render={({ value, onChange }) => (
              <SegmentedControl
                segments={granted.map(({ role }) => ({ key: role, label: roleName(t, role) }))}
                active={value}
                onSelect={onChange}
              />
            )}
          />
        )}
      </RecordBody>
    </NewAccountForm>
  );
}
