import { Caption } from '@/design/Caption';
import { Title } from '@/design/Title';

/** The heading of a staff conversation: a name with a caption. */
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
