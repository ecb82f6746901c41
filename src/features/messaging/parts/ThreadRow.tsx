/*
 * Draws one thread as a pressable row: avatar, title with the time of the last message, then a
 * line for caption and badge and one for the preview. The last two are left out when they have
 * nothing to show. The caller supplies title and caption, while the time and the preview are
 * worked out here from the thread.
 */
import type { ReactNode } from 'react';

import { useTranslation } from '@/core/format/translation';
import { Pressable } from '@/design/buttons/Pressable';
import { CountBubble } from '@/design/feedback/CountBubble';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { badgeSize } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';
import { type LastLine, previewOf, lastMessageTime } from '@/features/messaging/rules/threads';
import { Avatar } from '@/ui/pictures/Avatar';

type Props = {
  /**
   * Asks for just the fields used here, so different kinds of threads can be passed as long as
   * they have these.
   */
  thread: LastLine & { thread_id: string; unread?: number; subject?: { image_url: string | null } | null };
  title: string;
  caption: string | null;
  /** Shown after the caption. */
  badge?: ReactNode;
  onOpen: (threadId: string) => void;
  /** Hides the divider below. `RowGroup` sets it. */
  last?: boolean;
};

/** One conversation in a list, with its last message and unread count. */
export function ThreadRow({ thread, title, caption, badge, onOpen, last }: Props) {
  const { t } = useTranslation();
  // A missing count is treated as 0, which gives normal weight. With 3 unread messages, title and
  // preview turn strong and the bubble gets 3. The id also serves as the avatar's seed, and a
  // thread with a subject gets a square picture, even if its image is null.
  const { thread_id: id, unread = 0, subject } = thread;
  // The count bubble sits on the preview's line, so without a preview it isn't shown either. The
  // strong title is then the remaining sign of unread messages.
  const preview = previewOf(t, thread);
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => onOpen(id)}
      className={`flex-row items-center gap-md px-lg py-md data-[active=true]:bg-app-surface-variant ${last ? '' : 'border-b border-app-border'}`}
    >
      <Avatar source={subject?.image_url} seed={id} square={!!subject} size={badgeSize.xl} />
      <VStack className="min-w-0 flex-1 gap-xs">
        <HStack className="items-center gap-sm">
          <Text size={unread ? 'itemStrong' : 'item'} numberOfLines={1} className="min-w-0 flex-1">
            {title}
          </Text>
          <Text size="caption" className="text-app-text-muted tabular-nums">
            {lastMessageTime(t, thread)}
          </Text>
        </HStack>
        {Boolean(caption || badge) && (
          <HStack className="items-center gap-sm">
            <Text size="caption" numberOfLines={1} className="min-w-0 flex-1 text-app-text-muted">
              {caption}
            </Text>
            {badge}
          </HStack>
        )}
        {preview && (
          <HStack className="items-center gap-sm">
            <Text size={unread ? 'captionStrong' : 'caption'} numberOfLines={1} className="min-w-0 flex-1">
              {preview}
            </Text>
            <CountBubble count={unread} placement="inline" label={t('nav:messagesCount', { count: unread })} />
          </HStack>
        )}
      </VStack>
    </Pressable>
  );
}
