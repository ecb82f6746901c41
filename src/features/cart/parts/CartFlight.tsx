import { type ComponentProps, createContext, type ReactNode, use, useLayoutEffect, useRef, useState } from 'react';
import { Dimensions, Platform, View } from 'react-native';

import { useReducedMotion } from '@/design/live/useReducedMotion';
import { flightPlan } from '@/design/motion/plans/flight';
import { motion } from '@/design/tokens/motion';
import { spacing } from '@/design/tokens/scales';
import { awaitLanding, settleLanding } from '@/features/cart/model/landings';
import { type Box, FlyingPicture } from '@/features/cart/parts/FlyingPicture';
import { Overlay } from '@/ui/dialogs/Overlay';

const FLIGHT = flightPlan(motion.duration, spacing);
/** In milliseconds, until a closing sheet is gone. */
const SHEET_GONE = motion.duration.slow + motion.duration.base;

type Flight = { id: number; from: Box; to: Box; uri: string; ontoTab: boolean };
type FlightService = ReturnType<typeof useFlights>['service'];

const FlightContext = createContext<FlightService | null>(null);

/** Stands around the screens, and draws the photo of an added product that flies into the cart. */
export function CartFlight({ children }: { children: ReactNode }) {
  const { service, flight, land } = useFlights();
  return (
    <FlightContext value={service}>
      {children}
      {flight && (
        <Overlay key={flight.id}>
          <FlyingPicture {...flight} plan={FLIGHT} onLanded={() => land(flight)} />
        </Overlay>
      )}
    </FlightContext>
  );
}

/** Null outside of `CartFlight`. */
export const useCartFlight = () => use(FlightContext);

type PlaceProps = ComponentProps<typeof View> & { register?: FlightService['dock' | 'dockTab'] };

/** A view on which photos land. It registers in an effect, since a browser's `View` doesn't clean up its `ref`. */
export function LandingPlace({ register, ...rest }: PlaceProps) {
  const place = useRef<View>(null);
  useLayoutEffect(() => register?.(place.current), [register]);
  return <View ref={place} collapsable={false} {...rest} />;
}

function useFlights() {
  const reduced = useReducedMotion();
  const docks = useRef<View[]>([]);
  const tabs = useRef<View[]>([]);
  const [flight, setFlight] = useState<Flight | null>(null);
  const [tabLandings, setTabLandings] = useState(0);

  const takeOff = async (source: View | null, uri: string, beforeFlight?: () => void) => {
    const from = reduced ? null : await boxOf(source);
    beforeFlight?.();
    if (!from) return settleLanding(false);
    if (beforeFlight) await new Promise((resolve) => setTimeout(resolve, SHEET_GONE));
    const [dock, tab] = await Promise.all([docks, tabs].map(({ current }) => latestBox(current)));
    const to = dock ?? tab;
    if (!to) return settleLanding(false);
    setFlight({ id: Date.now(), from: inWindow(from), to, uri, ontoTab: !dock });
  };

  const land = (landed: Flight) => {
    setFlight((current) => (current === landed ? null : current));
    settleLanding(true);
    if (landed.ontoTab) setTabLandings((landings) => landings + 1);
  };

  const service = {
    /** From the view that shows the picture. `beforeFlight` closes the sheet around that view. */
    launch: (...from: Parameters<typeof takeOff>) => void takeOff(...from),
    /** Call it before adding: the cart's figures then wait until the photo lands. */
    expect: () => awaitLanding(FLIGHT.patience),
    /** Register a `LandingPlace`: photos land on the cart button if there is one, else on the cart's tab. */
    dock: (view: View | null) => registered(docks.current, view),
    dockTab: (view: View | null) => registered(tabs.current, view),
    tabLandings,
  };
  return { service, flight, land };
}

function registered(targets: View[], view: View | null) {
  if (!view) return;
  targets.push(view);
  return () => void targets.splice(targets.indexOf(view), 1);
}

/** The box of the visible target that was registered last. */
async function latestBox(targets: View[]) {
  const boxes = await Promise.all(targets.map(boxOf));
  return boxes.reduce((latest, box) => box ?? latest, null);
}

const boxOf = (view: View | null) =>
  new Promise<Box | null>((resolve) => {
    if (!view) return resolve(null);
    const found = (x: number, y: number, width: number, height: number) =>
      resolve(width && height ? { x, y, width, height } : null);
    // A browser's `measure` ignores that the cart button was dragged, Android's `measureInWindow` the status bar.
    if (Platform.OS === 'web') view.measureInWindow(found);
    else view.measure((_x, _y, width, height, x, y) => found(x, y, width, height));
  });

function inWindow({ x, y, width, height }: Box): Box {
  const window = Dimensions.get('window');
  return {
    x: Math.min(Math.max(x, 0), Math.max(0, window.width - width)),
    y: Math.min(Math.max(y, 0), Math.max(0, window.height - height)),
    width,
    height,
  };
}
