import { ActionButton, type ActionButtonProps } from '@/design/buttons/ActionButton';
import { SharedRow } from '@/design/buttons/useSharedRow';
import { HStack } from '@/design/HStack';

export type DialogActions = { primary?: ActionButtonProps; secondary?: ActionButtonProps };

/** Characters. A longer label doesn't fit on one line in half of a phone's dialog. */
const HALF = 15;

/** One or two buttons at the bottom of a dialog or sheet. */
export function DialogFooter({ primary, secondary }: DialogActions) {
  const long = [primary, secondary].some((action) => action && action.label.length > HALF);
  const share = `min-w-0 ${long ? 'flex-auto' : 'flex-1'}`;
  return (
    <SharedRow value={Boolean(primary && secondary)}>
      <HStack className="gap-sm">
        {secondary && <ActionButton {...secondary} tone={secondary.tone ?? 'secondary'} className={share} />}
        {primary && <ActionButton {...primary} solid className={share} />}
      </HStack>
    </SharedRow>
  );
}
