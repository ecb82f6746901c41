import type { Role } from '@/api/types/role';
import { translate } from '@/core/format/translation';
import { profileBlocks } from '@/features/account/rules/profileMenu';

test.each<[Role | undefined, string[]]>([
  [undefined, ['about privacy terms']],
  ['customer', ['orders favorites addresses rewards', 'sessions', 'support about privacy terms']],
  ['vendor', ['sessions password', 'support about privacy terms']],
  ['cashier', ['sessions password panel', 'support about privacy terms']],
])('the profile leads a %s to %j', (role, menu) => {
  expect(profileBlocks(translate, role).map(({ rows }) => rows.map(({ key }) => key).join(' '))).toEqual(menu);
});
