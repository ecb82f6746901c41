import { useTranslation } from '@/core/format/translation';
import { PolicyLinks } from '@/features/account/parts/PolicyLinks';
import { Card } from '@/ui/blocks/Card';
import { CheckRow } from '@/ui/choices/CheckRow';
import { FieldError } from '@/ui/fields/FieldError';

type Props = { value: boolean; onChange: (value: boolean) => void; error?: string | null };

/** The checkbox by which a new customer accepts the terms and the privacy policy. */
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
