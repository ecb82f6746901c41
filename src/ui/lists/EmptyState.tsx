import { View } from 'react-native';

import { ActionButton } from '@/design/buttons/ActionButton';
import { Caption } from '@/design/Caption';
import { type IconType, ToneIcon } from '@/design/feedback/ToneIcon';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { CARD } from '@/design/tokens/boxes';
import { figure } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';
import { Mascot } from '@/mascot/Mascot';
import type { MascotMood } from '@/mascot/moods';
import { TextLink } from '@/ui/blocks/TextLink';

export type EmptyStateProps = {
  icon: IconType;
  title: string;
  description?: string;
  mood?: MascotMood;
  /** The button needs both. */
  actionLabel?: string;
  onAction?: () => void;
};

/** Shown instead of an empty list or page. "inline" is a small one among other content. */
export function EmptyState({ size = 'page', ...state }: EmptyStateProps & { size?: 'page' | 'inline' }) {
  return size === 'page' ? <EmptyPage {...state} /> : <EmptyLine {...state} />;
}

function EmptyPage({ icon, title, description, mood = 'idle', actionLabel, onAction }: EmptyStateProps) {
  return (
    <VStack className={`items-center gap-xs px-lg py-xl ${CARD}`}>
      <View className="mb-sm">
        <Mascot lively seed={title} size={figure.xl} mood={mood} />
        <View className="absolute -right-xs -bottom-xs rounded-full border-line border-app-surface">
          <ToneIcon icon={icon} tone="primary" size="md" />
        </View>
      </View>
      <Text size="heading" className="text-center">
        {title}
      </Text>
      {description && <Text className="max-w-dialog-sm text-center text-app-text-muted">{description}</Text>}
      {actionLabel && onAction && <ActionButton label={actionLabel} onPress={onAction} className="mt-md" />}
    </VStack>
  );
}

function EmptyLine({ icon, title, description, actionLabel, onAction }: EmptyStateProps) {
  return (
    <HStack className="items-start gap-sm py-xs">
      <ToneIcon soft icon={icon} tone="neutral" size="sm" />
      <VStack className="min-w-0 flex-1 items-start gap-xs self-center">
        <Caption>{title}</Caption>
        {description && <Caption>{description}</Caption>}
        {actionLabel && onAction && <TextLink size="caption" label={actionLabel} onPress={onAction} />}
      </VStack>
    </HStack>
  );
}
