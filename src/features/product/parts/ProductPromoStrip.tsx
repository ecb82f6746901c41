import Banknote from 'lucide-react-native/icons/banknote';
import Gift from 'lucide-react-native/icons/gift';
import Undo2 from 'lucide-react-native/icons/undo-2';

import { useReadConfig } from '@/api/config/config';
import { useFirstShippingPerk } from '@/api/useFirstShippingPerk';
import { useTranslation } from '@/core/format/translation';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { accentFor } from '@/design/tokens/paints';
import { glyph } from '@/design/tokens/scales';
import { ON_SOLID } from '@/design/tokens/tones';
import { productPromises } from '@/features/product/rules/productFacts';

const ICONS = { perk: Gift, cash: Banknote, returns: Undo2 };

export function ProductPromoStrip({ onOffer }: { onOffer: boolean }) {
  const { t } = useTranslation();
  const { onSolid } = useAppColors();
  const { data: config } = useReadConfig();
  const perk = useFirstShippingPerk();
  if (!config) return null;
  return (
    <HStack className={`flex-wrap gap-x-lg gap-y-xs rounded-md px-md py-sm ${accentFor(onOffer).fill}`}>
      {productPromises(t, config, perk?.title).map(({ kind, text }) => {
        const Icon = ICONS[kind];
        return (
          <HStack key={kind} className="max-w-full items-center gap-sm">
            <Icon size={glyph.md} color={onSolid} />
            <Text size="captionStrong" className={`shrink ${ON_SOLID}`}>
              {text}
            </Text>
          </HStack>
        );
      })}
    </HStack>
  );
}
