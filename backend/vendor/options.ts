import { randomUUID } from 'node:crypto';

import type { VendorAttribute } from '../../src/api/types/vendorAttribute';
import type { VendorAttributeValue } from '../../src/api/types/vendorAttributeValue';
import { countStock } from '../books/stock';
import type { Store } from '../catalogue/stores';
import { colours } from '../catalogue/variants';
import type { Db } from '../db';
import { productOf } from '../editing/products';
import { insertVariant, checkVariants } from '../editing/variants';
import { fixedId } from '../fixedId';
import { found, Refusal, refusal, type Handlers } from '../handler';
import { storeOf } from './storeOf';

/** A value with a `store_id` was added by that store, and only it sees the value. */
type Value = VendorAttributeValue & { store_id?: string };
type Attribute = Omit<VendorAttribute, 'values'> & { category_ids: string[]; values: Value[] };

const PAINTED = 'moda tecnologia hogar belleza mascotas deportes juguetes papeleria flores-y-regalos ferreteria';

/** No list is for the pharmacy. */
const LISTS = [
  { code: 'color', name: 'Color', labels: Object.keys(colours), on: PAINTED },
  { code: 'size', name: 'Talla', labels: 'XS S M L XL 37 38 39 40 41 42'.split(' '), on: 'moda deportes' },
  { code: 'flavour', name: 'Sabor', labels: ['Chocolate', 'Vainilla', 'Frutilla', 'Maracuyá'], on: 'panaderia' },
  { code: 'portion', name: 'Tamaño', labels: ['Pequeña', 'Mediano', 'Grande'], on: 'panaderia hogar flores-y-regalos' },
  { code: 'weight', name: 'Peso', labels: ['250 g', '500 g', '1 kg'], on: 'mercado' },
];

export function tables() {
  const swatches: Record<string, string> = colours;
  const attributes = LISTS.map(({ code, name, labels, on }): Attribute => ({
    attribute_id: fixedId(code),
    code,
    name,
    kind: code === 'color' ? 'color' : 'choice',
    category_ids: on.split(' ').map(fixedId),
    values: labels.map((label) => ({
      attribute_value_id: fixedId(`${code}/${label}`),
      label,
      swatch: swatches[label] ?? null,
    })),
  }));
  return { attributes };
}

/** Links the seeded variants to the values in their names. */
export function seed(db: Db) {
  for (const { category_id, variants } of db.products.values()) {
    const values = listsOf(db, category_id).flatMap((list) => list.values);
    for (const variant of variants) {
      const ids = variant.name
        .split(' / ')
        .map((part) => values.find(({ label }) => label === part)?.attribute_value_id);
      if (ids.every((id) => id !== undefined)) variant.option_ids = ids;
    }
  }
}

export const handlers: Handlers = {
  listVendorCategoryAttributes({ db, user, path }) {
    const store = storeOf(db, user);
    return listsOf(db, found(db.categories.get(path.category_id)).id).map((list) => ({
      attribute_id: list.attribute_id,
      code: list.code,
      name: list.name,
      kind: list.kind,
      values: valuesFor(store, list).map(valueView),
    }));
  },

  /** If the list already has the value, returns that. */
  addVendorAttributeValue({ db, user, path, body }) {
    const store = storeOf(db, user);
    const list = found(listsOf(db, path.category_id).find(({ attribute_id }) => attribute_id === path.attribute_id));
    const label = body.label.trim();
    const known = valuesFor(store, list).find((value) => value.label.toLowerCase() === label.toLowerCase());
    if (known) return valueView(known);
    const value = { attribute_value_id: randomUUID(), label, swatch: body.swatch ?? null };
    list.values.push({ ...value, store_id: store.id });
    return value;
  },

  addVendorVariantCombinations({ db, user, path, body }) {
    const store = storeOf(db, user);
    const product = productOf(db, store, path.product_id);
    const offered = listsOf(db, product.category_id).map((list) => valuesFor(store, list));
    const wanted = body.combinations.map((one) => ({ ...one, ...combine(offered, one.value_ids) }));

    const all = [...product.variants, ...wanted];
    if (wanted.some((one) => all.some((other) => other !== one && isSameVariant(one, other))))
      throw new Refusal(409, 'Combination exists');
    checkVariants(db, store, wanted);

    for (const { stock = 0, ...fields } of wanted) {
      const variant = insertVariant(db, product, { ...fields, low_stock_threshold: body.low_stock_threshold });
      countStock(db, variant, stock, { by: user, note: body.stock_note });
    }
  },
};

const listsOf = (db: Db, categoryId: string) =>
  db.attributes.filter(({ category_ids }) => category_ids.includes(categoryId));

const valuesFor = (store: Store, { values }: Attribute) =>
  values.filter(({ store_id }) => !store_id || store_id === store.id);

const valueView = ({ attribute_value_id, label, swatch }: Value) => ({ attribute_value_id, label, swatch });

/** At most one value from each list, in the order of the lists. */
function combine(offered: Value[][], ids: string[]) {
  const values = offered.flatMap((list) => list.find((value) => ids.includes(value.attribute_value_id)) ?? []);
  if (values.length !== ids.length) throw refusal(422, 'not_offered', 'combinations');
  return {
    name: values.map(({ label }) => label).join(' • '),
    swatch: values.find(({ swatch }) => swatch)?.swatch,
    option_ids: values.map(({ attribute_value_id }) => attribute_value_id),
  };
}

type Made = { name: string; option_ids: string[] };

const isSameVariant = (one: Made, other: Made) =>
  one.name === other.name || one.option_ids.join() === other.option_ids.join();
