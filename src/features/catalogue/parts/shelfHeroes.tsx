import BadgeCheck from 'lucide-react-native/icons/badge-check';
import LayoutGrid from 'lucide-react-native/icons/layout-grid';
import Wallet from 'lucide-react-native/icons/wallet';
import Zap from 'lucide-react-native/icons/zap';

import { useTranslation } from '@/core/format/translation';
import { HStack } from '@/design/HStack';
import { Hop } from '@/design/motion/Hop';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { useThemeMode } from '@/design/theme/useThemeMode';
import { glyph, iconStroke } from '@/design/tokens/scales';
import { HeroBand, HeroMark } from '@/features/catalogue/parts/HeroBand';

const PERKS = {
  today: { icon: Zap, label: 'product:immediate' },
  real: { icon: BadgeCheck, label: 'home:dealsPerkReal' },
  once: { icon: Wallet, label: 'home:dealsPerkOnePay' },
} as const;

type CategoryProps = { name: string; imageUrl: string | null; index: number; count: number };

export function CategoryHero({ name, imageUrl, index, count }: CategoryProps) {
  const { t } = useTranslation();
  return (
    <HeroBand
      gleam
      title={name}
      subtitle={t('home:categoryHero', { count })}
      index={index}
      mark={<HeroMark icon={LayoutGrid} picture={imageUrl} />}
      foot={<HeroPerks perks={['today', 'once']} />}
    />
  );
}

export function DealsHero({ count }: { count: number }) {
  const { t } = useTranslation();
  const { danger, dangerSoft, warning } = useAppColors();
  const dark = useThemeMode().mode === 'dark';
  return (
    <HeroBand
      title={t('home:dealsTitle')}
      subtitle={t('home:dealsSubtitle', { count })}
      wash={{ deep: danger, light: dark ? dangerSoft : warning }}
      mark={<HeroMark deal icon={PERKS.today.icon} />}
      foot={<HeroPerks perks={['today', 'real', 'once']} />}
    />
  );
}

function HeroPerks({ perks }: { perks: (keyof typeof PERKS)[] }) {
  const { t } = useTranslation();
  const { success } = useAppColors();
  return (
    <HStack className="flex-wrap gap-x-lg gap-y-xs px-lg py-md">
      {perks.map((perk) => {
        const { icon: Icon, label } = PERKS[perk];
        return (
          <Hop key={perk}>
            <HStack className="items-center gap-xs">
              <Icon size={glyph.md} color={success} strokeWidth={iconStroke.bold} />
              <Text size="captionStrong" className="text-app-success">
                {t(label)}
              </Text>
            </HStack>
          </Hop>
        );
      })}
    </HStack>
  );
}
