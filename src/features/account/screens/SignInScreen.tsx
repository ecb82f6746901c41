import { useState } from 'react';
import { View } from 'react-native';

import { useTranslation } from '@/core/format/translation';
import type { SessionUser } from '@/core/session/createSession';
import { useSession } from '@/core/session/SessionProvider';
import { useNavigateWhen } from '@/core/useNavigateWhen';
import { useHeroAccent } from '@/design/brand/useHeroAccent';
import { ActionButton } from '@/design/buttons/ActionButton';
import { useScreenReaderTitle } from '@/design/buttons/screenReaderFocus';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { motion } from '@/design/tokens/motion';
import { VStack } from '@/design/VStack';
import { BareScreen } from '@/features/account/parts/BareScreen';
import { CustomerSignIn } from '@/features/account/parts/CustomerSignIn';
import { Masthead } from '@/features/account/parts/Masthead';
import { TeamSignIn } from '@/features/account/parts/TeamSignIn';
import { Divider } from '@/ui/blocks/Divider';
import { TextLink } from '@/ui/blocks/TextLink';
import { SegmentedControl } from '@/ui/choices/SegmentedControl';
import { Rise } from '@/ui/effects/Rise';
import { Swap } from '@/ui/effects/Swap';

type Props = {
  /** Opens the page on "Crear cuenta". */
  joining: boolean;
  /** Also called if the user was signed in before the page opened. */
  onSignedIn: (user: SessionUser) => void;
  onBrowse: () => void;
  onApply: () => void;
};

/** Customers sign in or create an account with Google or Facebook; everybody else signs in with a password. */
export function SignInScreen({ joining, onSignedIn, onBrowse, onApply }: Props) {
  const { t } = useTranslation();
  const { user } = useSession();
  const [mode, setMode] = useState<'signIn' | 'register'>(joining ? 'register' : 'signIn');
  const registering = mode === 'register';
  useNavigateWhen(user, onSignedIn);

  return (
    <BareScreen centered measure="narrow">
      <VStack className="gap-xl">
        <Masthead title={<Slogan />} subtitle={t('auth:welcome.subtitle')} />
        <SegmentedControl
          tone="brand"
          segments={[
            { key: 'signIn', label: t('auth:welcome.signIn') },
            { key: 'register', label: t('auth:welcome.register') },
          ]}
          active={mode}
          onSelect={setMode}
        />
        <Swap of={mode} from={registering ? 'right' : 'left'}>
          <VStack className="gap-lg">
            <Text className="text-center text-app-text-muted">
              {t(registering ? 'auth:welcome.registerHint' : 'auth:welcome.signInHint')}
            </Text>
            <CustomerSignIn registering={registering} onNeedsAccount={() => setMode('register')} />
            {!registering && <Divider />}
            {!registering && <TeamSignIn />}
          </VStack>
        </Swap>
        <VStack className="items-center gap-md">
          <ActionButton block tone="secondary" label={t('auth:welcome.browse')} onPress={onBrowse} />
          <Text size="caption" className="text-center text-app-text-muted">
            {t('auth:welcome.note')}
          </Text>
          <HStack className="flex-wrap items-center justify-center gap-xs">
            <Text size="label" className="text-center">
              {t('auth:welcome.supplier')}
            </Text>
            <TextLink label={t('auth:welcome.supplierAction')} onPress={onApply} />
          </HStack>
        </VStack>
      </VStack>
    </BareScreen>
  );
}

/** The slogan, whose last words change. */
function Slogan() {
  const { t } = useTranslation();
  const accent = useHeroAccent(motion.dwell.accent);
  return (
    <View
      {...useScreenReaderTitle<View>()}
      role="heading"
      className="items-center md:flex-row md:items-baseline md:gap-sm"
    >
      <Text size="display" className="text-center">
        {t('home:heroLead')}
      </Text>
      <Rise of={accent}>
        <Text size="display" className="text-center text-app-primary">
          {t(accent)}
        </Text>
      </Rise>
    </View>
  );
}
