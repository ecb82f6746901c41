import { useTranslation } from '@/core/format/translation';
import type { IssuerDesk } from '@/features/admin/invoices/model/useIssuer';
import { regimeOptions } from '@/features/invoicing/rules/issuer';
import { FormModal } from '@/ui/dialogs/FormModal';
import { SwitchEntry, TextEntry } from '@/ui/fields/Entries';
import { FormField } from '@/ui/fields/FormField';
import { SelectField } from '@/ui/fields/SelectField';

export function IssuerForm({ form: { modal, fields } }: Pick<IssuerDesk, 'form'>) {
  const { t } = useTranslation();
  return (
    <FormModal {...modal} title={t('invoicing:issuer.title')}>
      <TextEntry {...fields} name="legal_name" label={t('invoicing:issuer.legalName')} />
      <TextEntry {...fields} name="trade_name" label={t('invoicing:issuer.tradeName')} />
      <TextEntry {...fields} kind="digits" name="ruc" label={t('invoicing:issuer.ruc')} />
      <TextEntry {...fields} name="head_office_address" label={t('invoicing:issuer.headOfficeAddress')} />
      <FormField
        {...fields}
        name="regime"
        label={t('invoicing:issuer.regime')}
        render={({ value, onChange }) => <SelectField value={value} options={regimeOptions(t)} onChange={onChange} />}
      />
      <SwitchEntry {...fields} name="keeps_accounts" label={t('invoicing:issuer.keepsAccounts')} />
      <TextEntry {...fields} name="special_taxpayer" label={t('invoicing:issuer.specialTaxpayer')} />
      <TextEntry {...fields} kind="digits" name="withholding_agent" label={t('invoicing:issuer.withholdingAgent')} />
      <TextEntry
        {...fields}
        kind="digits"
        name="system_provider_ruc"
        label={t('invoicing:issuer.systemProviderRuc')}
        hint={t('invoicing:issuer.systemProviderRucHint')}
      />
    </FormModal>
  );
}
