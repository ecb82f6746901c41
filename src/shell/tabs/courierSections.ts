import type { Translate } from '@/core/format/translation';

const COURIER_TABS = [
  { key: 'route', label: 'courier:title' },
  { key: 'available', label: 'courier:pool.tab' },
  { key: 'delivered', label: 'courier:delivered.tab' },
  { key: 'profile', label: 'nav:profile' },
] as const;

export const courierTabs = (t: Translate) => COURIER_TABS.map(({ key, label }) => ({ key, label: t(label) }));
