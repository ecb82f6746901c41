import { useLocalSearchParams } from 'expo-router';

import { AdminVendorScreen } from '@/features/admin/vendors/screens/AdminVendorScreen';
import { adminHref, recordHref } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { Page } from '@/shell/Page';

export default function AdminVendorRoute() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { push } = useGuardedRouter();
  const open = (voucherId: string) => push(recordHref(adminHref('invoices'), voucherId));
  return (
    <Page at="/admin/vendors/[id]">
      {(place) => <AdminVendorScreen key={id} {...place} vendorId={id} onOpenVoucher={open} />}
    </Page>
  );
}
