import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronUp from 'lucide-react-native/icons/chevron-up';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { useReadProductStars } from '@/api/reviews/reviews';
import { formatNumber, formatPercent, formatRating } from '@/core/format/numbers';
import { useTranslation } from '@/core/format/translation';
import { Pressable } from '@/design/buttons/Pressable';
import { Caption } from '@/design/Caption';
import { Loading } from '@/design/feedback/Loading';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { FOCUS_RING } from '@/design/tokens/paints';
import { glyph, spacing } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';
import { StarRating } from '@/features/productTags/parts/StarRating';
import { Divider } from '@/ui/blocks/Divider';
import { ProgressBar } from '@/ui/blocks/ProgressBar';
import { TextLink } from '@/ui/blocks/TextLink';
import { Sheet } from '@/ui/dialogs/Sheet';
import { RetryAlert } from '@/ui/lists/RetryAlert';

type PillProps = { expanded: boolean; onPress: () => void; children: ReactNode };

/** The button around a rating that opens the `StarSpreadSheet`. */
export function StarSpread({ expanded, onPress, children }: PillProps) {
  const { t } = useTranslation();
  const { primary } = useAppColors();
  const Chevron = expanded ? ChevronUp : ChevronDown;
  return (
    <Pressable
      role="button"
      aria-label={t('product:starsOpen')}
      aria-expanded={expanded}
      hitSlop={spacing.xs}
      onPress={onPress}
      className={`min-h-badge-sm max-w-full flex-row items-center self-start rounded-md border bg-app-surface-variant px-0.5 py-0.5 ${expanded ? 'border-app-primary' : 'border-app-border'} ${FOCUS_RING}`}
    >
      {children}
      <View className="h-lg w-lg items-center justify-center rounded-full bg-app-primary-soft">
        <Chevron size={glyph.xs} color={primary} />
      </View>
    </Pressable>
  );
}

type PanelProps = { productId: string; onReviews?: () => void };

/** How many ratings a product has for each number of stars. */
export function StarSpreadSheet({
  productId,
  onReviews,
  ...sheet
}: PanelProps & { open: boolean; onClose: () => void }) {
  const { t } = useTranslation();
  const toReviews = () => {
    sheet.onClose();
    onReviews?.();
  };
  return (
    <Sheet {...sheet} title={t('product:starsTitle')}>
      <StarSpreadPanel productId={productId} onReviews={onReviews && toReviews} />
    </Sheet>
  );
}

function StarSpreadPanel({ productId, onReviews }: PanelProps) {
  const { t } = useTranslation();
  const { data, isLoadingError, refetch } = useReadProductStars(productId);

  if (isLoadingError) return <RetryAlert text={t('product:starsFailed')} onRetry={refetch} />;
  if (!data) return <Loading />;
  const average = data.average ?? 0;
  return (
    <VStack className="gap-lg">
      <VStack className="gap-xs">
        <HStack className="items-center gap-sm">
          <StarRating value={average} size={glyph.md} />
          <Text size="title">{t('product:starsOutOf', { rating: formatRating(average) })}</Text>
        </HStack>
        <Caption>{t('product:starsTotal', { count: data.total, total: formatNumber(data.total) })}</Caption>
      </VStack>
      <VStack className="gap-md">
        {data.shares.map(({ stars, percent }) => (
          <HStack key={stars} className="items-center gap-sm">
            <Text size="label" className="w-column-xs">
              {t('stars', { count: stars })}
            </Text>
            <View className="flex-1">
              <ProgressBar label={t('stars', { count: stars })} value={percent} tone="warning" size="md" />
            </View>
            <Text size="label" className="min-w-control-field text-right text-app-text-muted tabular-nums">
              {formatPercent(percent, 0)}
            </Text>
          </HStack>
        ))}
      </VStack>
      {onReviews && (
        <>
          <Divider />
          <TextLink arrow size="caption" label={t('product:starsSeeReviews')} onPress={onReviews} />
        </>
      )}
    </VStack>
  );
}
