import SendHorizontal from 'lucide-react-native/icons/send-horizontal';
import { useRef, useState } from 'react';
import type { TextInput } from 'react-native';

import { useTranslation } from '@/core/translation';
import { useFailure } from '@/core/useFailure';
import { IconButton } from '@/design/buttons/IconButton';
import { useGuard } from '@/design/buttons/useGuard';
import { HStack } from '@/design/HStack';
import { VStack } from '@/design/VStack';
import { useDraftInput } from '@/features/messaging/parts/useDraftInput';
import { leftToSend } from '@/features/messaging/rules/history';
import { FieldError } from '@/ui/fields/FieldError';
import { Input } from '@/ui/fields/Input';

/** Holds the draft itself, so that typing draws nothing else again. */
export function Composer({ onSend }: { onSend: (text: string) => Promise<unknown> }) {
  const { t } = useTranslation();
  const input = useRef<TextInput>(null);
  const [draft, setDraft] = useState('');
  const [focused, setFocused] = useState(false);
  const failure = useFailure(t('messages:sendFailed'));
  const { busy, guard } = useGuard();
  const text = draft.trim();

  const send = guard(async () => {
    if (!text) return;
    await failure.attempt(
      () => onSend(text),
      () => setDraft((now) => leftToSend(now, draft)),
    );
  });
  const press = () => {
    input.current?.focus(); // a browser has given it to the button
    send();
  };

  return (
    <VStack className="gap-sm">
      {failure.text && <FieldError text={failure.text} />}
      <HStack className="items-end gap-sm">
        <HStack
          className={`min-w-0 flex-1 rounded-xl border bg-app-surface px-lg ${focused ? 'border-app-primary' : 'border-app-border'}`}
        >
          <Input
            ref={input}
            multiline
            value={draft}
            onChangeText={setDraft}
            placeholder={t('messages:write')}
            accessibilityLabel={t('messages:write')}
            onFocus={() => setFocused(true)}
            onBlur={() => setFocused(false)}
            className="max-h-input-action py-md"
            {...useDraftInput(input, draft, send)}
          />
        </HStack>
        <IconButton
          icon={SendHorizontal}
          tone="primary"
          size="field"
          label={t('messages:send')}
          disabled={!text}
          busy={busy}
          onPress={press}
        />
      </HStack>
    </VStack>
  );
}
