/*
 * Renders the order and invoicing parts with fixed data, so they can be seen without a real order.
 * The constants at the top imitate API records, and the components below receive them through
 * props. Voucher rows are built from a table of states, each one completed with the same total and
 * currency. File and photo paths are made up on the spot by small functions.
 */
import type { ReturnClaim } from '@/api/types/returnClaim';
import type { Voucher } from '@/api/types/voucher';
import { RowGroup } from '@/design/rows/RowGroup';
import { VStack } from '@/design/VStack';
import { VoucherRow } from '@/features/invoicing/parts/VoucherRow';
import { fileTarget, type NamedVoucher } from '@/features/invoicing/rules/voucherFiles';
import { CodeCard } from '@/features/orders/parts/CodeCard';
import { CourierCard } from '@/features/orders/parts/CourierCard';
import { PackagePhotos } from '@/features/orders/parts/PackagePhotos';
import { ReturnDetails } from '@/features/orders/parts/ReturnDetails';
import { Waiting } from '@/features/orders/parts/Waiting';
import { Samples } from '@/gallery/Samples';

const AT = '2025-03-14T15:20:00Z';
const PHOTO = { file_object_id: 'photo', mime_type: 'image/jpeg', taken_at: AT };
/**
 * Ignores whatever it is called with, so each photo resolves to the same path. `CourierCard` takes
 * a string and gets the result of a call; the other parts take the function itself.
 */
const nowhere = () => '/api/files/download?scope=private&path=nada.jpeg';

/**
 * `Pick` checks these against the API type. `voided` is separate from `status`: the first and last
 * entries are both authorized invoices and differ in that flag alone.
 */
const STATES: Pick<Voucher, 'kind' | 'status' | 'voided'>[] = [
  { kind: 'invoice', status: 'authorized', voided: false },
  { kind: 'credit_note', status: 'pending', voided: false },
  { kind: 'invoice', status: 'received', voided: false },
  { kind: 'invoice', status: 'rejected', voided: false },
  { kind: 'invoice', status: 'authorized', voided: true },
];
/**
 * The index ends the number, giving 001-001-000000120 up to 001-001-000000124. The numbers must
 * stay distinct because the rows use them as React keys.
 */
const VOUCHERS = STATES.map((state, i) => ({
  ...state,
  number: `001-001-00000012${i}`,
  total: '124.50',
  currency: 'USD',
}));

/**
 * A rejected claim, so it has a rejection note and no refund amount. The sums agree with each
 * other: 2 × 12.50 gives the line total of 25.00, which is also `refundable` and stays below the
 * store total of 31.40. Change them together.
 */
const CLAIM: ReturnClaim = {
  return_request_id: 'claim',
  suborder_id: 'part',
  order_id: 'order',
  order_number: 1024,
  vendor_name: 'Panadería Sol',
  customer_name: null,
  status: 'rejected',
  reason_code: 'damaged',
  reason_label: 'Llegó dañado',
  note: 'La caja venía aplastada y la torta, partida.',
  rejection_note: 'En la foto de la tienda la caja sale entera.',
  currency: 'USD',
  refund_amount: null,
  refundable: '25.00',
  next_steps: [],
  takes_photos: false,
  created_at: AT,
  resolved_at: AT,
  delivered_at: AT,
  store_total: '31.40',
  items: [
    {
      order_item_id: 'line',
      product_name: 'Torta de chocolate',
      variant_name: 'Mediana',
      image_url: null,
      quantity: 2,
      unit_price: '12.50',
      line_total: '25.00',
    },
  ],
  photos: [PHOTO],
  package_photos: [PHOTO],
};

/**
 * The same five vouchers are listed twice, once with `buyer` and once with a press handler, so the
 * two forms can be compared state by state.
 */
export function OrdersSection() {
  return (
    <VStack className="max-w-measure-form gap-lg">
      <Vouchers buyer />
      <Vouchers onPress={() => undefined} />
      <Samples title="Waiting">
        <Waiting />
        <Waiting tone="muted" />
      </Samples>
      <CodeCard label="Código de retiro" code="4817" hint="Díselo al motorizado al entregarle el paquete." />
      <CourierCard name="Carlos Andrés Quishpe Villavicencio" photoPath={nowhere()} caption="Viene por el paquete." />
      <PackagePhotos canAdd suborderId="part" photos={[]} photoPath={nowhere} />
      <ReturnDetails claim={CLAIM} photoPath={nowhere} packagePhotoPath={nowhere} />
    </VStack>
  );
}

/**
 * `shape` is spread onto each row as it comes, so a prop left out by the caller is left out of the
 * row too.
 */
function Vouchers(shape: { buyer?: boolean; onPress?: () => void }) {
  // Takes the voucher first and the format later, so a row holds a function that needs only "pdf"
  // or "xml". With "pdf", the path ends in `factura.pdf`, and the same format is passed on to
  // `fileTarget`.
  const fileOf = (voucher: NamedVoucher) => (format: 'pdf' | 'xml') =>
    fileTarget(`/api/files/download?scope=private&path=factura.${format}`, voucher, format);
  return (
    <RowGroup>
      {VOUCHERS.map((voucher) => (
        <VoucherRow key={voucher.number} {...shape} voucher={voucher} file={fileOf(voucher)} />
      ))}
    </RowGroup>
  );
}
