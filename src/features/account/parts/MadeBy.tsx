import { useTranslation } from '@/core/format/translation';
import { CompanyMark } from '@/design/brand/CompanyMark';
import { Caption } from '@/design/Caption';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { glyph } from '@/design/tokens/scales';

export function MadeBy() {
  const { t } = useTranslation();
  const company = t('about:company');
  return (
    <HStack
      accessible
      role="img"
      aria-label={t('about:madeByLine', { company })}
      className="items-center justify-center gap-xs"
    >
      <Caption>{t('about:madeBy')}</Caption>
      <CompanyMark size={glyph.sm} />
      <Text size="captionStrong">{company}</Text>
    </HStack>
  );
}
