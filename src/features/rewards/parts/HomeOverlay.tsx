import { useEffect, useState } from 'react';

import { useInFront } from '@/core/openPage';
import { useSession } from '@/core/session/SessionProvider';
import { useGreeting } from '@/features/rewards/model/useGreeting';
import { useWheelOfTheDay } from '@/features/rewards/model/useWheelOfTheDay';
import { WheelOnceShown } from '@/features/rewards/parts/WheelOnceShown';
import { Late } from '@/ui/blocks/Late';
import { OnceOpened } from '@/ui/dialogs/OnceOpened';
import { useDialogTurn } from '@/ui/model/useDialogTurn';

const fetchGreeting = () => import('@/features/rewards/parts/PromoGreeting').then(({ PromoGreeting }) => PromoGreeting);

type Props = {
  /** A link asks for the wheel, until `onWheelAnswered`. */
  askWheel: boolean;
  onWheelAnswered: () => void;
  onSignIn: () => void;
};

/** The daily wheel over the home, or else, where that has never been shown, a greeting. */
export function HomeOverlay(props: Props) {
  const { user } = useSession();
  const [wheeled, setWheeled] = useState(false);
  return <WheelOrGreeting key={user?.id} {...props} wheeled={wheeled} onWheeled={setWheeled} />;
}

type OwnProps = Props & { wheeled: boolean; onWheeled: (shown: boolean) => void };

function WheelOrGreeting({ askWheel, onWheelAnswered, onSignIn, wheeled, onWheeled }: OwnProps) {
  const wheel = useWheelOfTheDay({ greets: true, asked: askWheel, onAnswered: onWheelAnswered });
  const inFront = useInFront();

  useEffect(() => {
    if (wheel.shown) onWheeled(true);
  }, [wheel.shown, onWheeled]);

  if (wheel.shown) return <WheelOnceShown wheel={wheel} />;
  // It waits for the wheel's answer, lest it flash up and give way.
  return inFront && !wheeled && !wheel.loading && <DueGreeting onSignIn={onSignIn} />;
}

function DueGreeting({ onSignIn }: Pick<Props, 'onSignIn'>) {
  const greeting = useGreeting();
  const open = useDialogTurn('greeting', greeting.pages.length > 0);
  return (
    <OnceOpened open={open}>
      <Late part={fetchGreeting} props={{ open, greeting, onSignIn }} />
    </OnceOpened>
  );
}
