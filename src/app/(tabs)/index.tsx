import { useEffect, useEffectEvent } from 'react';

import { holdInvite } from '@/core/session/inviteCode';
import { onAccountLeft } from '@/core/storage/accountStore';
import { HomeScreen } from '@/features/home/screens/HomeScreen';
import { SEARCH_PARAM, WHEEL_PARAM } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { useParam } from '@/shell/navigation/useParam';
import { Page } from '@/shell/Page';

export default function HomeRoute() {
  const { push } = useGuardedRouter();
  const [searched, writeSearch] = useParam(SEARCH_PARAM);
  const [wheel, writeWheel] = useParam(WHEEL_PARAM);
  const [invite] = useParam('ref');

  const forgetSearch = useEffectEvent(() => writeSearch(undefined));
  useEffect(() => onAccountLeft(() => forgetSearch()), []);
  useEffect(() => {
    if (invite) holdInvite(invite);
  }, [invite]);

  return (
    <Page at="/">
      {(place) => (
        <HomeScreen
          {...place}
          searched={searched}
          onEdited={() => writeSearch(undefined)}
          askWheel={Boolean(wheel)}
          onWheelAnswered={() => writeWheel(undefined)}
          onOpenPath={push}
        />
      )}
    </Page>
  );
}
