import { type SwitchProps, SwitchPress } from '@/ui/SwitchPress';

/** A switch without a text of its own. */
export const Toggle = (props: SwitchProps) => <SwitchPress {...props} className="flex-none rounded-full" />;
