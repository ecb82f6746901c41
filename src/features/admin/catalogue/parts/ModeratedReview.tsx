import Eye from 'lucide-react-native/icons/eye';
import EyeOff from 'lucide-react-native/icons/eye-off';

import type { PanelReview } from '@/api/types/panelReview';
import { formatDate } from '@/core/format/dates';
import { useTranslation } from '@/core/format/translation';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Caption } from '@/design/Caption';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { ReviewPhotos } from '@/features/product/parts/ReviewPhotos';
import { StarRating } from '@/features/productTags/parts/StarRating';
import { Card } from '@/ui/blocks/Card';
import { StatusBadge } from '@/ui/blocks/StatusBadge';

type Props = {
  review: PanelReview;
  zone?: string | null;
  /** The button stays busy until this resolves. */
  onFlip: (review: PanelReview) => Promise<unknown>;
};

export function ModeratedReview({ review, zone, onFlip }: Props) {
  const { t } = useTranslation();
  const { rating, created_at, customer_name, product_name, comment, photos, hidden_at } = review;
  return (
    <Card className="gap-sm">
      <HStack className="items-center justify-between gap-md">
        <StarRating value={rating} />
        <Caption>{formatDate(created_at, zone)}</Caption>
      </HStack>
      <Text size="label">
        {t('admin:reviews.by', { name: customer_name ?? t('closedAccount'), product: product_name })}
      </Text>
      {Boolean(comment) && <Text className={hidden_at ? 'text-app-text-muted' : ''}>{comment}</Text>}
      <ReviewPhotos photos={photos} />
      <HStack className={`items-center gap-md ${hidden_at ? 'justify-between' : 'justify-end'}`}>
        {hidden_at && (
          <StatusBadge
            wrap
            tone="warning"
            variant="soft"
            icon={EyeOff}
            label={t('admin:reviews.hiddenAt', { date: formatDate(hidden_at, zone) })}
          />
        )}
        <ActionButton
          size="sm"
          tone="secondary"
          icon={hidden_at ? Eye : EyeOff}
          label={t(hidden_at ? 'admin:reviews.show' : 'admin:reviews.hide')}
          onPress={() => onFlip(review)}
        />
      </HStack>
    </Card>
  );
}
