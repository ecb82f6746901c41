import CalendarClock from 'lucide-react-native/icons/calendar-clock';
import PiggyBank from 'lucide-react-native/icons/piggy-bank';
import Tag from 'lucide-react-native/icons/tag';
import Truck from 'lucide-react-native/icons/truck';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { offerEnds } from '@/core/format/dates';
import { formatMoney, savedAmount } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { Alert } from '@/design/feedback/Alert';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { useThemeMode } from '@/design/theme/useThemeMode';
import { BADGE_SQUARE, FIGURE_SQUARE } from '@/design/tokens/boxes';
import { BRAND_GRADIENT } from '@/design/tokens/brand';
import { glyph } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';
import { OfferCountdown } from '@/features/product/parts/OfferCountdown';
import { DealFlag } from '@/features/productTags/parts/DealFlag';
import { FewLeftBadge } from '@/features/productTags/parts/FewLeftBadge';
import { OfferPill } from '@/features/productTags/parts/OfferPill';
import { PriceTag } from '@/features/productTags/parts/PriceTag';
import { SalePrice } from '@/features/productTags/parts/SalePrice';
import { Card } from '@/ui/blocks/Card';
import { Gleam } from '@/ui/effects/Gleam';
import { Wash } from '@/ui/effects/Wash';

type Props = {
  price: string;
  compareAt: string | null;
  currency: string;
  offerEndsAt: string | null;
  /** Null unless the product is running low. */
  stockLeft: number | null;
  /** The text with the price and time of the delivery. */
  arrival: string;
};

/** The product's price. An offer also shows the saving and when it ends. */
export function ProductOffer({ price, compareAt, currency, offerEndsAt, stockLeft, arrival }: Props) {
  const { t } = useTranslation();
  const saving = savedAmount(price, compareAt);
  const fewLeft = stockLeft !== null && <FewLeftBadge count={stockLeft} />;
  return (
    <VStack className="gap-md">
      {saving === null ? (
        <PriceHero amount={price} currency={currency}>
          {fewLeft}
        </PriceHero>
      ) : (
        <Card tone="well" pad="md" className="gap-sm">
          <DealFlag />
          <SalePrice was size="display" amount={price} compareAt={compareAt} currency={currency} />
          <HStack className="flex-wrap gap-sm">
            <OfferPill icon={PiggyBank} label={t('product:youSave', { amount: formatMoney(saving, currency) })} />
            {offerEndsAt ? <OfferPill icon={CalendarClock} label={offerEnds(t, offerEndsAt)} /> : null}
          </HStack>
          {fewLeft}
          {offerEndsAt ? <OfferCountdown endsAt={offerEndsAt} /> : null}
        </Card>
      )}
      <Alert tone="success" fill="soft" icon={Truck} text={arrival} />
    </VStack>
  );
}

const BUBBLE = `absolute rounded-full bg-app-text-inverse/10 ${FIGURE_SQUARE.xxl}`;

function PriceHero({ amount, currency, children }: { amount: string; currency: string; children: ReactNode }) {
  const { t } = useTranslation();
  const { textInverse } = useAppColors();
  const [deep, light] = BRAND_GRADIENT[useThemeMode().mode];
  return (
    <Wash pair={{ deep, light }} className="flex-row items-center gap-md rounded-lg p-lg">
      <View className={`-top-xxl -right-xxl ${BUBBLE}`} />
      <View className={`-bottom-xxl -left-xxl ${BUBBLE}`} />
      <Gleam />
      <VStack className="min-w-0 flex-1 gap-xs">
        <Text size="label" className="text-app-text-inverse">
          {t('product:priceLabel')}
        </Text>
        <PriceTag size="display" amount={amount} currency={currency} className="text-app-text-inverse" />
        {children}
      </VStack>
      <View className={`items-center justify-center rounded-full bg-app-text-inverse/15 ${BADGE_SQUARE.xl}`}>
        <Tag size={glyph.xxl} color={textInverse} />
      </View>
    </Wash>
  );
}
