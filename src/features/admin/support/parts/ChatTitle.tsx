import { Caption } from '@/design/Caption';
import { Title } from '@/design/Title';

/** Heads a conversation at a desk: who writes, and a word about them. */
export function ChatTitle({ name, caption }: { name: string; caption: string }) {
  return (
    <>
      <Title size="heading" numberOfLines={1}>
        {name}
      </Title>
      <Caption line>{caption}</Caption>
    </>
  );
}
