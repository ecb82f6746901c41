import Star from 'lucide-react-native/icons/star';
import { View } from 'react-native';

import { useReadConfig } from '@/api/config/config';
import type { PanelReview } from '@/api/types/panelReview';
import { useTranslation } from '@/core/format/translation';
import { VStack } from '@/design/VStack';
import { useReviewDesk } from '@/features/admin/catalogue/model/useReviewDesk';
import { ModeratedReview } from '@/features/admin/catalogue/parts/ModeratedReview';
import { reviewSides } from '@/features/admin/catalogue/rules/reviewSides';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { Chip } from '@/ui/choices/Chip';
import { ChipRow } from '@/ui/choices/ChipRow';
import { ListBody } from '@/ui/lists/ListBody';
import { useToast } from '@/ui/model/ToastHost';

/** All customers' reviews, which staff can hide and show again. */
export function AdminReviewsScreen(place: ScreenPlace) {
  const { t } = useTranslation();
  const { notify } = useToast();
  const desk = useReviewDesk();
  const { side, filters, reviews } = desk;
  const zone = useReadConfig().data?.timezone;
  const sides = reviewSides(t);

  const flip = (review: PanelReview) =>
    desk.flip(review).catch(() => notify({ text: t('admin:reviews.flipFailed'), tone: 'danger' }));

  return (
    <Screen
      {...place}
      title={t('admin:reviews.title')}
      subtitle={t('admin:reviews.caption')}
      measure="reading"
      topOn={filters.params.page}
    >
      <VStack className="gap-lg">
        <View role="tablist">
          <ChipRow>
            {sides.map(({ key, label }) => (
              <Chip key={key} role="tab" label={label} selected={key === side} onPress={() => desk.pickSide(key)} />
            ))}
          </ChipRow>
        </View>
        <ListBody
          list={reviews}
          items={reviews.data?.items}
          keyOf={({ review_id }) => review_id}
          failed={t('admin:reviews.failed')}
          empty={{ icon: Star, title: sides.find(({ key }) => key === side)!.empty }}
          pages={reviews.data}
          setPage={filters.setPage}
        >
          {(shown) => (
            <VStack className="gap-md">
              {shown.map((review) => (
                <ModeratedReview key={review.review_id} review={review} zone={zone} onFlip={flip} />
              ))}
            </VStack>
          )}
        </ListBody>
      </VStack>
    </Screen>
  );
}
