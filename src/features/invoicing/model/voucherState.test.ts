import type { SriMessage } from '@/api/types/sriMessage';
import type { Voucher } from '@/api/types/voucher';
import { translate as t } from '@/core/format/translation';
import { voucherState } from '@/features/invoicing/model/voucherState';

const WARNING: SriMessage = { identifier: '60', text: 'Pruebas', detail: '', kind: 'ADVERTENCIA' };
const ERROR: SriMessage = { identifier: '45', text: 'Secuencial', detail: 'registrado', kind: 'ERROR' };
const OWN: SriMessage = { identifier: 'unreachable', text: '', detail: '', kind: 'ERROR' };

test.each<[Partial<Voucher>, 'panel' | 'counter', string | null, string | null]>([
  [{ voided: true, messages: [OWN] }, 'panel', t('invoicing:hint.voided'), null],
  [{ status: 'authorized', messages: [WARNING] }, 'counter', null, null],
  [{ messages: [ERROR] }, 'panel', t('invoicing:hint.rejected.panel'), null],
  [
    { messages: [WARNING, ERROR] },
    'counter',
    t('invoicing:hint.rejected.counter'),
    'El SRI respondió 45: Secuencial • registrado',
  ],
  [
    { status: 'received', messages: [WARNING] },
    'counter',
    t('invoicing:hint.received'),
    'El SRI respondió 60: Pruebas',
  ],
  [
    { status: 'pending', messages: [ERROR, OWN] },
    'panel',
    t('invoicing:hint.pending'),
    t('invoicing:problem.unreachable'),
  ],
])('%j at the %s', (voucher, audience, hint, problem) => {
  const state = voucherState(t, { status: 'rejected', voided: false, messages: [], ...voucher }, audience);
  expect(state).toMatchObject({ hint, problem });
});
