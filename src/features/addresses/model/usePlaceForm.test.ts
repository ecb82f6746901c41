import { act } from '@testing-library/react-native';
import { useState } from 'react';

import { translate } from '@/core/translation';
import { usePlaceForm } from '@/features/addresses/model/usePlaceForm';
import { suggestedLabel } from '@/features/addresses/rules/labels';

import { renderModel } from '../../../../test/renderModel';

function useForm() {
  const [isOpen, setOpen] = useState(true);
  return { ...usePlaceForm({ editing: null, isOpen, onSaved: async () => null }), setOpen };
}
type App = { model: ReturnType<typeof useForm> };

const OLMEDO = { latitude: -3.004, longitude: -78.154 };
const SUCRE = { latitude: -3.016, longitude: -78.15 };

test.each<[string, (app: App) => Promise<unknown>, RegExp]>([
  ['replaces what was typed', async (app) => act(() => app.model.setLine('Mi calle')), /Olmedo/],
  ['gives way to a later pin', (app) => act(() => app.model.place(SUCRE)), /Sucre/],
  [
    'gives way to a chosen corner',
    async (app) => act(() => app.model.choose({ ...SUCRE, street: 'A', cross: 'B' })),
    /^A y B$/,
  ],
  [
    'stays out of the next opening',
    async (app) => [false, true].forEach((open) => act(() => app.model.setOpen(open))),
    /^$/,
  ],
])('a street that is named late %s', async (_, meanwhile, line) => {
  const app = await renderModel(useForm, { as: 'customer' });
  let answer = () => {};
  app.db.switches.set('streetAt', { wait: new Promise<void>((resolve) => (answer = resolve)), times: 1 });
  let named: Promise<void>;
  act(() => void (named = app.model.place(OLMEDO)));

  await meanwhile(app);
  answer();
  await act(() => named);
  expect(app.model.line).toMatch(line);
  expect(app.model.naming).toBe(false);
});

test('the label of a new address skips those that are taken', () => {
  expect(suggestedLabel([null, 'Dirección 3'], translate)).toBe('Dirección 4');
});
