import Flame from 'lucide-react-native/icons/flame';
import LayoutGrid from 'lucide-react-native/icons/layout-grid';
import Zap from 'lucide-react-native/icons/zap';
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';

import { useListProducts, useReadHome } from '@/api/catalogue/catalogue';
import { useReadConfig } from '@/api/config/config';
import type { Category } from '@/api/types/category';
import type { HomeBanner } from '@/api/types/homeBanner';
import { useOffers } from '@/api/useOffers';
import { useTranslation } from '@/core/format/translation';
import { Press } from '@/design/buttons/Press';
import type { IconType } from '@/design/feedback/ToneIcon';
import { HStack } from '@/design/HStack';
import { Hop } from '@/design/motion/Hop';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { useWashes } from '@/design/theme/useWashes';
import { BADGE_SQUARE, FIGURE_SQUARE } from '@/design/tokens/boxes';
import { DEAL } from '@/design/tokens/paints';
import { glyph, spacing } from '@/design/tokens/scales';
import { ON_SOLID } from '@/design/tokens/tones';
import { typeScale } from '@/design/tokens/type';
import { VStack } from '@/design/VStack';
import { followBanner } from '@/features/catalogue/model/followBanner';
import { useNamesFit } from '@/features/catalogue/model/useNamesFit';
import { BEST_SELLERS, trendingShelves } from '@/features/catalogue/rules/bestSellers';
import { OFFERS_SHELF } from '@/features/catalogue/rules/shelves';
import { FitText } from '@/ui/blocks/FitText';
import { Section } from '@/ui/blocks/Section';
import { StatusBadge } from '@/ui/blocks/StatusBadge';
import { Wash } from '@/ui/effects/Wash';
import { Picture } from '@/ui/pictures/Picture';

/** Below this width there are two tiles in a row instead of three. */
const NARROW = 240;
/** The width of the icon before the name of the offers' tile. */
const OFFERS_LEAD = glyph.sm + spacing.xs;

type Props = {
  categories: Category[];
  onPick: (shelf: string) => void;
  onOpenProduct: (slug: string) => void;
  onOpenPath: (path: string) => void;
};

/** The overview of the categories tab: the storefront's banner, and a round tile for each shelf. */
export function ForYouShelf({ categories, onPick, onOpenProduct, onOpenPath }: Props) {
  const { t } = useTranslation();
  const banner = useReadHome().data?.banner;
  const trending = trendingShelves(useListProducts(BEST_SELLERS).data?.items ?? []);
  const [width, setWidth] = useState(0);

  const narrow = width > 0 && width < NARROW;
  const pillWidth = width / (narrow ? 2 : 3) - 2 * spacing.xs;
  const names = [{ name: t('home:offers'), lead: OFFERS_LEAD }, ...categories];
  const small = !useNamesFit(names, pillWidth - 2 * spacing.sm, typeScale.captionStrong.size) && width > 0;

  return (
    <VStack className="gap-lg" onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      {banner && (
        <BannerCard
          banner={banner}
          narrow={narrow}
          onPress={() => followBanner(banner, { onShelf: onPick, onProduct: onOpenProduct, onPath: onOpenPath })}
        />
      )}
      <Section title={t('home:recommendations')}>
        <HStack className="flex-wrap gap-y-lg">
          <OffersTile narrow={narrow} small={small} onPress={() => onPick(OFFERS_SHELF)} />
          {categories.map((category, index) => (
            <CategoryTile
              key={category.id}
              category={category}
              index={index}
              trending={trending.has(category.slug)}
              narrow={narrow}
              small={small}
              onPress={() => onPick(category.slug)}
            />
          ))}
        </HStack>
      </Section>
    </VStack>
  );
}

