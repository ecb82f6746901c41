/*
 * Draws a `Screen` holding only an empty state: `title` arrives as a text key and is translated
 * here, while the other place props go on to `Screen` as they came.
 */
import Construction from 'lucide-react-native/icons/construction';

import { useTranslation } from '@/core/translation';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import type { TextKey } from '@/texts/es';
import { EmptyState } from '@/ui/lists/EmptyState';

/** Holds the place of a page that isn't built yet. */
export function Upcoming({ title, ...place }: ScreenPlace & { title: TextKey }) {
  const { t } = useTranslation();
  return (
    <Screen {...place} title={t(title)} measure="form">
      <EmptyState icon={Construction} title={t('system:upcoming')} />
    </Screen>
  );
}
