import { input, reach } from '@/design/tokens/scales';
import { type SwitchProps, SwitchPress } from '@/ui/choices/SwitchPress';

/** A switch without a text beside it. */
export const Toggle = (props: SwitchProps) => (
  <SwitchPress {...props} hitSlop={reach(input.toggle.height)} className="flex-none rounded-full" />
);
