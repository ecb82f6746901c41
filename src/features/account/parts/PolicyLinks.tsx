import { useTranslation } from '@/core/format/translation';
import { PRIVACY_PATH, TERMS_PATH } from '@/core/session/requiredPages';
import { HStack } from '@/design/HStack';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { TextLink } from '@/ui/blocks/TextLink';

/** Links to the terms and the privacy policy. */
export function PolicyLinks({ className = '' }: { className?: string }) {
  const { t } = useTranslation();
  const { push } = useGuardedRouter();
  return (
    <HStack className={`flex-wrap gap-x-lg gap-y-sm ${className}`}>
      <TextLink size="caption" label={t('legal:seeTerms')} onPress={() => push(TERMS_PATH)} />
      <TextLink size="caption" label={t('legal:seePrivacy')} onPress={() => push(PRIVACY_PATH)} />
    </HStack>
  );
}
