import { createAdminProduct, taxAdminProduct, updateAdminProduct } from '@/api/admin-catalogue/admin-catalogue';
import type { PanelProduct } from '@/api/types/panelProduct';
import type { ProductDraft } from '@/features/vendor/catalogue/rules/products';

/**
 * Saves what one opening of the product form holds, and gives the product's id. Its rate travels apart, so this
 * remembers how far it got: a second try completes the product that the first one made.
 */
export function productSaver(edited: PanelProduct | null) {
  let id = edited?.id;
  /** Unknown after a request that failed, since it may be only its answer that got lost. */
  let storedRate: string | null | undefined = edited?.vat_rate_id ?? null;

  return async ({ active, ...fields }: ProductDraft, vat_rate_id: string | null) => {
    if (id) await updateAdminProduct(id, fields);
    else ({ id } = await createAdminProduct({ ...fields, active }));

    if (vat_rate_id !== storedRate) {
      storedRate = undefined;
      await taxAdminProduct(id, { vat_rate_id });
      storedRate = vat_rate_id;
    }
    return id;
  };
}
