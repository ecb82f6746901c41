import { Caption } from '@/design/Caption';
import { Text } from '@/design/Text';

/** Heads a conversation at a desk: who writes, and a word about them. */
export function ChatTitle({ name, caption }: { name: string; caption: string }) {
  return (
    <>
      <Text role="heading" size="heading" numberOfLines={1}>
        {name}
      </Text>
      <Caption line>{caption}</Caption>
    </>
  );
}
