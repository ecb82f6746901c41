import type { OrderPayer } from '@/api/types/orderPayer';
import { formatPhoneInternational } from '@/core/format/numberingPlans';
import { joined } from '@/core/format/wording';

/** Who paid a link; it stands alone, since it brings all countries' numbering plans along. */
export const paidByLine = ({ name, email, phone }: OrderPayer) => joined(name, email, formatPhoneInternational(phone));
