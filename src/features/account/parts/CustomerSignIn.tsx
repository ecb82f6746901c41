import { useEffect } from 'react';

import { useReadConfig } from '@/api/config/config';
import { useTranslation } from '@/core/format/translation';
import { useSession } from '@/core/session/SessionProvider';
import { FacebookMark, GoogleMark } from '@/design/brand/SignInMarks';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Alert } from '@/design/feedback/Alert';
import { CONTROL_GLYPH, glyph } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';
import { facebookCredential } from '@/features/account/model/facebook';
import { ASKS_GOOGLE, configureGoogle, googleToken, isGoogleCancellation } from '@/features/account/model/google';
import { type SignInFlow, type SignInSteps, useSignInFlow } from '@/features/account/model/useSignInFlow';
import { PolicyConsent } from '@/features/account/parts/PolicyConsent';
import { failureKey } from '@/features/account/rules/refusals';
import { RetryAlert } from '@/ui/lists/RetryAlert';

const MARK = glyph[CONTROL_GLYPH.touch];

/** Customers sign in with Google or Facebook. */
export function CustomerSignIn({ onJoin, ...steps }: SignInSteps & { onJoin?: () => void }) {
  const { t } = useTranslation();
  const flow = useSignInFlow(steps);
  const { data: config, isLoadingError, error, refetch } = useReadConfig();
  return (
    <VStack className="gap-md">
      {flow.registering && <PolicyConsent value={flow.accepted} onChange={flow.accept} />}
      {isLoadingError && <RetryAlert text={t(failureKey(error, 'state.error'))} onRetry={refetch} />}
      {ASKS_GOOGLE ? <GoogleSignIn flow={flow} /> : <Alert text={t('auth:googleInApp')} />}
      {config?.facebook && <FacebookSignIn flow={flow} />}
      {flow.failure && (
        <Alert tone="danger" text={t(flow.failure)}>
          {onJoin && flow.failure === 'auth:noAccountYet' && (
            <ActionButton size="sm" tone="secondary" label={t('auth:welcome.register')} onPress={onJoin} />
          )}
        </Alert>
      )}
    </VStack>
  );
}

function GoogleSignIn({ flow }: { flow: SignInFlow }) {
  const { t } = useTranslation();
  const { signIn } = useSession();
  const { web = '', ios = '' } = useReadConfig().data?.google ?? {};

  useEffect(() => {
    if (web) configureGoogle({ web, ios });
  }, [web, ios]);

  const enter = () =>
    flow.enter(
      'google',
      async ({ acceptsPolicies, inviteCode }) => {
        const token = await googleToken();
        if (token) await signIn(token, null, acceptsPolicies, inviteCode);
        return token !== null;
      },
      isGoogleCancellation,
    );

  return (
    <ActionButton
      block
      tone="secondary"
      glyph={<GoogleMark size={MARK} />}
      label={t(flow.registering ? 'auth:registerWithGoogle' : 'auth:continueWithGoogle')}
      busy={flow.working === 'google'}
      disabled={!web || flow.shut('google')}
      onPress={enter}
    />
  );
}

function FacebookSignIn({ flow }: { flow: SignInFlow }) {
  const { t } = useTranslation();
  const { signInWithFacebook } = useSession();

  const enter = () =>
    flow.enter('facebook', async ({ acceptsPolicies, inviteCode }) => {
      const credential = await facebookCredential();
      if (credential) await signInWithFacebook(credential, acceptsPolicies, inviteCode);
      return credential !== null;
    });

  return (
    <ActionButton
      block
      tone="secondary"
      glyph={<FacebookMark size={MARK} />}
      label={t(flow.registering ? 'auth:registerWithFacebook' : 'auth:continueWithFacebook')}
      busy={flow.working === 'facebook'}
      disabled={flow.shut('facebook')}
      onPress={enter}
    />
  );
}
