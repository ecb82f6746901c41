import { cancelOrderBodyNoteMax } from '@/api/orders/orders.zod';
import { useSingleStore } from '@/api/useSingleStore';
import { useTranslation } from '@/core/format/translation';
import { formatList } from '@/core/format/wording';
import { Alert } from '@/design/feedback/Alert';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import type { Cancellation } from '@/features/orders/model/useCancellation';
import { ReasonChoice } from '@/features/orders/parts/ReasonChoice';
import { DialogFooter } from '@/ui/dialogs/DialogFooter';
import { Sheet } from '@/ui/dialogs/Sheet';
import { LabelledField } from '@/ui/fields/LabelledField';
import { TextField } from '@/ui/fields/TextField';

/** Asks for a reason before an order or a part of it is cancelled. */
export function CancelSheet({ cancellation }: { cancellation: Cancellation }) {
  const { t } = useTranslation();
  const singleStore = useSingleStore();
  const { draft, staying, reasons, reasonMissing, failure, close, send } = cancellation;
  const kept = staying.flatMap(({ vendor_name, items }) =>
    singleStore ? items.map(({ product_name }) => product_name) : vendor_name,
  );
  const store = draft.target?.kind === 'slice' ? draft.target.vendorName : null;
  const label = t(store === null ? 'orders:cancel.order' : 'orders:cancel.part');
  return (
    <Sheet
      open={draft.target !== null}
      onClose={close}
      title={t('orders:cancel.title')}
      failure={failure}
      footer={
        <DialogFooter
          secondary={{ label: t('back'), onPress: close }}
          primary={{ label, tone: 'danger', onPress: send }}
        />
      }
    >
      <VStack className="gap-lg">
        {store !== null && <Text className="text-app-text-muted">{store}</Text>}
        {kept.length > 0 && <Alert tone="warning" text={t('orders:cancel.stays', { what: formatList(kept) })} />}
        <ReasonChoice
          label={t('orders:cancel.reason')}
          reasons={reasons}
          selected={draft.reasonId}
          onSelect={draft.setReasonId}
          missing={reasonMissing}
        />
        <LabelledField optional label={t('orders:cancel.note')}>
          <TextField multiline maxLength={cancelOrderBodyNoteMax} value={draft.note} onChange={draft.setNote} />
        </LabelledField>
      </VStack>
    </Sheet>
  );
}
