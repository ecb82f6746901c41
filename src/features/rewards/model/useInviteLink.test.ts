import { waitFor } from '@testing-library/react-native';

import { useInviteLink } from '@/features/rewards/model/useInviteLink';

import { people } from '../../../../backend/people';
import { codeOf } from '../../../../backend/rewards/referrals';
import { renderModel } from '../../../../test/renderModel';

test.each([
  ['counts if only its answer was lost', 'answer', null, 'counted'],
  [
    'is refused if the customer has entered another one before',
    'request',
    codeOf(people.customerOwingPolicies),
    'taken',
  ],
] as const)('an invitation %s', async (_, lose, invite_code, outcome) => {
  const app = await renderModel(() => useInviteLink(codeOf(people.customer)), {
    as: 'customerWithoutPhone',
    prepare: ({ switches, newcomers, clock }) => {
      newcomers.set(people.customerWithoutPhone.id, { since: clock.text(), invite_code });
      switches.set('enterReferralCode', { lose, times: 1 });
    },
  });
  await waitFor(() => expect(app.model).toBe(outcome));
});
