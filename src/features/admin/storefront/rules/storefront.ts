import type { Translate } from '@/core/format/translation';
import { queriesUnder } from '@/core/server/queriesUnder';

export const HOME_BLOCKS_TITLE = 'home_blocks_title';

/** The storefront as staff edit it, and the shop's pages that show it. */
export const storefrontQueries = queriesUnder(
  '/api/admin/storefront',
  '/api/admin/settings',
  '/api/home',
  '/api/config',
);

const SECTIONS = ['banners', 'featured', 'collections', 'coupons', 'settings'] as const;

export type StorefrontSection = (typeof SECTIONS)[number];

export const storefrontSections = (t: Translate, withSettings: boolean) =>
  SECTIONS.filter((key) => withSettings || key !== 'settings').map((key) => ({
    key,
    label: t(`admin:storefront.${key}`),
  }));

export const onlyActive = <Row extends { active: boolean }>(rows: Row[]) => rows.filter(({ active }) => active);

export const notPicked = <Row extends { id: string }>(rows: Row[], picked: string[]) =>
  rows.filter(({ id }) => !picked.includes(id));

/** The list with one entry moved; null if the target is outside of it. */
export function reordered<Entry>(list: Entry[], from: number, to: number) {
  if (to < 0 || to >= list.length) return null;
  const order = [...list];
  order.splice(to, 0, ...order.splice(from, 1));
  return order;
}
