// Measures how soon a column of the staff's sales board responds on a slow phone.
import { report } from './report';
import { onAPhone, startAt, timeOf } from './slowPhone';

void onAPhone('admin', async (page) => {
  await startAt(page, '/admin/sales');
  const tap = () => page.getByRole('button', { name: /^12.a\..m\.$/ }).click();
  report('A tapped column of the sales board', await timeOf(page, 'click', [tap]), 100, 'ms');
});
