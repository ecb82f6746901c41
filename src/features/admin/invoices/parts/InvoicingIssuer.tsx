import Building from 'lucide-react-native/icons/building-2';
import Pencil from 'lucide-react-native/icons/pencil';

import { useTranslation } from '@/core/translation';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Loading } from '@/design/feedback/Loading';
import { type IssuerDesk, useIssuer } from '@/features/admin/invoices/model/useIssuer';
import { IssuerForm } from '@/features/admin/invoices/parts/IssuerForm';
import { issuerFacts } from '@/features/invoicing/rules/issuer';
import { Card } from '@/ui/blocks/Card';
import { Fact } from '@/ui/blocks/Fact';
import { Section } from '@/ui/blocks/Section';
import { RetryState } from '@/ui/lists/RetryState';

export function InvoicingIssuer() {
  const { t } = useTranslation();
  const desk = useIssuer();
  const edit = () => desk.form.open('issuer');
  return (
    <>
      <Section
        icon={Building}
        title={t('invoicing:issuer.title')}
        caption={t('invoicing:issuer.hint')}
        action={
          desk.edits && <ActionButton size="sm" tone="secondary" icon={Pencil} label={t('edit')} onPress={edit} />
        }
      >
        <Facts {...desk} />
      </Section>
      <IssuerForm form={desk.form} />
    </>
  );
}

function Facts({ issuer, known, failed, reload }: IssuerDesk) {
  const { t } = useTranslation();
  if (failed) return <RetryState icon={Building} title={t('invoicing:issuer.failed')} onRetry={reload} />;
  if (!known) return <Loading />;
  return (
    <Card className="gap-md">
      {issuerFacts(t, issuer).map((fact) => (
        <Fact key={fact.label} {...fact} />
      ))}
    </Card>
  );
}
