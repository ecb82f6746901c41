import { View } from 'react-native';

import type { IconType } from '@/design/feedback/ToneIcon';
import { HStack } from '@/design/HStack';
import { Hop } from '@/design/motion/Hop';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { CONTROL_SQUARE } from '@/design/tokens/boxes';
import { accentFor } from '@/design/tokens/paints';
import { CONTROL_GLYPH, glyph } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';
import { StatusBadge } from '@/ui/blocks/StatusBadge';
import { TextLink } from '@/ui/blocks/TextLink';

type Props = {
  title: string;
  caption?: string;
  icon: IconType;
  badge?: string;
  tone?: 'primary' | 'deal';
  actionLabel?: string;
  onAction?: () => void;
  /** Its icon is filled, and hops. */
  bouncing?: boolean;
};

/** The heading above a rail or a grid of products. */
export function BannerHead({ title, caption, icon: Icon, badge, tone = 'primary', bouncing, ...action }: Props) {
  const { onSolid } = useAppColors();
  const { soft, ring, fill } = accentFor(tone === 'deal');
  const disc = (
    <View className={`items-center justify-center rounded-full shadow-md ${CONTROL_SQUARE.field} ${fill}`}>
      <Icon size={glyph[CONTROL_GLYPH.field]} color={onSolid} fill={bouncing ? onSolid : 'none'} />
    </View>
  );
  return (
    <HStack className={`items-center gap-md rounded-xl border p-md shadow-sm ${soft} ${ring}`}>
      {bouncing ? <Hop>{disc}</Hop> : disc}
      <VStack className="min-w-0 flex-1 gap-xs">
        <HStack className="flex-wrap items-center gap-x-sm gap-y-xs">
          <Text size="title" role="heading" numberOfLines={1} className="shrink">
            {title}
          </Text>
          {badge ? (
            <View>
              <StatusBadge variant="inverse" tone={tone} label={badge} />
            </View>
          ) : null}
        </HStack>
        {caption ? (
          <Text size="label" numberOfLines={2} className="text-app-text-muted">
            {caption}
          </Text>
        ) : null}
        {action.actionLabel && action.onAction ? (
          <View className="self-start">
            <TextLink
              arrow
              tone={tone === 'deal' ? 'danger' : 'soft'}
              label={action.actionLabel}
              onPress={action.onAction}
            />
          </View>
        ) : null}
      </VStack>
    </HStack>
  );
}
