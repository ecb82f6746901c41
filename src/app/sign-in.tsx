import { router, useLocalSearchParams } from 'expo-router';

import type { SessionUser } from '@/core/session/createSession';
import { owedPath } from '@/core/session/requiredPages';
import { SignInScreen } from '@/features/account/screens/SignInScreen';
import { goToRoleHome } from '@/shell/navigation/goToRoleHome';
import { HOME_PATH, JOIN_PARAM, RETURN_PARAM, returnPath, VENDOR_APPLY_PATH } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { Page } from '@/shell/Page';

export default function SignInRoute() {
  const params = useLocalSearchParams();
  const next = params[RETURN_PARAM];
  const { dismissTo, push } = useGuardedRouter();
  const wanted = typeof next === 'string' ? returnPath(next) : null;

  const leadOn = (user: SessionUser) => {
    const owed = owedPath(user);
    if (owed) router.replace(owed);
    else if (wanted) router.dismissTo(wanted);
    else goToRoleHome(user);
  };

  return (
    <Page at="/sign-in">
      {() => (
        <SignInScreen
          joining={params[JOIN_PARAM] !== undefined}
          onSignedIn={leadOn}
          onBrowse={() => dismissTo(HOME_PATH)}
          onApply={() => push(VENDOR_APPLY_PATH)}
        />
      )}
    </Page>
  );
}
