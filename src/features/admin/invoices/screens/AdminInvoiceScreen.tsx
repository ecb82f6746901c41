import Landmark from 'lucide-react-native/icons/landmark';
import ReceiptText from 'lucide-react-native/icons/receipt-text';

import type { ElectronicDocument } from '@/api/types/electronicDocument';
import type { SriMessage } from '@/api/types/sriMessage';
import { useTranslation } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Caption } from '@/design/Caption';
import { Alert } from '@/design/feedback/Alert';
import { Loading } from '@/design/feedback/Loading';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { useVoucherDesk } from '@/features/admin/invoices/model/useVoucherDesk';
import { VoucherActions } from '@/features/admin/invoices/parts/VoucherActions';
import { VoucherDialogs } from '@/features/admin/invoices/parts/VoucherDialogs';
import { VoucherFacts } from '@/features/admin/invoices/parts/VoucherFacts';
import { VoucherFigures } from '@/features/admin/invoices/parts/VoucherFigures';
import { voucherState } from '@/features/invoicing/model/voucherState';
import { attemptsCaption, voucherCaption } from '@/features/invoicing/rules/voucherCaptions';
import { sriAnswers, voucherTurnedDown } from '@/features/invoicing/rules/voucherProgress';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { BadgedTitle } from '@/ui/blocks/BadgedTitle';
import { Card } from '@/ui/blocks/Card';
import { PanelHeading } from '@/ui/blocks/PanelHeading';
import { RetryState } from '@/ui/lists/RetryState';
import { voucherBadge } from '@/ui/model/badges';

type Props = ScreenPlace & {
  documentId: string;
  /** Replaces this page by another voucher's. */
  onOpen: (id: string) => void;
};

/** One invoice or credit note: its status at the tax authority, its contents, and the staff's actions. */
export function AdminInvoiceScreen({ documentId, onOpen, ...place }: Props) {
  const { t } = useTranslation();
  const desk = useVoucherDesk(documentId, onOpen);
  const { voucher, failed, failure } = desk;

  if (!voucher)
    return (
      <Screen {...place} title={t('invoicing:title')} measure="reading">
        {failed ? (
          <RetryState icon={ReceiptText} title={t('invoicing:detail.failed')} onRetry={desk.reload} />
        ) : (
          <Loading />
        )}
      </Screen>
    );
  return (
    <Screen
      {...place}
      title={<BadgedTitle title={t(`invoicing:kind.${voucher.kind}`)} badge={voucherBadge(t, voucher)} />}
      subtitle={voucherCaption(t, voucher)}
      measure="reading"
    >
      <VStack className="gap-lg">
        <Standing voucher={voucher} onOpen={onOpen} />
        <VoucherFacts voucher={voucher} />
        <VoucherActions voucher={voucher} desk={desk} />
        {failure && <Alert tone="danger" text={failure} />}
        <Messages answers={sriAnswers(voucher.messages)} />
        <VoucherFigures voucher={voucher} />
      </VStack>
      <VoucherDialogs desk={desk} />
    </Screen>
  );
}

function Standing({ voucher, onOpen }: Pick<Props, 'onOpen'> & { voucher: ElectronicDocument }) {
  const { t } = useTranslation();
  const { hint, problem } = voucherState(t, voucher);
  const { voided, replaced_by_id, replaced_by_number } = voucher;
  if (!hint) return null;

  const text = voided
    ? t('invoicing:detail.replacedBy', { number: replaced_by_number ?? '' })
    : joined(problem, attemptsCaption(t, voucher));
  return (
    <Alert tone={voucherTurnedDown(voucher) ? 'danger' : 'info'} title={hint} text={text}>
      {replaced_by_id && (
        <ActionButton
          size="sm"
          tone="secondary"
          label={t('invoicing:detail.openReplacement')}
          onPress={() => onOpen(replaced_by_id)}
        />
      )}
    </Alert>
  );
}

function Messages({ answers }: { answers: SriMessage[] }) {
  const { t } = useTranslation();
  if (!answers.length) return null;
  return (
    <VStack className="gap-sm">
      <PanelHeading icon={Landmark}>{t('invoicing:detail.messages')}</PanelHeading>
      <Card tone="well" className="gap-md">
        {answers.map(({ identifier, text, detail }, at) => (
          <VStack key={at} className="gap-xs">
            <Text size="label">{joined(identifier, text)}</Text>
            {detail !== '' && <Caption>{detail}</Caption>}
          </VStack>
        ))}
      </Card>
    </VStack>
  );
}
