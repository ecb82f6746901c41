import { useState } from 'react';

import { ActionButton } from '@/design/buttons/ActionButton';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';

type Props = {
  label: string;
  title: string;
  message: string;
  failure: string | null;
  onAsk: () => void;
  /** True when it is done. */
  onConfirm: () => Promise<boolean>;
};

/** Ends an order, after asking. */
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
