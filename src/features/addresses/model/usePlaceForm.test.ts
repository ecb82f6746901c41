import { act } from '@testing-library/react-native';
import { useState } from 'react';

import { translate } from '@/core/format/translation';
import { usePlaceForm } from '@/features/addresses/model/usePlaceForm';
import { suggestedLabel } from '@/features/addresses/rules/labels';
import type { PlaceDraft } from '@/features/addresses/rules/place';

import { renderModel } from '../../../../test/renderModel';

const HOME = { line: 'Olmedo y Colón', reference: 'Portón', latitude: -3.004, longitude: -78.154 };

function useForm(editing: PlaceDraft | null = null) {
  const [isOpen, setOpen] = useState(true);
  const [saved, save] = useState<PlaceDraft>();
  return { ...usePlaceForm({ editing, isOpen, onSaved: async (place) => save(place) }), setOpen, saved };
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
  const app = await renderModel(() => useForm(), { as: 'customer' });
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

test.each<[string, string | null, { lose?: 'answer' }, string | undefined]>([
  ['is saved with its own street', null, {}, 'Tarqui y Sucre'],
  ['is saved with what was typed since', 'Mi calle', {}, 'Mi calle'],
  ['isn’t saved if no street was found', null, { lose: 'answer' }, undefined],
])('a pin that was moved on a slow network %s', async (_, typed, fate, line) => {
  const app = await renderModel(() => useForm(HOME), { as: 'customer' });
  let answer = () => {};
  const wait = new Promise<void>((resolve) => (answer = resolve));
  app.db.switches.set('streetAt', { wait, ...fate });
  act(() => void app.model.place(SUCRE));
  if (typed) act(() => app.model.setLine(typed));
  await act(async () => {
    const saving = app.model.save();
    answer();
    await saving;
  });
  expect(app.model.saved?.line).toBe(line);
  expect(app.model.unnamed).toBe(line === undefined);
});

test('a pin is saved as precisely as a database keeps it', async () => {
  const app = await renderModel(() => useForm(), { as: 'customer' });
  await act(() => app.model.place({ latitude: -3.00400000123, longitude: -78.1540004 }));
  await act(() => app.model.save());
  expect(app.model.saved).toMatchObject(OLMEDO);
});

test('the label of a new address skips those that are taken', () => {
  expect(suggestedLabel([null, 'Dirección 3'], translate)).toBe('Dirección 4');
});
