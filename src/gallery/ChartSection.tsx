import { formatMoney } from '@/core/format/money';
import { VStack } from '@/design/VStack';
import { ChartLegend, ColumnChart, SWATCH } from '@/features/admin/boards/parts/ColumnChart';
import { chartTop } from '@/features/admin/boards/rules/salesToday';

const OWN = { label: 'Tienda propia', swatch: `${SWATCH.bar} bg-app-primary` };
const OTHERS = { label: 'Proveedores', swatch: `${SWATCH.bar} bg-app-warning` };
const INCOME = { label: 'Ganancia', swatch: `${SWATCH.line} bg-app-success` };

/** The tenth is a day of losses. */
const DAYS = Array.from({ length: 31 }, (_, at) => {
  const [own, others] = [20 + ((at * 37) % 60), 40 + ((at * 53) % 140)];
  const income = at === 9 ? -15 : (own + others) / 4;
  return {
    key: String(at),
    label: `${at + 1} mar`,
    stack: [
      { value: own, fill: 'bg-app-primary' },
      { value: others, fill: 'bg-app-warning' },
    ],
    line: income,
    readings: [
      { ...OWN, value: formatMoney(own, 'USD') },
      { ...OTHERS, value: formatMoney(others, 'USD') },
      { ...INCOME, value: formatMoney(income, 'USD') },
    ],
  };
});

export function ChartSection() {
  const top = chartTop(DAYS.map(({ stack }) => stack[0]!.value + stack[1]!.value));
  return (
    <VStack className="gap-md">
      <ChartLegend entries={[OWN, OTHERS, INCOME]} />
      <ColumnChart columns={DAYS} top={top} lineFill="bg-app-success" />
    </VStack>
  );
}
