import type { ComponentType } from 'react';

export type ShopDockProps = {
  /** How high over the window's bottom it floats. */
  bottom: number;
  /** Without it the cart has no button. */
  onCart?: () => void;
  onMeasure: (height: number) => void;
};

/** The place of the shopping helper and the floating cart, which nobody draws yet. */
export const ShopDock: ComponentType<ShopDockProps> = () => null;
