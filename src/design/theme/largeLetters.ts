import { PixelRatio } from 'react-native';

/** Whether somebody reads letters so large that what usually shares a line needs lines of its own. */
export const hasLargeLetters = () => PixelRatio.getFontScale() >= 1.5;
