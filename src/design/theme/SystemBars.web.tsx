import { type ColorMode, palettes } from '@/design/tokens/palette';

/** The colours of the browser's own bars, scroll bars and controls. */
export function SystemBars({ mode }: { mode: ColorMode }) {
  return (
    <>
      <meta name="theme-color" content={palettes[mode].background} />
      <meta name="color-scheme" content={mode} />
    </>
  );
}
