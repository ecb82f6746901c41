import { ActionButton, type ActionButtonProps } from '@/design/buttons/ActionButton';
import { SharedRow } from '@/design/buttons/useSharedRow';
import { HStack } from '@/design/HStack';

export type DialogActions = { primary?: ActionButtonProps; secondary?: ActionButtonProps };

const SHARE = 'min-w-0 flex-1';

/** The one or two actions at the foot of a dialog or sheet. */
export function DialogFooter({ primary, secondary }: DialogActions) {
  return (
    <SharedRow value={Boolean(primary && secondary)}>
      <HStack className="gap-sm">
        {secondary && <ActionButton {...secondary} tone={secondary.tone ?? 'secondary'} className={SHARE} />}
        {primary && <ActionButton {...primary} solid className={SHARE} />}
      </HStack>
    </SharedRow>
  );
}
