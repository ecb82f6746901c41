import { useEffect, useState } from 'react';

import { useIsFocused } from '@/core/router';
import { useSession } from '@/core/session/SessionProvider';
import { useGiftPages } from '@/features/rewards/model/useGiftPages';
import { useWheelOfTheDay } from '@/features/rewards/model/useWheelOfTheDay';
import { WheelOnceShown } from '@/features/rewards/parts/WheelOnceShown';
import { LazyComponent } from '@/ui/blocks/LazyComponent';
import { OnceOpened } from '@/ui/dialogs/OnceOpened';
import { useDialogTurn } from '@/ui/model/useDialogTurn';

const fetchGiftPages = () => import('@/features/rewards/parts/GiftPages').then(({ GiftPages }) => GiftPages);

type Props = {
  /** A link has asked for the wheel. `onWheelAnswered` is called once that was handled. */
  askWheel: boolean;
  onWheelAnswered: () => void;
  onSignIn: () => void;
};

/** Opens the daily wheel over the home, or the welcome gifts if the wheel hasn't been shown since the app started. */
export function HomeOverlay(props: Props) {
  const { user } = useSession();
  const [wheeled, setWheeled] = useState(false);
  return <WheelOrGifts key={user?.id} {...props} wheeled={wheeled} onWheeled={setWheeled} />;
}

type OwnProps = Props & { wheeled: boolean; onWheeled: (shown: boolean) => void };

function WheelOrGifts({ askWheel, onWheelAnswered, onSignIn, wheeled, onWheeled }: OwnProps) {
  const wheel = useWheelOfTheDay({ greets: true, asked: askWheel, onAnswered: onWheelAnswered });
  const inFront = useIsFocused();

  useEffect(() => {
    if (wheel.shown) onWheeled(true);
  }, [wheel.shown, onWheeled]);

  if (wheel.shown) return <WheelOnceShown wheel={wheel} />;
  // Wait until the wheel has loaded, or the gifts would flash up before it.
  return inFront && !wheeled && !wheel.loading && <DueGifts onSignIn={onSignIn} />;
}

function DueGifts({ onSignIn }: Pick<Props, 'onSignIn'>) {
  const gifts = useGiftPages();
  const open = useDialogTurn('gifts', gifts.pages.length > 0);
  return (
    <OnceOpened open={open}>
      <LazyComponent fetch={fetchGiftPages} props={{ open, gifts, onSignIn }} />
    </OnceOpened>
  );
}
