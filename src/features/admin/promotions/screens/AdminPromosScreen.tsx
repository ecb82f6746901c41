import { useState } from 'react';

import { useTranslation } from '@/core/format/translation';
import { ChallengeSection } from '@/features/admin/promotions/parts/ChallengeSection';
import { PerkSection } from '@/features/admin/promotions/parts/PerkSection';
import { ReferralSection } from '@/features/admin/promotions/parts/ReferralSection';
import { WheelSection } from '@/features/admin/promotions/parts/WheelSection';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { SegmentedControl } from '@/ui/choices/SegmentedControl';

const TABS = [
  { key: 'referrals', hint: 'admin:promos.caption', Body: ReferralSection },
  { key: 'challenges', hint: 'admin:promos.challenges.hint', Body: ChallengeSection },
  { key: 'perks', hint: 'admin:promos.perks.hint', Body: PerkSection },
  { key: 'wheel', hint: 'admin:promos.wheel.hint', Body: WheelSection },
] as const;

/** The four kinds of promotion, one in each tab. */
export function AdminPromosScreen(place: ScreenPlace) {
  const { t } = useTranslation();
  const [active, setActive] = useState<(typeof TABS)[number]['key']>('referrals');
  const { hint, Body } = TABS.find(({ key }) => key === active)!;
  const segments = TABS.map(({ key }) => ({ key, label: t(`admin:promos.tabs.${key}`) }));

  return (
    <Screen
      {...place}
      title={t('admin:promos.title')}
      subtitle={t(hint)}
      measure="reading"
      topOn={active}
      subHeader={<SegmentedControl segments={segments} active={active} onSelect={setActive} />}
    >
      <Body />
    </Screen>
  );
}
