import { useInFront } from '@/core/place';

/** Options for a read that no signal refreshes: a kept tab asks again, if it is stale, when it comes back in front. */
export const useWhileInFront = () => ({ query: { subscribed: useInFront() } });
