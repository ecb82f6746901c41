import type { Translate } from '@/core/format/translation';
import type { Section } from '@/shell/tabs/sections';

type Counts = Partial<Record<'cart' | 'favorites' | 'messages', number>>;

const CUSTOMER_TABS = ['home', 'categories', 'cart', 'orders', 'profile'] as const;
const CUSTOMER_SHORTCUTS = ['favorites', 'messages'] as const;
const COUNT_LABELS = {
  cart: 'nav:cartCount',
  favorites: 'favorites:kept',
  messages: 'nav:messagesCount',
} as const;

export const customerTabs = (t: Translate, counts: Counts) => customerSections(t, CUSTOMER_TABS, counts);

/** The buttons in the customer's app bar. */
export const customerShortcuts = (t: Translate, counts: Counts) => customerSections(t, CUSTOMER_SHORTCUTS, counts);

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
