import { useTranslation } from '@/core/format/translation';
import { HeaderShortcuts } from '@/shell/frame/HeaderShortcuts';
import { Screen, type ScreenProps } from '@/shell/frame/Screen';

/** The frame of the product page, also while the product loads. */
export function ProductFrame<Row>(screen: ScreenProps<Row>) {
  const { t } = useTranslation();
  return (
    <Screen
      headerRight={<HeaderShortcuts />}
      measure="reading"
      barsFirst
      {...screen}
      title={screen.title ?? t('product:title')}
    />
  );
}
