import { voucherFile } from '../books/voucherFile';
import { voucherView, vouchersOf } from '../books/vouchers';
import { found, type Handlers } from '../handler';
import { ownOrder } from './order';

export const handlers: Handlers = {
  listOrderDocuments: ({ db, user, path }) =>
    vouchersOf(db, ownOrder(db, user, path.order_id)).map((voucher) => voucherView(db, voucher, 'buyer')),

  downloadOrderDocument({ db, user, path }) {
    const vouchers = vouchersOf(db, ownOrder(db, user, path.order_id));
    return voucherFile(db, found(vouchers.find(({ id }) => id === path.document_id)), path.file_format);
  },
};
