import type { ComponentProps } from 'react';

import { useTranslation } from '@/core/format/translation';
import { BRAND_VALUES } from '@/design/tokens/brand';
import { About } from '@/features/account/parts/About';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';

type Props = ScreenPlace & Pick<ComponentProps<typeof About>, 'onApply' | 'onLegal'>;

export function AboutScreen({ onApply, onLegal, ...place }: Props) {
  const { t } = useTranslation();
  return (
    <Screen {...place} title={t('about:title', BRAND_VALUES)} measure="reading" dock={false}>
      <About onApply={onApply} onLegal={onLegal} />
    </Screen>
  );
}
