import Building from 'lucide-react-native/icons/building-2';
import Pencil from 'lucide-react-native/icons/pencil';

import { useTranslation } from '@/core/format/translation';
import { ActionButton } from '@/design/buttons/ActionButton';
import { useIssuer } from '@/features/admin/invoices/model/useIssuer';
import { IssuerForm } from '@/features/admin/invoices/parts/IssuerForm';
import { Card } from '@/ui/blocks/Card';
import { Fact } from '@/ui/blocks/Fact';
import { Section } from '@/ui/blocks/Section';
import { RecordBody } from '@/ui/lists/RecordBody';

export function InvoicingIssuer() {
  const { t } = useTranslation();
  const desk = useIssuer();
  return (
    <>
      <Section
        icon={Building}
        title={t('invoicing:issuer.title')}
        caption={t('invoicing:issuer.hint')}
        action={
          desk.edits && <ActionButton size="sm" tone="secondary" icon={Pencil} label={t('edit')} onPress={desk.edit} />
        }
      >
        <RecordBody read={desk.facts} icon={Building} failed={t('invoicing:issuer.failed')}>
          {(facts) => (
            <Card className="gap-md">
              {facts.map((fact) => (
                <Fact key={fact.label} {...fact} />
              ))}
            </Card>
          )}
        </RecordBody>
      </Section>
      <IssuerForm form={desk.form} />
    </>
  );
}
