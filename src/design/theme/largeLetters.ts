import { PixelRatio } from 'react-native';

/** Whether the font size of the device is so large that elements of a row need their own lines. */
export const hasLargeLetters = () => PixelRatio.getFontScale() >= 1.5;
