import { useRef } from 'react';
import type { TextInput } from 'react-native';

import { useTranslation } from '@/core/format/translation';
import type { SessionUser } from '@/core/session/createSession';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Alert } from '@/design/feedback/Alert';
import { VStack } from '@/design/VStack';
import { useChangePassword } from '@/features/account/model/useChangePassword';
import { BareScreen } from '@/features/account/parts/BareScreen';
import { Masthead } from '@/features/account/parts/Masthead';
import { LabelledField } from '@/ui/fields/LabelledField';
import { TextField, type TextFieldProps } from '@/ui/fields/TextField';

/** Replaces a temporary password, or any other. */
export function ChangePasswordScreen({ onChanged }: { onChanged: (user: SessionUser) => void }) {
  const { t } = useTranslation();
  const { passwords, change, failure, busy, save } = useChangePassword(onChanged);
  const newField = useRef<TextInput>(null);
  const confirmField = useRef<TextInput>(null);

  const field = (name: keyof typeof passwords) => ({
    label: t(`auth:changePassword.${name}`),
    value: passwords[name],
    onChange: change(name),
    error: failure?.field === name ? t(failure.key) : null,
  });

  return (
    <BareScreen centered measure="narrow">
      <VStack className="gap-xl">
        <Masthead title={t('auth:changePassword.title')} subtitle={t('auth:changePassword.subtitle')} />
        <VStack className="gap-lg">
          <Password
            {...field('current')}
            autoComplete="current-password"
            returnKey="next"
            onSubmit={() => newField.current?.focus()}
          />
          <Password
            {...field('new')}
            ref={newField}
            autoComplete="new-password"
            returnKey="next"
            onSubmit={() => confirmField.current?.focus()}
          />
          <Password
            {...field('confirm')}
            ref={confirmField}
            autoComplete="new-password"
            returnKey="go"
            onSubmit={save}
          />
          {failure && !failure.field && <Alert tone="danger" text={t(failure.key)} />}
        </VStack>
        <ActionButton block label={t('auth:changePassword.save')} busy={busy} onPress={save} />
      </VStack>
    </BareScreen>
  );
}

function Password({ label, error, ...field }: TextFieldProps & { label: string; error: string | null }) {
  return (
    <LabelledField label={label} invalid={error !== null} error={error}>
      <TextField secret {...field} />
    </LabelledField>
  );
}
