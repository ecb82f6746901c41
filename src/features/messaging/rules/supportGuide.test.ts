import type { PublicConfig } from '@/api/types/publicConfig';
import { translate as t } from '@/core/format/translation';
import { purchaseProtections, supportDetails, supportValues } from '@/features/messaging/rules/supportGuide';

const config = { return_window_hours: 48, return_photos: 5 } as PublicConfig;

test('the guide names the shop, its hours and its photos, and leaves no gap', () => {
  const details = supportDetails(t, supportValues(config));
  const texts = Object.values(details).flatMap(({ title, intro, steps }) => [
    title,
    intro,
    ...steps.flatMap((step) => [step.title, step.body]),
  ]);
  expect(texts.join('\n')).not.toMatch(/\{\{|guide\./);
  expect(details.regret.intro).toContain('48 h');
  expect(details.defect.steps[0]!.body).toContain('5 fotos');
});

test.each([
  [config, false, ['regret', 'defect', 'pin', 'onePayment']],
  [config, true, ['regret', 'defect', 'pin']],
  [undefined, false, ['defect', 'pin', 'onePayment']], // nobody is promised 0 hours
])('purchase protections with the configuration %j, in a single shop: %j', (known, singleStore, kinds) => {
  const rows = purchaseProtections(t, supportValues(known), singleStore);
  expect(rows.map(({ kind }) => kind)).toEqual(kinds);
});
