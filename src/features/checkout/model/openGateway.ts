import { isOutsideAddress, openOutside } from '@/core/externalLinks';

/** Where the buyer comes back to. */
export const RETURNS_TO = 'app';

/** Leaves for the page on which a card pays; false when it can't be opened. */
export const openGateway = async (address: string) => isOutsideAddress(address) && openOutside(address);
