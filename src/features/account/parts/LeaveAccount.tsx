import LogOut from 'lucide-react-native/icons/log-out';
import Trash from 'lucide-react-native/icons/trash-2';
import { useState } from 'react';

import type { Role } from '@/api/types/role';
import { useTranslation } from '@/core/format/translation';
import { buys, closesItself } from '@/core/session/roles';
import { useSession } from '@/core/session/SessionProvider';
import { ActionButton } from '@/design/buttons/ActionButton';
import { useGuard } from '@/design/buttons/useGuard';
import { VStack } from '@/design/VStack';
import { useAccountClosure } from '@/features/account/model/useAccountClosure';
import { CloseAccountModal } from '@/features/account/parts/CloseAccountModal';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';

type Props = { role: Role; onClosed: () => void };

/** The ways out: for now, or for good. */
export function LeaveAccount({ role, onClosed }: Props) {
  const { t } = useTranslation();
  const { signOut } = useSession();
  const closure = useAccountClosure(onClosed);
  const [asking, setAsking] = useState(false);
  const { busy, guard } = useGuard();

  const leave = guard(() => {
    setAsking(false);
    return signOut(); // ends here in any case, so a failure says nothing
  });

  return (
    <VStack className="gap-sm">
      <ActionButton
        block
        tone="danger"
        icon={LogOut}
        label={t('signOut')}
        onPress={() => setAsking(true)}
        busy={busy}
      />
      {closesItself(role) && (
        <ActionButton block tone="danger" icon={Trash} label={t('auth:closure.action')} onPress={closure.ask} />
      )}
      <ConfirmModal
        isOpen={asking}
        onClose={() => setAsking(false)}
        destructive
        title={t('auth:profile.signOutTitle')}
        message={t(buys(role) ? 'auth:profile.signOutMessage' : 'auth:profile.signOutStaffMessage')}
        confirmLabel={t('signOut')}
        onConfirm={leave}
      />
      <CloseAccountModal closure={closure} />
    </VStack>
  );
}
