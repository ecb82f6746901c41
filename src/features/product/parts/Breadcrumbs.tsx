import ChevronRight from 'lucide-react-native/icons/chevron-right';
import House from 'lucide-react-native/icons/house';
import { Fragment } from 'react';

import { useTranslation } from '@/core/format/translation';
import { Pressable } from '@/design/buttons/Pressable';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { DEAL } from '@/design/tokens/paints';
import { glyph, spacing } from '@/design/tokens/scales';

type Props = {
  /** The pages above this one, beginning with the home. */
  trail: { name: string; onPress: () => void }[];
  here: string;
  onOffer: boolean;
};

export function Breadcrumbs({ trail, here, onOffer }: Props) {
  const { t } = useTranslation();
  const color = useAppColors()[onOffer ? DEAL.color : 'textMuted'];
  return (
    <HStack
      role="navigation"
      aria-label={t('nav:trail')}
      className="max-w-full flex-wrap items-center gap-xs self-start rounded-lg border border-app-border bg-app-surface px-md py-sm"
    >
      {trail.map(({ name, onPress }, index) => (
        <Fragment key={index}>
          <Pressable
            role="link"
            hitSlop={spacing.sm}
            onPress={onPress}
            className="max-w-full shrink flex-row items-center gap-xs"
          >
            {index === 0 && <House size={glyph.xs} color={color} />}
            <Text size="caption" numberOfLines={1} className={`shrink ${onOffer ? DEAL.ink : 'text-app-text-muted'}`}>
              {name}
            </Text>
          </Pressable>
          <ChevronRight size={glyph.xs} color={color} />
        </Fragment>
      ))}
      <Text
        size="label"
        numberOfLines={1}
        className={`max-w-full shrink ${onOffer ? DEAL.ink : 'text-app-primary-ink'}`}
      >
        {here}
      </Text>
    </HStack>
  );
}
