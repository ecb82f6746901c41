import type { DocumentKind } from '@/api/types/documentKind';
import { EmissionChannel } from '@/api/types/emissionChannel';
import type { EmissionPoint } from '@/api/types/emissionPoint';
import type { Issuer } from '@/api/types/issuer';
import { TaxRegime } from '@/api/types/taxRegime';
import type { Translate } from '@/core/format/translation';
import { DOCUMENT_KINDS } from '@/features/invoicing/rules/documentList';

const FIRST_NUMBER = 1;
const NEXT = { invoice: 'invoicing:places.nextInvoice', credit_note: 'invoicing:places.nextCreditNote' } as const;

export const issuerFacts = (t: Translate, issuer: Issuer | undefined) =>
  (
    [
      ['legalName', issuer?.legal_name],
      ['tradeName', issuer?.trade_name],
      ['ruc', issuer?.ruc],
      ['headOfficeAddress', issuer?.head_office_address],
      ['regime', issuer && t(`invoicing:issuer.regimes.${issuer.regime}`)],
      ['keepsAccounts', issuer && t(issuer.keeps_accounts ? 'yes' : 'no')],
      ['specialTaxpayer', issuer?.special_taxpayer],
      ['withholdingAgent', issuer?.withholding_agent],
      ['systemProviderRuc', issuer?.system_provider_ruc],
    ] as const
  ).map(([name, value]) => ({ label: t(`invoicing:issuer.${name}`), value: value || t('noValue') }));

export const regimeOptions = (t: Translate) =>
  Object.values(TaxRegime).map((value) => ({ value, label: t(`invoicing:issuer.regimes.${value}`) }));

export const channelOptions = (t: Translate) =>
  Object.values(EmissionChannel).map((key) => ({ key, label: t(`invoicing:places.channels.${key}`) }));

export const kindOptions = (t: Translate) => DOCUMENT_KINDS.map((key) => ({ key, label: t(`invoicing:kind.${key}`) }));

type Series = Pick<EmissionPoint, 'sequences'>;

export const seriesCaptions = (t: Translate, point: Series) =>
  DOCUMENT_KINDS.flatMap((kind) =>
    seriesOf(point, kind).map(({ next_number }) => t(NEXT[kind], { number: next_number })),
  );

export const seriesNext = (point: Series, kind: DocumentKind) => seriesOf(point, kind)[0]?.next_number ?? FIRST_NUMBER;

const seriesOf = ({ sequences }: Series, kind: DocumentKind) => sequences.filter((one) => one.kind === kind);

export const establishmentTitle = (t: Translate, { code }: { code: string }) =>
  t('invoicing:places.establishment', { code });

export const pointTitle = (t: Translate, { code }: { code: string }) => t('invoicing:places.point', { code });
