import type { ReactNode } from 'react';
import { View } from 'react-native';

import { formatTime } from '@/core/format/dates';
import { Text } from '@/design/Text';
import { ON_SOLID } from '@/design/tokens/tones';
import type { OutgoingMessage } from '@/features/messaging/rules/history';

const WIDEST = { maxWidth: '85%' } as const;

type Props = {
  message: OutgoingMessage;
  /** Replaces the message's text, on a plain card. */
  children?: ReactNode;
};

/** One message with its time. The user's own are on the right. */
export function Bubble({ message: { body, mine, created_at, waiting }, children }: Props) {
  const solid = mine && !children;
  const side = mine ? 'self-end rounded-br-sm' : 'self-start rounded-bl-sm';
  const paint = solid ? 'bg-app-primary' : 'border border-app-border bg-app-surface';
  return (
    <View
      aria-busy={waiting}
      className={`mx-lg my-xs rounded-lg px-md py-sm ${side} ${paint} ${waiting ? 'opacity-60' : ''}`}
      style={WIDEST}
    >
      {children ?? (
        <Text selectable className={solid ? ON_SOLID : undefined}>
          {body}
        </Text>
      )}
      <Text size="caption" className={`self-end ${solid ? ON_SOLID : 'text-app-text-muted'}`}>
        {formatTime(created_at)}
      </Text>
    </View>
  );
}
