import type { ComponentType } from 'react';

type Dock = {
  /** How high over the window's bottom it floats. */
  bottom: number;
  /** Without it the cart has no button. */
  onCart?: () => void;
  onMeasure: (height: number) => void;
};

// Places for what no room draws yet; each leaves here when its room has it.
export const StampCheer = () => null;

/** The shopping helper and the floating cart, over the shop's pages. */
export const ShopDock: ComponentType<Dock> = () => null;

/** On a customer's profile. */
export const CoinsPanel = () => null;

/** A customer's coins, in the home's header. */
export const CoinsBadge: ComponentType<{ onPress: () => void }> = () => null;

/** The daily wheel or else a greeting, over the home once it has launched; a link may ask for the wheel. */
export const HomeOverlay: ComponentType<{ askWheel: boolean; onSignIn: () => void }> = () => null;
