import type { HomeBanner } from '@/api/types/homeBanner';
import { useOffers } from '@/api/useOffers';
import { useSingleStore } from '@/api/useSingleStore';
import { useTranslation } from '@/core/format/translation';
import { useAimed } from '@/design/buttons/useAimed';
import { useRotating } from '@/design/motion/useRotating';
import { motion } from '@/design/tokens/motion';
import { PromoBanner } from '@/features/home/parts/PromoBanner';

type Props = { banner: HomeBanner; onOpenProduct: (slug: string) => void; onOpenBanner: () => void };

/** Shows the current offers one after the other, or the storefront's own banner if there are none. */
export function SpotlightBanner({ banner, onOpenProduct, onOpenBanner }: Props) {
  const { t } = useTranslation();
  const singleStore = useSingleStore();
  const offer = useRotating(useOffers().items, motion.dwell.banner);
  const aimed = useAimed(offer);
  const open = () => {
    const meant = aimed();
    return meant ? onOpenProduct(meant.slug) : onOpenBanner();
  };

  if (!offer)
    return <PromoBanner title={banner.title} subtitle={banner.subtitle} imageUrl={banner.image_url} onPress={open} />;
  return (
    <PromoBanner
      title={offer.name}
      subtitle={singleStore ? t('home:spotlightShop') : t('home:spotlightStore', { store: offer.vendor.name })}
      imageUrl={offer.image_url ?? banner.image_url}
      spotlight={{ key: offer.id, price: offer.price_from, compareAt: offer.compare_at_from, currency: offer.currency }}
      onPress={open}
    />
  );
}
