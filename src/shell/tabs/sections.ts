import type { Translate } from '@/core/translation';

/** A place of an area's tabs or header; `countLabel` tells the count to screen readers. */
export type Section<Key = string> = { key: Key; label: string; count?: number; countLabel?: string };

type Counts = Partial<Record<'cart' | 'favorites' | 'messages', number>>;

const CUSTOMER_TABS = ['home', 'categories', 'cart', 'orders', 'profile'] as const;
const CUSTOMER_SHORTCUTS = ['favorites', 'messages'] as const;
const COUNT_LABELS = {
  cart: 'nav:cartCount',
  favorites: 'favorites:kept',
  messages: 'nav:messagesCount',
} as const;

const COURIER_TABS = [
  { key: 'route', label: 'courier:title' },
  { key: 'available', label: 'courier:pool.tab' },
  { key: 'delivered', label: 'courier:delivered.tab' },
  { key: 'profile', label: 'nav:profile' },
] as const;

export const customerTabs = (t: Translate, counts: Counts) => customerSections(t, CUSTOMER_TABS, counts);

/** What the customer's app bar leads to. */
export const customerShortcuts = (t: Translate, counts: Counts) => customerSections(t, CUSTOMER_SHORTCUTS, counts);

export const courierSections = (t: Translate) => COURIER_TABS.map(({ key, label }) => ({ key, label: t(label) }));

export const spokenSection = ({ label, countLabel }: Section) => (countLabel ? `${label}, ${countLabel}` : label);

const customerSections = <Key extends (typeof CUSTOMER_TABS | typeof CUSTOMER_SHORTCUTS)[number]>(
  t: Translate,
  keys: readonly Key[],
  counts: Counts,
) =>
  keys.map((key): Section<Key> => {
    const section = { key, label: t(`nav:${key}`) };
    if (!isCounted(key)) return section;
    return { ...section, count: counts[key], countLabel: t(COUNT_LABELS[key], { count: counts[key] ?? 0 }) };
  });

const isCounted = (key: string): key is keyof typeof COUNT_LABELS => key in COUNT_LABELS;
