import UserRound from 'lucide-react-native/icons/user-round';
import { useEffect, useEffectEvent, useState } from 'react';

import { useTranslation } from '@/core/format/translation';
import { useFullPath, usePath } from '@/core/router';
import { PRIVACY_PATH, TERMS_PATH } from '@/core/session/requiredPages';
import { useSession } from '@/core/session/SessionProvider';
import { useNavigateWhen } from '@/core/useNavigateWhen';
import { ActionButton } from '@/design/buttons/ActionButton';
import { ToneIcon } from '@/design/feedback/ToneIcon';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { CustomerSignIn } from '@/features/account/parts/CustomerSignIn';
import { joinHref, SIGN_IN_PATH } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { Sheet } from '@/ui/dialogs/Sheet';

type Props = {
  open: boolean;
  onClose: () => void;
  /** Closes the wall, and continues with the action that needed an account. */
  onSignedIn: () => void;
};

/** Lets a guest sign in without leaving the page, or create an account and come back. */
export function SignInWall({ open, onClose, onSignedIn }: Props) {
  const { t } = useTranslation();
  const signedIn = useSession().status === 'signedIn';
  return (
    <>
      {open && <ContinueAfterSignIn signedIn={signedIn} onSignedIn={onSignedIn} onLeft={onClose} />}
      <Sheet
        open={open && !signedIn}
        onClose={onClose}
        title={t('auth:wall.title')}
        footer={<SignInOptions onClose={onClose} />}
      >
        <HStack className="items-center gap-md">
          <ToneIcon soft icon={UserRound} tone="primary" size="lg" />
          <Text className="flex-1 text-app-text-muted">
            {t('auth:wall.message')} <Text>{t('auth:wall.cartKept')}</Text>
          </Text>
        </HStack>
      </Sheet>
    </>
  );
}

function SignInOptions({ onClose }: Pick<Props, 'onClose'>) {
  const { t } = useTranslation();
  const { push } = useGuardedRouter();
  const here = useFullPath();
  return (
    <VStack className="gap-md">
      <CustomerSignIn onJoin={() => push(joinHref(here))} />
      <ActionButton block tone="secondary" label={t('auth:wall.keepLooking')} onPress={onClose} />
    </VStack>
  );
}

/** Pages that a guest may open on the way to a new account. */
const SIGN_IN_PAGES = [SIGN_IN_PATH, TERMS_PATH, PRIVACY_PATH];

type ContinueProps = { signedIn: boolean; onSignedIn: () => void; onLeft: () => void };

/** Calls `onSignedIn` once there is an account, unless the guest has opened another page meanwhile. */
function ContinueAfterSignIn({ signedIn, onSignedIn, onLeft }: ContinueProps) {
  const path = usePath();
  const [begun] = useState(path);
  const left = path !== begun && !SIGN_IN_PAGES.includes(path);
  const leave = useEffectEvent(onLeft);
  useEffect(() => {
    if (left) leave();
  }, [left]);
  useNavigateWhen(signedIn, onSignedIn);
  return null;
}
