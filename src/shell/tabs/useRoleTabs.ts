import { router } from 'expo-router';

import { useTranslation } from '@/core/format/translation';
import { useGetRoute } from '@/core/router';
import { useSession } from '@/core/session/SessionProvider';
import type { IconType } from '@/design/feedback/ToneIcon';
import { useCart } from '@/features/cart/model/CartProvider';
import { useUnreadMessages } from '@/features/messaging/model/useUnreadMessages';
import { type AccountKind, accountKind } from '@/shell/navigation/accountKind';
import { adminHref, courierHref, customerHref, PROFILE_PATH, vendorHref } from '@/shell/navigation/paths';
import { useNavigationGuard } from '@/shell/navigation/useNavigationGuard';
import { useReach } from '@/shell/navigation/useReach';
import { adminTabs } from '@/shell/tabs/adminSections';
import { courierTabs } from '@/shell/tabs/courierSections';
import { customerTabs } from '@/shell/tabs/customerSections';
import { COURIER_ICONS, CUSTOMER_ICONS, PANEL_ICONS, VENDOR_ICONS } from '@/shell/tabs/icons';
import type { Section } from '@/shell/tabs/sections';
import type { TabItem, TabSet } from '@/shell/tabs/tabs';
import { useReturnsToReview } from '@/shell/tabs/useReturnsToReview';
import { vendorTabs } from '@/shell/tabs/vendorSections';

const HREFS = { customer: customerHref, vendor: vendorHref, panel: adminHref, courier: courierHref };

/** The tabs of one kind of account, by default of the signed-in user. Guests have the customer's. */
export function useRoleTabs(asked?: AccountKind): TabSet {
  const { t } = useTranslation();
  const { user, can } = useSession();
  const kind = asked ?? (user ? accountKind(user) : 'customer');
  const runsStore = kind === 'vendor' && !!user?.runs_a_store;
  const cart = useCart().count;
  const messages = useUnreadMessages();
  const returns = useReturnsToReview(runsStore);
  const getRoute = useGetRoute();
  const once = useNavigationGuard();
  const reach = useReach();

  const select = (section: string) => {
    const href = HREFS[kind](section);
    if (href === getRoute().path) return;
    // The profile isn't part of the courier's tabs, so it opens over them.
    once(() => (kind === 'courier' && href === PROFILE_PATH ? router.push(href) : reach(href)));
  };

  switch (kind) {
    case 'customer':
      return { tabs: withIcons(customerTabs(t, { cart }), CUSTOMER_ICONS), select };
    case 'vendor':
      return { tabs: runsStore ? withIcons(vendorTabs(t, { messages, returns }), VENDOR_ICONS) : undefined, select };
    case 'panel':
      return { tabs: withIcons(adminTabs(t, can), PANEL_ICONS), select };
    case 'courier':
      return { tabs: withIcons(courierTabs(t), COURIER_ICONS), select };
  }
}

const withIcons = <Key extends string>(
  sections: (Section<Key> & Pick<TabItem, 'holds'>)[],
  icons: Record<Key, IconType>,
): TabItem[] => sections.map((section) => ({ ...section, icon: icons[section.key] }));
