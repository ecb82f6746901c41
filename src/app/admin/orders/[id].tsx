import { useLocalSearchParams } from 'expo-router';

import { AdminOrderScreen } from '@/features/admin/orders/screens/AdminOrderScreen';
import { adminHref, recordHref } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { Page } from '@/shell/Page';

export default function AdminOrderRoute() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { push } = useGuardedRouter();
  const openVoucher = (voucherId: string) => push(recordHref(adminHref('invoices'), voucherId));
  return (
    <Page at="/admin/orders/[id]">
      {(place) => <AdminOrderScreen key={id} {...place} orderId={id} onVoucher={openVoucher} />}
    </Page>
  );
}
