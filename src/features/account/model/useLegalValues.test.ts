import { waitFor } from '@testing-library/react-native';

import { fillIn } from '@/core/format/translation';
import { useLegalValues } from '@/features/account/model/useLegalValues';
import { legalSections } from '@/texts/es/legalSections';

import { renderModel } from '../../../../test/renderModel';

test('every name and quotation in the legal documents can be filled in', async () => {
  const app = await renderModel(useLegalValues);
  await waitFor(() => expect(app.model).not.toBeNull());

  const texts = JSON.stringify(legalSections);
  const gaps = [...new Set(texts.match(/\{\{.*?\}\}|\$t\(.*?\)/g))];
  const filled = gaps.map((gap) => [gap, fillIn(gap, app.model!)]);
  expect(gaps).toContain('{{holder}}');
  // `fillIn` drops unknown values, and returns the key of a missing text.
  expect(filled.filter(([gap, text]) => !text || gap?.includes(text))).toEqual([]);
});
