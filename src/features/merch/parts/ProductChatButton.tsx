import MessageCircle from 'lucide-react-native/icons/message-circle';
import { useState } from 'react';

import { useMayBuy, useSession } from '@/core/session/SessionProvider';
import { useTranslation } from '@/core/translation';
import { ActionButton } from '@/design/buttons/ActionButton';
import { IconButton } from '@/design/buttons/IconButton';
import { useGuard } from '@/design/buttons/useGuard';
import { SignInWall } from '@/features/account/parts/SignInWall';
import { PuffingBubble } from '@/features/merch/parts/PuffingBubble';
import { useProductChat } from '@/shell/navigation/useProductChat';
import { OnceOpened } from '@/ui/dialogs/OnceOpened';

type Props = {
  slug: string;
  /** Runs once the thread is there, before its page opens. */
  onOpen?: () => void;
  labeled?: boolean;
};

/** Asks the store about a product; guests sign in first. */
export function ProductChatButton({ slug, onOpen, labeled = false }: Props) {
  const { t } = useTranslation();
  const { status } = useSession();
  const mayBuy = useMayBuy();
  const [walled, setWalled] = useState(false);
  const chat = useProductChat(() => setWalled(true));
  const { busy, guard } = useGuard();

  const ask = guard(() => chat(slug, onOpen));
  const press = () => (status === 'signedIn' ? ask() : setWalled(true));
  const signedIn = () => {
    setWalled(false);
    ask();
  };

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
      <OnceOpened open={walled}>
        <SignInWall open={walled} onClose={() => setWalled(false)} onSignedIn={signedIn} />
      </OnceOpened>
    </>
  );
}
