import { useEffect, useId } from 'react';

import { useListCourierRoutes } from '@/api/courier/courier';
import { useSession } from '@/core/session/SessionProvider';
import { createStore, useStore } from '@/core/storage/createStore';
import { useAwake } from '@/design/live/useAwake';
import { followServices } from '@/features/courier/model/locationUpdates';
import {
  askForLocation,
  emitting,
  needsNotice,
  resumeEmitting,
  startEmitting,
  stopEmitting,
} from '@/features/courier/model/sharing';

const UNASKED = { open: false, answered: false };

// The face page, opened from the profile, mounts a second `SharingControl` over the first. Both share these stores.
const disclosure = createStore(UNASKED);
const controllers = createStore<string[]>([]);

const disclose = () => disclosure.set({ ...disclosure.get(), open: true });
const dismiss = () => disclosure.set({ open: false, answered: true });

export const useCourierSharing = () => ({
  emitting: useStore(emitting),
  ask: async () => ((await needsNotice()) ? disclose() : askForLocation()),
});

/** Shares the position while the courier has an open route. Returns the dialog that explains it first. */
export function useSharingControl() {
  const id = useId();
  const isCourier = useSession().user?.role === 'courier';
  const { data: routes, refetch } = useListCourierRoutes({ query: { enabled: isCourier } });
  /** Undefined until the routes are loaded; running updates go on meanwhile. */
  const hasRoutes = isCourier ? routes && routes.length > 0 : false;
  const awake = useAwake();
  const stopped = useStore(emitting) === false;
  const { open, answered } = useStore(disclosure);
  const isOnTop = useStore(controllers).at(-1) === id;

  useEffect(() => {
    if (hasRoutes === false) void stopEmitting();
    else if (hasRoutes && awake) void startEmitting();
  }, [hasRoutes, awake]);

  useEffect(() => (hasRoutes ? followServices(resumeEmitting) : undefined), [hasRoutes]);

  useEffect(() => {
    if (stopped && hasRoutes) void refetch();
  }, [stopped, hasRoutes, refetch]);

  useEffect(() => {
    if (!stopped || !hasRoutes || !awake || answered) return;
    let wanted = true;
    void needsNotice().then((needed) => needed && wanted && disclose());
    return () => {
      wanted = false;
    };
  }, [stopped, hasRoutes, awake, answered]);

  useEffect(() => {
    controllers.set([...controllers.get(), id]);
    return () => {
      controllers.set(controllers.get().filter((other) => other !== id));
      if (controllers.get().length) return;
      disclosure.set(UNASKED);
      void stopEmitting();
    };
  }, [id]);

  return {
    isOpen: open && isOnTop && isCourier,
    onClose: dismiss,
    onConfirm: () => {
      dismiss();
      void askForLocation();
    },
  };
}
