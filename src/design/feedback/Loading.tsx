import { View } from 'react-native';

import { useTranslation } from '@/core/format/translation';
import { BrandLoader } from '@/design/brand/BrandLoader';
import { Caption } from '@/design/Caption';

type Props = {
  size?: 'page' | 'inline';
  /** Fills the remaining space. */
  fill?: boolean;
  label?: string;
};

export function Loading({ size = 'page', fill = false, label }: Props) {
  const { t } = useTranslation();
  const text = label ?? t('loading');
  const layout = size === 'page' ? 'flex-col gap-md py-xxl' : 'flex-row gap-sm py-md';
  return (
    <View
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={text}
      className={`items-center justify-center ${layout} ${fill ? 'flex-1 bg-app-background' : ''}`}
    >
      <BrandLoader size={size === 'page' ? 'lg' : 'md'} />
      <Caption>{text}</Caption>
    </View>
  );
}
