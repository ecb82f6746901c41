import { useTranslation } from '@/core/format/translation';
import { HeaderShortcuts } from '@/shell/frame/HeaderShortcuts';
import { Screen, type ScreenProps } from '@/shell/frame/Screen';

/** The frame of a product's page, also before there is a product to show. */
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
