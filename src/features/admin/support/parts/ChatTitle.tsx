import { Text } from '@/design/Text';

/** Heads a conversation at a desk: who writes, and a word about them. */
export function ChatTitle({ name, caption }: { name: string; caption: string }) {
  return (
    <>
      <Text role="heading" size="heading" numberOfLines={1}>
        {name}
      </Text>
      <Text size="caption" numberOfLines={1} className="text-app-text-muted">
        {caption}
      </Text>
    </>
  );
}
