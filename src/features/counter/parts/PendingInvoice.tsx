import { useEffect, useEffectEvent } from 'react';

import { useReadCounterSale } from '@/api/counter/counter';
import type { Voucher } from '@/api/types/voucher';
import { PRINTS_UNATTENDED } from '@/core/buildFlags';
import { usePrintWhenReady } from '@/features/counter/model/usePrintWhenReady';
import { useVoucherPrint } from '@/features/counter/model/useVoucherPrint';
import { isPrintable } from '@/features/invoicing/rules/voucherProgress';

type Props = {
  saleId: string;
  /** Called once the tax authority has authorised or rejected the invoice. */
  onAnswered: () => void;
};

/** Draws nothing: prints the invoice of a former sale, which wasn't authorised yet when the next sale began. */
export function PendingInvoice({ saleId, onAnswered }: Props) {
  const voucher = useReadCounterSale(saleId).data?.document;
  return voucher && <Awaited saleId={saleId} voucher={voucher} onAnswered={onAnswered} />;
}

function Awaited({ saleId, voucher, onAnswered }: Props & { voucher: Voucher }) {
  const { print } = useVoucherPrint(saleId, voucher);
  usePrintWhenReady(voucher.electronic_document_id, PRINTS_UNATTENDED && isPrintable(voucher), print);

  const answered = voucher.status === 'authorized' || voucher.status === 'rejected';
  const report = useEffectEvent(onAnswered);
  useEffect(() => {
    if (answered) report();
  }, [answered]);
  return null;
}
