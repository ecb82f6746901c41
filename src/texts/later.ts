import { admin } from './es/admin';
import { counter } from './es/counter';
import { download } from './es/download';
import { invoicing } from './es/invoicing';
import { membership } from './es/membership';
import { settlements } from './es/settlements';
import { sheets } from './es/sheets';
import { vendor } from './es/vendor';
import { vendorApproval } from './es/vendorApproval';

/** What neither the home nor a layout says: in a browser's release these come with the first other page. */
export const later = { admin, counter, download, invoicing, membership, settlements, sheets, vendor, vendorApproval };
