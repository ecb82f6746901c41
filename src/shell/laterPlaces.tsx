import type { ReactNode } from 'react';

type Around = { children: ReactNode };

// Places at the root for what no room draws yet; each leaves here when its room has it.
export const VariantChooser = ({ children }: Around) => children;
export const ImagePeeker = ({ children }: Around) => children;
export const CourierEmitter = ({ children }: Around) => children;
export const StampCheer = () => null;
