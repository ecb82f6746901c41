import UserRoundPlus from 'lucide-react-native/icons/user-round-plus';
import Users from 'lucide-react-native/icons/users';

import { useTranslation } from '@/core/format/translation';
import { ActionButton } from '@/design/buttons/ActionButton';
import { RowGroup } from '@/design/rows/RowGroup';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { useTeam } from '@/features/admin/team/model/useTeam';
import { AppReviewSection } from '@/features/admin/team/parts/AppReviewSection';
import { MemberRow } from '@/features/admin/team/parts/MemberRow';
import { NewMemberForm } from '@/features/admin/team/parts/NewMemberForm';
import { PasswordPanel } from '@/features/admin/team/parts/PasswordPanel';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { SearchField } from '@/ui/fields/SearchField';
import { ListBody } from '@/ui/lists/ListBody';

/** The staff's accounts, and the one for the app stores' reviewers. */
export function AdminTeamScreen(place: ScreenPlace) {
  const { t } = useTranslation();
  const team = useTeam();
  const { search, searchFor, creating, resetting, standingDown } = team;
  const { shown, forget } = team.passwords;

  return (
    <Screen
      {...place}
      title={t('admin:team.title')}
      measure="reading"
      subHeader={<SearchField value={search} onChange={searchFor} placeholder={t('admin:team.search')} />}
      actions={<ActionButton icon={UserRoundPlus} label={t('admin:team.new')} onPress={creating.create} />}
    >
      <VStack className="gap-xl">
        <ListBody
          list={team.list}
          items={team.members}
          search={search}
          onClear={() => searchFor('')}
          failed={t('admin:team.failed')}
          empty={{
            icon: Users,
            title: t('admin:team.emptyTitle'),
            description: t('admin:team.emptyDescription'),
            actionLabel: t('admin:team.new'),
            onAction: creating.create,
          }}
        >
          {(members) => (
            <RowGroup>
              {members.map((member) => (
                <MemberRow
                  key={member.user_id}
                  member={member}
                  onReset={() => resetting.open(member)}
                  onStandDown={() => standingDown.open(member)}
                />
              ))}
            </RowGroup>
          )}
        </ListBody>
        <AppReviewSection />
      </VStack>

      <NewMemberForm team={team} />
      <ConfirmModal
        {...resetting.modal}
        destructive
        title={t('admin:team.resetTitle', { name: resetting.subject?.full_name ?? '' })}
        message={t('admin:team.resetMessage')}
        confirmLabel={t('admin:team.reset')}
        onConfirm={team.reset}
      />
      <ConfirmModal
        {...standingDown.modal}
        destructive
        title={t('admin:team.standDown')}
        message={t('admin:team.standDownHint', { name: standingDown.subject?.full_name ?? '' })}
        confirmLabel={t('admin:team.standDown')}
        onConfirm={team.standDown}
      />
      {shown && (
        <PasswordPanel
          title={t('admin:team.handed')}
          password={shown.password}
          hint={t('admin:team.handedHint')}
          onClose={forget}
        >
          <Text>{t('admin:team.handedFor', { name: shown.owner })}</Text>
        </PasswordPanel>
      )}
    </Screen>
  );
}
