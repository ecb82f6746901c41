import { useState } from 'react';

import { ActionButton } from '@/design/buttons/ActionButton';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';

type Props = {
  label: string;
  title: string;
  message: string;
  failure: string | null;
  onAsk: () => void;
  /** Resolves to true once the order is cancelled. */
  onConfirm: () => Promise<boolean>;
};

/** Cancels an order after a confirmation. */
export function CancelOrderButton({ label, onAsk, onConfirm, ...question }: Props) {
  const [asking, setAsking] = useState(false);
  const ask = () => {
    onAsk();
    setAsking(true);
  };
  const confirm = async () => {
    if (await onConfirm()) setAsking(false);
  };
  return (
    <>
      <ActionButton tone="danger" label={label} onPress={ask} />
      <ConfirmModal
        {...question}
        destructive
        isOpen={asking}
        onClose={() => setAsking(false)}
        confirmLabel={label}
        onConfirm={confirm}
      />
    </>
  );
}