function BannerCard({ banner, narrow, onPress }: { banner: HomeBanner; narrow: boolean; onPress: () => void }) {
  return (
    <Press
      lift
      role="link"
      aria-label={banner.title}
      onPress={onPress}
      className="flex-row items-center gap-md rounded-lg bg-app-primary p-md shadow-sm"
    >
      <VStack className="min-w-0 flex-1 gap-xs">
        <Text size={narrow ? 'label' : 'heading'} numberOfLines={2} className={ON_SOLID}>
          {banner.title}
        </Text>
        {banner.subtitle ? (
          <Text size="caption" numberOfLines={2} className={ON_SOLID}>
            {banner.subtitle}
          </Text>
        ) : null}
      </VStack>
      {banner.image_url && !narrow ? (
        <View className={`overflow-hidden rounded-md bg-app-surface ${FIGURE_SQUARE.lg}`}>
          <Picture uri={banner.image_url} />
        </View>
      ) : null}
    </Press>
  );
}

type TileProps = { narrow: boolean; small: boolean; onPress: () => void };

const CIRCLE = 'aspect-square w-full items-center justify-center overflow-hidden rounded-full shadow-sm';

function OffersTile({ small, ...tile }: TileProps) {
  const { t } = useTranslation();
  const { onSolid } = useAppColors();
  const picture = useReadConfig().data?.offers_image_url;
  const { total } = useOffers();
  return (
    <Tile {...tile} name={t('home:offers')}>
      <View className={`${CIRCLE} ${DEAL.fill}`}>
        {picture ? <Picture uri={picture} fit="contain" /> : <Zap size={glyph.hero} color={onSolid} fill={onSolid} />}
      </View>
      {total > 0 && (
        <View className="absolute top-0 right-0">
          <Hop>
            <StatusBadge label={t('home:offersCount', { count: total })} tone="deal" variant="inverse" />
          </Hop>
        </View>
      )}
      <NamePill name={t('home:offers')} icon={Zap} small={small} />
    </Tile>
  );
}

function CategoryTile({
  category,
  index,
  trending,
  small,
  ...tile
}: TileProps & { category: Category; index: number; trending: boolean }) {
  const { t } = useTranslation();
  const { textInverse, danger } = useAppColors();
  const wash = useWashes()(index);
  return (
    <Tile {...tile} name={category.name}>
      <Wash pair={wash} className={CIRCLE}>
        <View className="h-full w-full items-center justify-center p-xs">
          {category.image_url ? (
            <Picture uri={category.image_url} fit="contain" />
          ) : (
            <LayoutGrid size={glyph.hero} color={textInverse} />
          )}
        </View>
      </Wash>
      {trending && (
        <View
          role="img"
          aria-label={t('home:trending')}
          className={`absolute top-0 right-0 items-center justify-center rounded-full bg-app-surface shadow-md ${BADGE_SQUARE.md}`}
        >
          <Hop>
            <Flame size={glyph.md} color={danger} fill={danger} />
          </Hop>
        </View>
      )}
      <NamePill name={category.name} wash={wash.deep} small={small} />
    </Tile>
  );
}

function Tile({ name, narrow, onPress, children }: Omit<TileProps, 'small'> & { name: string; children: ReactNode }) {
  return (
    <Press
      lift
      role="button"
      aria-label={name}
      onPress={onPress}
      className={`items-center gap-sm px-xs ${narrow ? 'w-1/2' : 'w-[33.3%]'}`}
    >
      {children}
    </Press>
  );
}

/** The tile's name on a coloured background, which is that of offers by default. */
function NamePill({ name, wash, icon: Icon, small }: { name: string; wash?: string; icon?: IconType; small: boolean }) {
  const { onSolid, danger } = useAppColors();
  const Line = small && !name.includes(' ') ? FitText : Text;
  return (
    <HStack
      className={`max-w-full items-center gap-xs rounded-md py-xs ${small ? 'px-xs' : 'px-sm'}`}
      style={{ backgroundColor: wash ?? danger }}
    >
      {Icon && <Icon size={glyph.sm} color={onSolid} fill={onSolid} />}
      <View className="shrink">
        <Line
          size={small ? 'tab' : 'captionStrong'}
          numberOfLines={2}
          className={`text-center ${wash ? 'text-app-text-inverse' : ON_SOLID}`}
        >
          {name}
        </Line>
      </View>
    </HStack>
  );
}
