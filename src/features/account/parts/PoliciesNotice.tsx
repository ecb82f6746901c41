import { useState } from 'react';

import { acceptPolicies } from '@/api/auth/auth';
import { useReadConfig } from '@/api/config/config';
import { formatDate } from '@/core/format/dates';
import { useTranslation } from '@/core/format/translation';
import { usePath } from '@/core/router';
import { asksForPolicies } from '@/core/session/requiredPages';
import { useSession } from '@/core/session/SessionProvider';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { useAcceptance } from '@/features/account/model/useAcceptance';
import { PolicyLinks } from '@/features/account/parts/PolicyLinks';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { useDialogTurn } from '@/ui/model/useDialogTurn';

/** Asks the user to accept renewed policies. After "Cancelar" it asks again at the next start of the app. */
export function PoliciesNotice() {
  const { t } = useTranslation();
  const { user } = useSession();
  const path = usePath();
  const { failure, accept } = useAcceptance(acceptPolicies);
  const [dismissed, setDismissed] = useState(false);
  const open = useDialogTurn('policies', asksForPolicies(user, path) && !dismissed);

  return (
    <ConfirmModal
      isOpen={open}
      onClose={() => setDismissed(true)}
      title={t('legal:renewed.title')}
      message={
        <VStack className="items-center gap-md">
          <Since />
          <PolicyLinks className="justify-center" />
          <Text size="caption" className="text-center text-app-text-muted">
            {t('legal:accept')}
          </Text>
        </VStack>
      }
      confirmLabel={t('legal:agreement.confirm')}
      onConfirm={accept}
      failure={failure}
    />
  );
}

/** A component of its own, so that the date is formatted only in the open dialog: the first one is slow. */
function Since() {
  const { t } = useTranslation();
  const since = useReadConfig().data?.policies_version;
  if (!since) return null;
  return (
    <Text className="text-center text-app-text-muted">{t('legal:renewed.body', { date: formatDate(since) })}</Text>
  );
}
