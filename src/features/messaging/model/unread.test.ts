import { waitFor } from '@testing-library/react-native';

import { useUnreadMessages } from '@/features/messaging/model/useUnreadMessages';
import { useWaitingSupport } from '@/features/messaging/model/useWaitingSupport';

import { unreadOf } from '../../../../backend/messaging/inbox';
import { supportThreadOf, write } from '../../../../backend/messaging/threads';
import { people, type Person } from '../../../../backend/people';
import { renderModel } from '../../../../test/renderModel';

afterEach(() => {
  jest.restoreAllMocks();
});

const countsOf = (as?: Person) =>
  renderModel(() => ({ unread: useUnreadMessages(), waiting: useWaitingSupport() }), { as });

test('an answer from support raises the customer’s unread count at once', async () => {
  const app = await countsOf('customer');
  const unread = unreadOf(app.db, people.customer).messages;
  await waitFor(() => expect(app.model).toEqual({ unread, waiting: 0 }));

  write(app.db, supportThreadOf(app.db, people.customer), 'answerer', 'Tu pedido ya salió.');
  await waitFor(() => expect(app.model.unread).toBe(unread + 1));
  expect(app.requests()).not.toContain('GET /api/admin/support/unread');
});

test('the support desk counts its unread messages, and a guest sends no request', async () => {
  const desk = await countsOf('support');
  await waitFor(() => expect(desk.model).toEqual({ unread: 0, waiting: 1 }));
  jest.restoreAllMocks();

  const guest = await countsOf();
  expect(guest.model).toEqual({ unread: 0, waiting: 0 });
  expect(guest.requests()).toEqual([]);
});
