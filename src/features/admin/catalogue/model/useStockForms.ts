import { useRef, useState } from 'react';
import type { FieldValues } from 'react-hook-form';
import type { ZodObject, ZodType } from 'zod';

import { adjustAdminStock, listAdminStockMovements, registerAdminPurchase } from '@/api/admin-stock/admin-stock';
import { adjustAdminStockBody, registerAdminPurchaseBody } from '@/api/admin-stock/admin-stock.zod';
import type { PanelVariant } from '@/api/types/panelVariant';
import type { StockMovementReason } from '@/api/types/stockMovementReason';
import { useTranslation } from '@/core/format/translation';
import { OUTDATED, outdatedError } from '@/core/server/failure';
import { productQueries } from '@/features/admin/catalogue/rules/staffProducts';
import type { StockRow } from '@/features/admin/catalogue/rules/stock';
import { useEditor } from '@/ui/model/useEditor';

const BLANK_PURCHASE = { supplier_name: '', quantity: 1, unit_cost: '0.00' };
const BLANK_ADJUSTMENT = { quantity_change: -1, note: '' };

export type StockForms = ReturnType<typeof useStockForms>;

/** A variant's stock history, and the two forms that add to it. */
export function useStockForms() {
  const { t } = useTranslation();
  // A copy of the row: a purchase may take it off the list of low stock while its history is open.
  const [historyOf, openHistory] = useState<StockRow | null>(null);
  const onSaved = ({ id, stock }: Stocked) => openHistory((row) => (row?.variant_id === id ? { ...row, stock } : row));

  const purchase = useStockForm({
    schema: registerAdminPurchaseBody,
    blank: BLANK_PURCHASE,
    request: registerAdminPurchase,
    reason: 'purchase',
    onSaved,
    toast: t('admin:stock.purchaseDone'),
  });
  const adjustment = useStockForm({
    schema: adjustAdminStockBody,
    blank: BLANK_ADJUSTMENT,
    request: adjustAdminStock,
    reason: 'adjustment',
    byStatus: { 409: t('admin:stock.wouldGoNegative'), 422: t('admin:stock.reasonRequired') },
    onSaved,
    toast: t('admin:stock.adjustmentDone'),
  });

  return { historyOf, openHistory, purchase, adjustment };
}

type Stocked = Pick<PanelVariant, 'id' | 'stock'>;

type Options<Draft> = {
  schema: ZodObject<Record<string, ZodType>>;
  blank: Draft;
  request: (variantId: string, draft: Draft) => Promise<PanelVariant>;
  /** How the variant's history names this kind of movement. */
  reason: StockMovementReason;
  byStatus?: Record<number, string>;
  onSaved: (variant: Stocked) => void;
  toast: string;
};

function useStockForm<Draft extends FieldValues>({ blank, request, reason, byStatus, ...form }: Options<Draft>) {
  const { t } = useTranslation();
  /** The last movement of this kind before the first try; null until then. */
  const lastBefore = useRef<{ id?: string }>(null);

  const findNew = async ({ variant_id }: StockRow) => {
    const last = (await listAdminStockMovements(variant_id)).items.find((movement) => movement.reason === reason);
    if (!lastBefore.current) lastBefore.current = { id: last?.id };
    return last?.id === lastBefore.current.id ? undefined : last;
  };

  const editor = useEditor({
    ...form,
    verb: 'save',
    draftOf: (): Draft => blank,
    create: async (draft, row: StockRow | null): Promise<Stocked> => {
      // A first try without an answer may have been recorded; a second one would move the stock twice.
      if (await findNew(row!)) throw outdatedError();
      return request(row!.variant_id, draft);
    },
    ifUnanswered: async (_, row) => {
      const movement = await findNew(row!);
      return movement && { id: row!.variant_id, stock: row!.stock + movement.quantity_change };
    },
    invalidates: productQueries,
    failure: [t('state.error'), { byStatus: { [OUTDATED]: t('admin:stock.movedOn'), ...byStatus } }],
  });

  return {
    ...editor,
    open: (row: StockRow) => {
      lastBefore.current = null;
      editor.edit(row);
    },
  };
}
