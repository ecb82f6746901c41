import type { ReactNode } from 'react';

type Around = { children: ReactNode };

// Places for what no room draws yet; each leaves here when its room has it.
export const VariantChooser = ({ children }: Around) => children;
export const ImagePeeker = ({ children }: Around) => children;
export const CourierEmitter = ({ children }: Around) => children;
export const StampCheer = () => null;

/** On a customer's profile. */
export const CoinsPanel = () => null;
