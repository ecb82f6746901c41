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

/** Buttons to sign out and to delete the account. */
export function LeaveAccount({ role, onClosed }: Props) {
  const { t } = useTranslation();
  const { signOut } = useSession();
  const closure = useAccountClosure(onClosed);
  const [asking, setAsking] = useState(false);
  const { busy, guard } = useGuard();

  const leave = guard(() => {
    setAsking(false);
    return signOut(); // ends on this device in any case, so a failure isn't shown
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
