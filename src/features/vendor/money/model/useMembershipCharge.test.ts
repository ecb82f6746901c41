import { act, waitFor } from '@testing-library/react-native';

import { useReadVendorMembership } from '@/api/vendor-membership/vendor-membership';
import { useMembershipCharge } from '@/features/vendor/money/model/useMembershipCharge';

import { renderModel } from '../../../../../test/renderModel';

test('a store pays only the price that it was shown', async () => {
  const close = jest.fn();
  const app = await renderModel(
    () => {
      const { data } = useReadVendorMembership();
      return { data, ...useMembershipCharge(data!, close) };
    },
    { as: 'vendor', prepare: ({ switches }) => void switches.set('sockets', { lose: 'request' }) },
  );
  await waitFor(() => expect(app.model.data).toBeDefined());
  const charges = () => app.model.data!.charges.length;
  const before = charges();
  app.db.plan.price = 3900;

  act(() => app.model.pay());
  await waitFor(() => expect(close).toHaveBeenCalled());
  await waitFor(() => expect(app.model.data!.plan.price).toBe('39.00'));
  expect(charges()).toBe(before);
  act(() => app.model.pay());
  await waitFor(() => expect(charges()).toBe(before + 1));
});
