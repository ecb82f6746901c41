/*
 * Follows the invoice of one sale without showing anything. `UnseenInvoice` reads the sale and,
 * once it has a document, mounts `Awaited`, which prints the voucher when it is ready and tells
 * the parent when its status is final.
 */
import { useEffect, useEffectEvent } from 'react';

import { useReadCounterSale } from '@/api/counter/counter';
import type { Voucher } from '@/api/types/voucher';
import { PRINTS_UNATTENDED } from '@/core/buildFlags';
import { usePrintWhenReady } from '@/features/counter/model/usePrintWhenReady';
import { useVoucherPrint } from '@/features/counter/model/useVoucherPrint';
import { isPrintable } from '@/features/invoicing/rules/voucherProgress';

type Props = {
  saleId: string;
  /** The tax authority has answered. */
  onSettled: () => void;
};

/** Prints the invoice of a sale that has left the till before its invoice was authorised. */
export function UnseenInvoice({ saleId, onSettled }: Props) {
  const voucher = useReadCounterSale(saleId).data?.document;
  return voucher && <Awaited saleId={saleId} voucher={voucher} onSettled={onSettled} />;
}

/**
 * A component of its own, since its hooks need a voucher that exists.
 */
function Awaited({ saleId, voucher, onSettled }: Props & { voucher: Voucher }) {
  const { print } = useVoucherPrint(saleId, voucher);
  usePrintWhenReady(voucher.electronic_document_id, PRINTS_UNATTENDED && isPrintable(voucher), print);

  const settled = voucher.status === 'authorized' || voucher.status === 'rejected';
  // The effect event calls the latest `onSettled`, so a new callback from the parent doesn't run
  // the effect again.
  const settle = useEffectEvent(onSettled);
  useEffect(() => {
    if (settled) settle();
  }, [settled]);
  return null;
}
