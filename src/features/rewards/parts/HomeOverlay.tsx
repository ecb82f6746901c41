import { useEffect, useState } from 'react';

import { useIsFocused } from '@/core/router';
import { useSession } from '@/core/session/SessionProvider';
import { useGiftPages } from '@/features/rewards/model/useGiftPages';
import { useWheelOfTheDay } from '@/features/rewards/model/useWheelOfTheDay';
import { WheelOnceShown } from '@/features/rewards/parts/WheelOnceShown';
import { Late } from '@/ui/blocks/Late';
import { OnceOpened } from '@/ui/dialogs/OnceOpened';
import { useDialogTurn } from '@/ui/model/useDialogTurn';

const fetchGiftPages = () => import('@/features/rewards/parts/GiftPages').then(({ GiftPages }) => GiftPages);

type Props = {
  /** A link asks for the wheel, until `onWheelAnswered`. */
  askWheel: boolean;
  onWheelAnswered: () => void;
  onSignIn: () => void;
};

/** The daily wheel over the home, or else, where that has never been shown, the welcome gifts. */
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
  // It waits for the wheel's answer, lest it flash up and give way.
  return inFront && !wheeled && !wheel.loading && <DueGifts onSignIn={onSignIn} />;
}

function DueGifts({ onSignIn }: Pick<Props, 'onSignIn'>) {
  const gifts = useGiftPages();
  const open = useDialogTurn('gifts', gifts.pages.length > 0);
  return (
    <OnceOpened open={open}>
      <Late part={fetchGiftPages} props={{ open, gifts, onSignIn }} />
    </OnceOpened>
  );
}
