import { renderHook, waitFor } from '@testing-library/react-native';

import { useSession } from '@/core/session/SessionProvider';

import { startRuntime, type Start } from './startRuntime';

/** Runs a view model in the app's runtime with a new backend, and waits until the session is known. */
export async function renderModel<Model>(useModel: () => Model, start?: Start) {
  const { wrapper, db, cache, requests } = await startRuntime(start);
  const { result } = renderHook(() => ({ model: useModel(), session: useSession() }), { wrapper });
  await waitFor(() => expect(result.current.session.status).not.toBe('loading'));

  return {
    db,
    cache,
    requests,
    get model() {
      return result.current.model;
    },
    get session() {
      return result.current.session;
    },
  };
}
