import { useWindowDimensions } from 'react-native';

/** The window's height, of which a phone's keyboard takes nothing. */
export const useFullHeight = () => useWindowDimensions().height;
