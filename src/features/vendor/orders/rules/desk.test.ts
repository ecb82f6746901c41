import type { StageCounts } from '@/api/types/stageCounts';
import type { SuborderRow } from '@/api/types/suborderRow';
import type { SuborderStatus } from '@/api/types/suborderStatus';
import { translate } from '@/core/format/translation';
import { latestRows, nextStep, pickupMoves, suborderGroups, vendorLanes } from '@/features/vendor/orders/rules/desk';

const row = (suborder_id: string, status: SuborderStatus, more?: Partial<SuborderRow>) =>
  ({ suborder_id, order_number: Number(suborder_id), status, courier_on_the_way: false, ...more }) as SuborderRow;
const read = (pending: number, total: number) => ({
  data: { pending, ready: 0, total } as StageCounts,
  isError: false,
});

test.each([
  ['ready', false, true, 'photo'],
  ['pending', true, true, 'markReady'],
  ['ready', true, false, 'noCourier'],
  ['ready', true, true, 'courierComing'],
  ['picked_up', false, false, 'onTheWay'],
] as const)('%s, photographed: %s, awaited: %s asks for %s', (status, package_photographed, courier_on_the_way, step) =>
  expect(nextStep(row('1', status, { package_photographed, courier_on_the_way }))).toBe(step),
);

test.each([
  [read(2, 2), read(5, 9), 'immediate'],
  [read(0, 7), read(1, 1), 'scheduled'],
  [read(0, 0), read(0, 4), 'scheduled'],
  [{ isError: true }, read(3, 3), 'scheduled'],
  [{ isError: false }, read(3, 3), undefined],
])('with %j and %j the desk opens on %s', (immediate, scheduled, lane) =>
  expect(vendorLanes(translate, { immediate, scheduled }).opening).toBe(lane),
);

test('delivered orders without an invoice stand apart from the others of their day', () => {
  const sold = { placed_at: new Date().toISOString(), net_vendor: '9.00' };
  const rows = [row('1', 'delivered', { ...sold, invoice_number: '001-002-000000001' }), row('2', 'delivered', sold)];
  const groups = suborderGroups(translate, rows).map(({ label, rows: [first] }) => `${first!.order_number} ${label}`);
  expect(groups).toEqual(['2 Sin factura • Hoy', '1 Hoy']);
});

test("only a courier's last step with a known order is announced", () => {
  const awaited = { courier_on_the_way: true };
  const before = [row('1', 'ready'), row('2', 'ready'), row('3', 'ready', awaited)];
  const after = [row('4', 'picked_up'), row('3', 'ready'), row('2', 'picked_up', awaited), row('1', 'ready', awaited)];
  expect(pickupMoves(before, after)).toEqual([
    { order_number: 2, move: 'collected' },
    { order_number: 1, move: 'comingForIt' },
  ]);
});

test('an order that is in no list for a moment, or in two, is announced as picked up once', () => {
  let known = [row('1', 'ready')];
  const told = [[], [row('1', 'ready'), row('1', 'picked_up')], [row('1', 'picked_up')]].map((read) => {
    const current = latestRows(read);
    const moves = pickupMoves(known, current);
    known = latestRows([...known, ...current]);
    return moves.length;
  });
  expect(told).toEqual([0, 1, 0]);
});
