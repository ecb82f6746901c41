import { formatNumber } from '@/core/format/numbers';
import { useTranslation } from '@/core/format/translation';
import { Caption } from '@/design/Caption';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { StatusBadge } from '@/ui/blocks/StatusBadge';
import type { ToneBadge } from '@/ui/model/badges';

type Props = { caption?: string; lines?: number; badge: ToneBadge; position?: number };

/** The lines under a row's title: a caption, whether the shop shows it, and its position. */
export function RowStanding({ caption, lines, badge, position }: Props) {
  const { t } = useTranslation();
  return (
    <VStack className="gap-xs">
      {!!caption && (
        <Text size="caption" numberOfLines={lines} className="text-app-text-muted">
          {caption}
        </Text>
      )}
      <HStack className="flex-wrap items-center gap-x-sm gap-y-xs">
        <StatusBadge {...badge} wrap />
        {position !== undefined && <Caption>{t('place', { position: formatNumber(position) })}</Caption>}
      </HStack>
    </VStack>
  );
}
