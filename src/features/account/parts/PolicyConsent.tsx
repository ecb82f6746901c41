import { PRIVACY_PATH, TERMS_PATH } from '@/core/session/owed';
import { useTranslation } from '@/core/translation';
import { HStack } from '@/design/HStack';
import { useGuardedRouter } from '@/shell/useGuardedRouter';
import { Card } from '@/ui/Card';
import { CheckRow } from '@/ui/CheckRow';
import { FieldError } from '@/ui/FieldError';
import { TextLink } from '@/ui/TextLink';

type Props = { value: boolean; onChange: (value: boolean) => void; error?: string | null };

/** By which a new account accepts the terms and the privacy policy. */
export function PolicyConsent({ value, onChange, error }: Props) {
  const { t } = useTranslation();
  return (
    <Card className="gap-md">
      <CheckRow label={t('legal:accept')} value={value} onChange={onChange} />
      <PolicyLinks className="pl-xxl" />
      {error && <FieldError text={error} />}
    </Card>
  );
}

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
