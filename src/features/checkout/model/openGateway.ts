import { isOutsideAddress, openOutside } from '@/core/externalLinks';

/** Where the gateway sends the customer back to. */
export const RETURNS_TO = 'app';

/** Opens the page on which a card is charged, and answers whether that worked. */
export const openGateway = async (address: string) => isOutsideAddress(address) && openOutside(address);
