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

/** Asks to accept renewed policies; whoever puts it off is asked again when the app next starts. */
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

/** Drawn only in the open dialog: writing the first date costs a start more than all the rest of it. */
function Since() {
  const { t } = useTranslation();
  const since = useReadConfig().data?.policies_version;
  if (!since) return null;
  return (
    <Text className="text-center text-app-text-muted">{t('legal:renewed.body', { date: formatDate(since) })}</Text>
  );
}
