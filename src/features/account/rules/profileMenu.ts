import type { Role } from '@/api/types/role';
import type { Translate } from '@/core/format/translation';
import { buys, keptInAPanel } from '@/core/session/roles';
import { BRAND_VALUES } from '@/design/tokens/brand';
import type { TextKey } from '@/texts/es';

export type ProfileEntryKey =
  | 'orders'
  | 'favorites'
  | 'addresses'
  | 'rewards'
  | 'sessions'
  | 'password'
  | 'panel'
  | 'support'
  | 'about'
  | 'privacy'
  | 'terms';

const TEXTS: Record<ProfileEntryKey, { title: TextKey; caption?: TextKey }> = {
  orders: { title: 'auth:profile.orders', caption: 'auth:profile.ordersCaption' },
  favorites: { title: 'nav:favorites', caption: 'auth:profile.favoritesCaption' },
  addresses: { title: 'addresses:title', caption: 'addresses:profileCaption' },
  rewards: { title: 'auth:profile.rewards', caption: 'auth:profile.rewardsCaption' },
  sessions: { title: 'auth:profile.sessions', caption: 'auth:profile.sessionsCaption' },
  password: { title: 'auth:profile.password' },
  panel: { title: 'auth:profile.panel' },
  support: { title: 'support:askForHelp', caption: 'support:askForHelpHint' },
  about: { title: 'about:title' },
  privacy: { title: 'legal:seePrivacy' },
  terms: { title: 'legal:seeTerms' },
};

const SHOPPING = ['orders', 'favorites', 'addresses', 'rewards'] as const;
const READING = ['about', 'privacy', 'terms'] as const;

/** The profile's menu. Guests have no role. */
export function profileBlocks(t: Translate, role: Role | undefined) {
  const blocks = [
    { key: 'shopping', label: t('auth:profile.shopping'), keys: buys(role) ? SHOPPING : [] },
    { key: 'account', label: t('auth:profile.account'), keys: role ? accountKeys(role) : [] },
    { key: 'help', label: t('auth:profile.help'), keys: role ? (['support', ...READING] as const) : READING },
  ];
  return blocks
    .filter(({ keys }) => keys.length > 0)
    .map(({ keys, ...block }) => ({
      ...block,
      rows: keys.map((key) => {
        const { title, caption } = TEXTS[key];
        return { key, title: t(title, BRAND_VALUES), caption: caption && t(caption) };
      }),
    }));
}

/** Customers have no password, and users who are always in a panel need no link to it. */
function accountKeys(role: Role): ProfileEntryKey[] {
  if (buys(role)) return ['sessions'];
  return keptInAPanel(role) ? ['sessions', 'password'] : ['sessions', 'password', 'panel'];
}
