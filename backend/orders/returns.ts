import type { ReturnClaim } from '../../src/api/types/returnClaim';
export const tables = () => ({ returns: new Map<string, ReturnClaim>() });
