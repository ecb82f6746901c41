import Zap from 'lucide-react-native/icons/zap';

import { useTranslation } from '@/core/format/translation';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { classes } from '@/design/theme/classes';
import { useAppColors } from '@/design/theme/useAppColors';
import { DEAL } from '@/design/tokens/paints';
import { glyph } from '@/design/tokens/scales';
import { ON_SOLID } from '@/design/tokens/tones';

export function DealFlag({ className }: { className?: string }) {
  const { t } = useTranslation();
  const { onSolid } = useAppColors();
  return (
    <HStack className={classes('min-h-badge-xs items-center gap-xs self-start rounded-sm px-xs', DEAL.fill, className)}>
      <Zap size={glyph.xs} color={onSolid} fill={onSolid} />
      <Text size="tab" className={`uppercase ${ON_SOLID}`}>
        {t('home:dealFlag')}
      </Text>
    </HStack>
  );
}
