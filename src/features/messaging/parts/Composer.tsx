/*
 * Renders the writing area of a thread: a text field, a send button and, after a failed send, an
 * error line. The text is kept in the outbox under the thread's id and not in local state: typing
 * writes it with updateOutbox, and useOutbox brings it back as the value of the field. The button
 * and the key handling of useDraftInput call the same `send`, which gets no text from here.
 */
import SendHorizontal from 'lucide-react-native/icons/send-horizontal';
import { useRef, useState } from 'react';
import type { TextInput } from 'react-native';

import { useTranslation } from '@/core/format/translation';
import { IconButton } from '@/design/buttons/IconButton';
import { HStack } from '@/design/HStack';
import { VStack } from '@/design/VStack';
import { updateOutbox, useOutbox } from '@/features/messaging/model/outbox';
import type { Sending } from '@/features/messaging/model/useSending';
import { useDraftInput } from '@/features/messaging/parts/useDraftInput';
import { FieldError } from '@/ui/fields/FieldError';
import { Input } from '@/ui/fields/Input';

/** Subscribes to the draft itself, so that typing doesn't render the whole page again. */
export function Composer({ threadId, send }: Pick<Sending, 'threadId' | 'send'>) {
  const { t } = useTranslation();
  const input = useRef<TextInput>(null);
  // Focus is kept in state because the border belongs to the HStack around the input, not to the
  // input itself.
  const [focused, setFocused] = useState(false);
  const draft = useOutbox(threadId, (outbox) => outbox.draft);
  // The draft and this flag are read separately from the same outbox entry, so the error can stand
  // above whatever text is in the field.
  const failed = useOutbox(threadId, (outbox) => outbox.failed);

  const press = () => {
    input.current?.focus(); // in a browser the click has focused the button
    send();
  };

  return (
    <VStack className="gap-sm">
      {failed && <FieldError text={t('messages:sendFailed')} />}
      <HStack className="items-end gap-sm">
        <HStack
          className={`min-w-0 flex-1 rounded-xl border bg-app-surface px-lg ${focused ? 'border-app-primary' : 'border-app-border'}`}
        >
          <Input
            ref={input}
            multiline
            value={draft}
            onChangeText={(text) => updateOutbox(threadId, { draft: text })}
            placeholder={t('messages:write')}
            accessibilityLabel={t('messages:write')}
            onFocus={() => setFocused(true)}
            onBlur={() => setFocused(false)}
            className="max-h-input-action py-md"
            {...useDraftInput(input, draft, send)}
          />
        </HStack>
        <IconButton icon={SendHorizontal} tone="primary" size="field" label={t('messages:send')} onPress={press} />
      </HStack>
    </VStack>
  );
}
