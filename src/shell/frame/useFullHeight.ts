import { useWindowDimensions } from 'react-native';

/** The window's height without regard to the keyboard, which doesn't change it on a phone. */
export const useFullHeight = () => useWindowDimensions().height;
