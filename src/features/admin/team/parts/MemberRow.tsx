import KeyRound from 'lucide-react-native/icons/key-round';
import UserRoundX from 'lucide-react-native/icons/user-round-x';

import type { StaffMember } from '@/api/types/staffMember';
import { useTranslation } from '@/core/format/translation';
import { useSession } from '@/core/session/SessionProvider';
import { IconButton } from '@/design/buttons/IconButton';
import { Caption } from '@/design/Caption';
import { HStack } from '@/design/HStack';
import { ListRow } from '@/design/rows/ListRow';
import { roleName } from '@/features/admin/team/rules/roleName';
import { StatusBadge } from '@/ui/blocks/StatusBadge';
import { RowActions } from '@/ui/lists/RowActions';
import { activeBadge } from '@/ui/model/badges';

type Props = { member: StaffMember; onReset: () => void; onStandDown: () => void; last?: boolean };

export function MemberRow({ member, onReset, onStandDown, last }: Props) {
  const { t } = useTranslation();
  const own = useSession().user?.id === member.user_id;
  return (
    <ListRow
      last={last}
      title={member.full_name}
      subtitle={
        <>
          <Caption line>{member.email}</Caption>
          <HStack className="mt-xs flex-wrap gap-xs">
            <StatusBadge tone="primary" variant="soft" label={roleName(t, member.role)} />
            <StatusBadge {...activeBadge(t, 'member', member.active)} />
          </HStack>
        </>
      }
      trailing={
        <RowActions>
          {member.active && !own && <IconButton icon={KeyRound} label={t('admin:team.reset')} onPress={onReset} />}
          {member.active && (
            <IconButton icon={UserRoundX} tone="danger" label={t('admin:team.standDown')} onPress={onStandDown} />
          )}
        </RowActions>
      }
    />
  );
}
