import type { VendorAttribute } from '@/api/types/vendorAttribute';
import type { VendorAttributeValue } from '@/api/types/vendorAttributeValue';
import { joined } from '@/core/format/wording';

/** The most new variants that one request may create. */
export const MAX_COMBINATIONS = 60;

/** The ticked values of each attribute. */
export type AttributePicks = Readonly<Record<string, readonly string[]>>;

export type VariantCombination = { key: string; valueIds: string[]; name: string };

export type HeldVariant = { name: string; option_ids: readonly string[] };

type Attributes = readonly Pick<VendorAttribute, 'attribute_id' | 'values'>[];
type Lists = VendorAttributeValue[][];

export function toggled(picks: AttributePicks, attributeId: string, valueId: string): AttributePicks {
  const ticked = picks[attributeId] ?? [];
  const next = ticked.includes(valueId) ? ticked.filter((id) => id !== valueId) : [...ticked, valueId];
  return { ...picks, [attributeId]: next };
}

/** In the category's order: the first attribute changes slowest. Builds `most` at the most. */
export const combinationsOf = (attributes: Attributes, picks: AttributePicks, most = Infinity) =>
  crossed(tickedLists(attributes, picks), most);

export const alreadyHeld = ({ name, valueIds }: VariantCombination, held: readonly HeldVariant[]) =>
  held.some(
    (variant) =>
      variant.name === name ||
      (variant.option_ids.length === valueIds.length && valueIds.every((id) => variant.option_ids.includes(id))),
  );

/** How many combinations are new. Counts them without building them: six lists of ten make a million. */
export function freshCount(attributes: Attributes, picks: AttributePicks, held: readonly HeldVariant[]) {
  const lists = tickedLists(attributes, picks);
  const taken = held.flatMap((variant) => {
    const belongs = ({ attribute_value_id, label }: VendorAttributeValue) =>
      variant.option_ids.includes(attribute_value_id) || variant.name.includes(label);
    return crossed(lists.map((values) => values.filter(belongs))).filter((one) => alreadyHeld(one, [variant]));
  });
  return countOf(lists) - new Set(taken.map(({ key }) => key)).size;
}

const tickedLists = (attributes: Attributes, picks: AttributePicks): Lists =>
  attributes
    .map(({ attribute_id, values }) =>
      values.filter((value) => picks[attribute_id]?.includes(value.attribute_value_id)),
    )
    .filter((values) => values.length > 0);

const countOf = (lists: Lists) => (lists.length ? lists.reduce((count, values) => count * values.length, 1) : 0);

function crossed(lists: Lists, most = Infinity): VariantCombination[] {
  if (!lists.length) return [];
  const tuples = lists.reduce<Lists>(
    (begun, values) => begun.flatMap((tuple) => values.map((value) => [...tuple, value])).slice(0, most),
    [[]],
  );
  return tuples.map((tuple) => {
    const valueIds = tuple.map((value) => value.attribute_value_id);
    return { key: valueIds.join('+'), valueIds, name: joined(...tuple.map(({ label }) => label)) };
  });
}
