import type { ComponentProps } from 'react';

import { formatNumber, formatRating } from '@/core/format/numbers';
import { useTranslation } from '@/core/format/translation';
import { Caption } from '@/design/Caption';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { glyph } from '@/design/tokens/scales';
import { StarRating } from '@/features/productTags/parts/StarRating';

type Props = Pick<ComponentProps<typeof StarRating>, 'size' | 'wave'> & { rating: number; reviews?: number };

/** Stars, average rating and number of reviews. */
export function RatingLine({ rating, reviews = 0, size = glyph.xs, wave }: Props) {
  const { t } = useTranslation();
  return (
    <HStack className="shrink flex-wrap items-center gap-x-xs">
      <StarRating value={rating} size={size} wave={wave} />
      <Text size="captionStrong" className="tabular-nums">
        {formatRating(rating)}
        {reviews > 0 && <Caption>{` ${t('product:ratingCount', { total: formatNumber(reviews) })}`}</Caption>}
      </Text>
    </HStack>
  );
}
