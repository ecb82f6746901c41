import LockKeyhole from 'lucide-react-native/icons/lock-keyhole';
import Mail from 'lucide-react-native/icons/mail';
import { useRef, useState } from 'react';
import type { TextInput } from 'react-native';

import { useTranslation } from '@/core/format/translation';
import { useSession } from '@/core/session/SessionProvider';
import { ActionButton } from '@/design/buttons/ActionButton';
import { useGuard } from '@/design/buttons/useGuard';
import { Alert } from '@/design/feedback/Alert';
import { VStack } from '@/design/VStack';
import { failureKey } from '@/features/account/rules/refusals';
import type { TextKey } from '@/texts/es';
import { PanelHeading } from '@/ui/blocks/PanelHeading';
import { TextField } from '@/ui/fields/TextField';

/** Staff, stores and couriers sign in with a password. */
export function TeamSignIn() {
  const { t } = useTranslation();
  const { signInWithPassword } = useSession();
  const [email, setEmail] = useState('');
  const [password, setPassword] = useState('');
  const [tried, setTried] = useState(false);
  const [failure, setFailure] = useState<TextKey | null>(null);
  const { busy, guard } = useGuard();
  const passwordField = useRef<TextInput>(null);
  const address = email.trim();

  const enter = guard(async () => {
    setTried(true);
    setFailure(null);
    if (!address || !password) return setFailure('auth:team.missing');
    await signInWithPassword(address, password).catch((reason) => setFailure(failureKey(reason, 'auth:team.failed')));
  });

  return (
    <VStack className="gap-md">
      <PanelHeading>{t('auth:team.title')}</PanelHeading>
      <TextField
        kind="email"
        label={t('auth:team.email')}
        placeholder={t('auth:team.email')}
        leading={Mail}
        value={email}
        onChange={setEmail}
        invalid={tried && !address}
        returnKey="next"
        onSubmit={() => passwordField.current?.focus()}
      />
      <TextField
        secret
        ref={passwordField}
        label={t('auth:team.password')}
        placeholder={t('auth:team.password')}
        leading={LockKeyhole}
        value={password}
        onChange={setPassword}
        invalid={tried && !password}
        returnKey="go"
        onSubmit={enter}
      />
      <ActionButton block label={t('auth:team.enter')} busy={busy} onPress={enter} />
      {failure && <Alert tone="danger" text={t(failure)} />}
    </VStack>
  );
}
