import { movementsOf, moveStock, purchase } from '../books/stock';
import { productsOf } from '../editing/products';
import { variantOf } from '../editing/variants';
import { paged, refusal, type Handlers } from '../handler';
import { cents } from '../money';
import { nameOf } from '../people';
import { ownStoreFor, adminVariantView } from './catalogue';

export const handlers: Handlers = {
  listLowStock: (context) =>
    productsOf(context.db, ownStoreFor(context, 'stock.read'))
      .flatMap((product) =>
        product.variants.map(({ id, name, sku, stock, low_stock_threshold }) => ({
          variant_id: id,
          variant_name: name,
          product_name: product.name,
          sku,
          stock,
          low_stock_threshold,
        })),
      )
      .filter(({ stock, low_stock_threshold }) => stock < low_stock_threshold)
      .sort((one, other) => one.stock - other.stock),
  listAdminStockMovements(context) {
    const { db, path, query } = context;
    const { variant } = variantOf(db, ownStoreFor(context, 'stock.read'), path.variant_id);
    const lines = movementsOf(db, variant).map(({ id, created_at, reason, change, note, by }) => ({
      id,
      created_at,
      reason,
      quantity_change: change,
      note,
      moved_by: nameOf(db, by),
    }));
    return paged(lines, query);
  },

  registerAdminPurchase(context) {
    const { db, user, path, body } = context;
    const { variant } = variantOf(db, ownStoreFor(context, 'stock.write'), path.variant_id);
    purchase(db, variant, body.quantity, cents(body.unit_cost), { by: user, note: body.supplier_name });
    return adminVariantView(context, variant);
  },
  adjustAdminStock(context) {
    const { db, user, path, body } = context;
    const { variant } = variantOf(db, ownStoreFor(context, 'stock.write'), path.variant_id);
    if (!body.note.trim()) throw refusal(422, 'missing', 'note');
    moveStock(db, variant, body.quantity_change, 'adjustment', { by: user, note: body.note });
    return adminVariantView(context, variant);
  },
};
