import UserRound from 'lucide-react-native/icons/user-round';
import { useEffect, useRef } from 'react';

import { useTranslation } from '@/core/translation';
import { ActionButton } from '@/design/buttons/ActionButton';
import { ToneIcon } from '@/design/feedback/ToneIcon';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { CustomerSignIn } from '@/features/account/parts/CustomerSignIn';
import { Sheet } from '@/ui/dialogs/Sheet';

type Props = {
  open: boolean;
  onClose: () => void;
  /** Closes the wall, and goes on with what needed an account. */
  onSignedIn: () => void;
};

/** Lets a guest sign in on the spot. */
export function SignInWall({ open, onClose, onSignedIn }: Props) {
  const { t } = useTranslation();
  // Whoever has turned away while the sign-in was under way isn't led on.
  const stillOpen = useRef(open);
  useEffect(() => {
    stillOpen.current = open;
  }, [open]);

  const footer = (
    <VStack className="gap-md">
      <CustomerSignIn onSignedIn={() => stillOpen.current && onSignedIn()} />
      <ActionButton block tone="secondary" label={t('auth:wall.keepLooking')} onPress={onClose} />
    </VStack>
  );
  return (
    <Sheet open={open} onClose={onClose} title={t('auth:wall.title')} footer={footer}>
      <HStack className="items-center gap-md">
        <ToneIcon soft icon={UserRound} tone="primary" size="lg" />
        <Text className="flex-1 text-app-text-muted">
          {t('auth:wall.message')} <Text>{t('auth:wall.cartKept')}</Text>
        </Text>
      </HStack>
    </Sheet>
  );
}
