import { act, waitFor } from '@testing-library/react-native';

import { useAssistantSearch } from '@/api/useAssistantSearch';

import { renderModel } from '../../test/renderModel';

test('a question brings products, other than the one it was asked about', async () => {
  const app = await renderModel(useAssistantSearch);
  for (const text of [' a ', 'a'.repeat(201)]) act(() => app.model.submit(text));
  expect(app.model).toMatchObject({ question: '', pending: false });

  act(() => app.model.submit(' mochila '));
  expect(app.model).toMatchObject({ question: ' mochila ', products: [] });
  await waitFor(() => expect(app.model).toMatchObject({ understood: true, pending: false }));
  const [first] = app.model.products;

  app.db.switches.set('askAssistant', { lose: 'request', times: 1 });
  act(() => app.model.submit('mochila', first!.id));
  await waitFor(() => expect(app.model).toMatchObject({ failed: true, products: [], understood: undefined }));
  act(() => app.model.submit('mochila', first!.id));
  await waitFor(() => expect(app.model).toMatchObject({ failed: false, understood: true }));
  expect(app.model.products).not.toContainEqual(first);
});
