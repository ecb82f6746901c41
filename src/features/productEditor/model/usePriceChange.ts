import type { OfferLine } from '@/features/productEditor/rules/offers';
import { useChange } from '@/ui/model/useChange';
import { useDialog } from '@/ui/model/useDialog';

type Options = {
  update: (variantId: string, changes: { price: string }) => Promise<unknown>;
  /** The queries that show the price. */
  invalidates: Parameters<typeof useChange>[0];
  failed: string;
  toast: string;
};

/** The dialog that changes one variant's price, for a store and for staff. */
export function usePriceChange<Row extends OfferLine>({ update, invalidates, failed, toast }: Options) {
  const change = useChange(invalidates);
  const { subject, open, modal, send } = useDialog<Row>(failed);
  return {
    row: subject,
    open,
    modal,
    send: (price: string) => send(({ variant }) => change({ send: () => update(variant.id, { price }), toast })),
  };
}
