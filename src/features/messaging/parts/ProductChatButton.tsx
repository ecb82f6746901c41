/*
 * Offers a button that opens a chat with the store about one product, either with a text label or
 * as a bare icon. Both looks share the `press` and `busy` of useAskStore, so they behave alike.
 * The same hook controls the sign-in wall, which is rendered beside the button and opens when
 * `wall.open` is set.
 */
import MessageCircle from 'lucide-react-native/icons/message-circle';

import { useTranslation } from '@/core/format/translation';
import { useMayBuy } from '@/core/session/SessionProvider';
import { ActionButton } from '@/design/buttons/ActionButton';
import { IconButton } from '@/design/buttons/IconButton';
import { PuffingBubble } from '@/design/motion/PuffingBubble';
import { SignInWall } from '@/features/account/parts/SignInWall';
import { useAskStore } from '@/shell/navigation/useAskStore';
import { OnceOpened } from '@/ui/dialogs/OnceOpened';

type Props = {
  slug: string;
  /** Called when the thread exists, before its page opens. */
  onOpen?: () => void;
  labeled?: boolean;
};

/** Asks the store about a product; guests sign in first. */
export function ProductChatButton({ slug, onOpen, labeled = false }: Props) {
  const { t } = useTranslation();
  const mayBuy = useMayBuy();
  const { busy, press, wall } = useAskStore(slug, onOpen);

  // Comes after useAskStore because hooks must run in every render, even for users who get no
  // button.
  if (!mayBuy) return null;
  return (
    <>
      {labeled ? (
        <ActionButton
          size="sm"
          tone="secondary"
          icon={PuffingBubble}
          label={t('product:ask')}
          busy={busy}
          onPress={press}
          className="max-w-full shrink gap-xs self-start px-md"
        />
      ) : (
        <IconButton icon={MessageCircle} label={t('product:chat')} busy={busy} onPress={press} />
      )}
      <OnceOpened open={wall.open}>
        <SignInWall {...wall} />
      </OnceOpened>
    </>
  );
}
