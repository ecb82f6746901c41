import { useReadInvoicingIssuer, writeInvoicingIssuer } from '@/api/invoicing-issuer/invoicing-issuer';
import { writeInvoicingIssuerBody } from '@/api/invoicing-issuer/invoicing-issuer.zod';
import type { IssuerFields } from '@/api/types/issuerFields';
import { apiStatus } from '@/core/failure';
import { useSession } from '@/core/session/SessionProvider';
import { useTranslation } from '@/core/translation';
import { useSetupForm } from '@/features/admin/invoices/model/useSetupForm';
import { useInvoicingChange } from '@/features/invoicing/model/useInvoicingChange';
import { issuerFacts } from '@/features/invoicing/rules/issuer';
import { ADMIN_ACTIONS } from '@/shell/tabs/adminSections';

const BLANK: IssuerFields = {
  legal_name: '',
  trade_name: null,
  ruc: '',
  head_office_address: '',
  regime: 'general',
  keeps_accounts: false,
  special_taxpayer: null,
  withholding_agent: null,
  system_provider_ruc: null,
};

export type IssuerDesk = ReturnType<typeof useIssuer>;

/** The company that issues the vouchers, which a new shop has yet to enter. */
export function useIssuer() {
  const { t } = useTranslation();
  const { can } = useSession();
  const { reread, tell } = useInvoicingChange();
  const { data: issuer, error, isError, refetch } = useReadInvoicingIssuer();
  const missing = apiStatus(error) === 404;
  const known = !!issuer || missing;

  const form = useSetupForm({
    action: 'issuer',
    schema: writeInvoicingIssuerBody,
    blank: BLANK,
    draftOf: () => issuer,
    verb: 'save',
    save: (_: 'issuer', body) => writeInvoicingIssuer(body),
    onSaved: async () => {
      await reread();
      tell(t('invoicing:issuer.saved'));
    },
  });

  return {
    facts: { data: known ? issuerFacts(t, issuer) : undefined, isError: isError && !missing, refetch },
    edits: known && can(ADMIN_ACTIONS.setUpInvoicing),
    form,
  };
}
