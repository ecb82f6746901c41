import { useReadInvoicingIssuer, writeInvoicingIssuer } from '@/api/invoicing-issuer/invoicing-issuer';
import { writeInvoicingIssuerBody } from '@/api/invoicing-issuer/invoicing-issuer.zod';
import type { IssuerFields } from '@/api/types/issuerFields';
import { useTranslation } from '@/core/format/translation';
import { apiStatus } from '@/core/server/failure';
import { useSession } from '@/core/session/SessionProvider';
import { invoicingQueries } from '@/features/invoicing/rules/documentList';
import { invoicingFailures } from '@/features/invoicing/rules/failures';
import { issuerFacts } from '@/features/invoicing/rules/issuer';
import { ADMIN_ACTIONS } from '@/shell/tabs/adminSections';
import { useEditor } from '@/ui/model/useEditor';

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

/** The company that issues the vouchers. A new shop has none until staff enter it. */
export function useIssuer() {
  const { t } = useTranslation();
  const { can } = useSession();
  const { data: issuer, error, isError, refetch } = useReadInvoicingIssuer();
  const missing = apiStatus(error) === 404;
  const known = !!issuer || missing;

  const form = useEditor({
    schema: writeInvoicingIssuerBody,
    draftOf: issuerDraft,
    update: (_, __, fields) => writeInvoicingIssuer(fields),
    invalidates: invoicingQueries,
    failure: invoicingFailures(t, 'issuer'),
    toast: t('invoicing:issuer.saved'),
  });

  return {
    facts: { data: known ? issuerFacts(t, issuer) : undefined, isError: isError && !missing, refetch },
    edits: known && can(ADMIN_ACTIONS.setUpInvoicing),
    form,
    edit: () => form.edit(issuer ?? BLANK),
  };
}

/** Only the fields that the form has. */
const issuerDraft = (issuer: IssuerFields | null) =>
  Object.fromEntries(
    Object.entries({ ...BLANK, ...issuer }).filter(([name]) => name in BLANK),
  ) as unknown as IssuerFields;
