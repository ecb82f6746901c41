import Crown from 'lucide-react-native/icons/crown';
import Handshake from 'lucide-react-native/icons/handshake';
import Store from 'lucide-react-native/icons/store';

import type { SalesReport } from '@/api/types/salesReport';
import { formatDeduction, formatMoney } from '@/core/format/money';
import { formatPercent } from '@/core/format/numbers';
import { useTranslation } from '@/core/format/translation';
import { Alert } from '@/design/feedback/Alert';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { SummaryCard } from '@/ui/summary/SummaryCard';
import { SummaryLine } from '@/ui/summary/SummaryLine';

type Props = { report: SalesReport };

/** The marketplace's three sources of income. */
export function IncomeCards({ report }: Props) {
  return (
    <VStack className="gap-lg">
      <OwnStore report={report} />
      <Affiliates report={report} />
      <Memberships report={report} />
    </VStack>
  );
}

function OwnStore({ report: { own, currency } }: Props) {
  const { t } = useTranslation();
  return (
    <SummaryCard icon={Store} title={t('admin:reports.own.title')}>
      <SummaryLine label={t('admin:reports.own.sales')} value={formatMoney(own.sales, currency)} />
      <SummaryLine label={t('admin:reports.own.cost')} value={formatDeduction(own.cost, currency)} tone="danger" />
      <Earned label={t('admin:reports.own.margin')} value={formatMoney(own.margin, currency)} />
      {own.margin_pct !== null && (
        <Small text={t('admin:reports.own.marginRate', { rate: formatPercent(own.margin_pct) })} />
      )}
      <Small text={t('admin:reports.own.suborders', { count: own.suborders })} />
      {own.uncosted_lines > 0 && (
        <VStack className="mt-md">
          <Alert tone="warning" fill="soft" text={t('admin:reports.own.uncosted', { count: own.uncosted_lines })} />
        </VStack>
      )}
    </SummaryCard>
  );
}

function Affiliates({ report: { affiliates, currency } }: Props) {
  const { t } = useTranslation();
  const { sales, net, commission, suborders } = affiliates;
  return (
    <SummaryCard icon={Handshake} title={t('admin:reports.affiliates.title')}>
      <SummaryLine label={t('admin:reports.affiliates.sales')} value={formatMoney(sales, currency)} />
      <SummaryLine label={t('admin:reports.affiliates.net')} value={formatDeduction(net, currency)} tone="danger" />
      <Earned label={t('admin:reports.affiliates.commission')} value={formatMoney(commission, currency)} />
      <Small text={t('admin:reports.affiliates.suborders', { count: suborders })} />
    </SummaryCard>
  );
}

function Memberships({ report: { memberships, currency } }: Props) {
  const { t } = useTranslation();
  return (
    <SummaryCard icon={Crown} title={t('admin:reports.memberships.title')}>
      <Earned label={t('admin:reports.memberships.fees')} value={formatMoney(memberships.amount, currency)} />
      <Small text={t('admin:reports.memberships.charges', { count: memberships.charges })} />
      <Small text={t('admin:reports.memberships.hint')} />
    </SummaryCard>
  );
}

const Earned = (line: { label: string; value: string }) => <SummaryLine {...line} total tone="success" />;

const Small = ({ text }: { text: string }) => (
  <Text size="caption" className="mt-xs text-app-text-muted">
    {text}
  </Text>
);
