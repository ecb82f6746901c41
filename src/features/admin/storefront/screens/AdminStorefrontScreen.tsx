import { useState } from 'react';
import { useWindowDimensions } from 'react-native';

import { useTranslation } from '@/core/format/translation';
import { useSession } from '@/core/session/SessionProvider';
import { BannerPanel } from '@/features/admin/storefront/parts/BannerPanel';
import { CollectionPanel } from '@/features/admin/storefront/parts/CollectionPanel';
import { CouponPanel } from '@/features/admin/storefront/parts/CouponPanel';
import { FeaturedPanel } from '@/features/admin/storefront/parts/FeaturedPanel';
import { SettingPanel } from '@/features/admin/storefront/parts/SettingPanel';
import { type StorefrontSection, storefrontSections } from '@/features/admin/storefront/rules/storefront';
import { Screen } from '@/shell/frame/Screen';
import { ADMIN_ACTIONS } from '@/shell/tabs/adminSections';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { SegmentedControl } from '@/ui/choices/SegmentedControl';

const PANELS = {
  banners: BannerPanel,
  featured: FeaturedPanel,
  collections: CollectionPanel,
  coupons: CouponPanel,
  settings: SettingPanel,
};

/** A segment's minimum width for all of them to fit on one line. */
const SEGMENT = 76;

/** The home page's content, coupons and the shop's settings. */
export function AdminStorefrontScreen(place: ScreenPlace) {
  const { t } = useTranslation();
  const { can } = useSession();
  const [section, setSection] = useState<StorefrontSection>('banners');
  const segments = storefrontSections(t, can(ADMIN_ACTIONS.tuneSettings));
  const { width, fontScale } = useWindowDimensions();
  const folded = width < segments.length * SEGMENT * fontScale;
  const Panel = PANELS[section];

  return (
    <Screen
      {...place}
      title={t('admin:storefront.title')}
      measure="reading"
      topOn={section}
      subHeader={<SegmentedControl segments={segments} active={section} onSelect={setSection} wrap={folded} />}
    >
      {segments.some(({ key }) => key === section) && <Panel />}
    </Screen>
  );
}
