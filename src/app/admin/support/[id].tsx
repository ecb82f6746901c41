import { useLocalSearchParams } from 'expo-router';

import { AdminSupportThreadScreen } from '@/features/admin/support/screens/AdminSupportThreadScreen';
import { adminHref, recordHref } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { Page } from '@/shell/Page';

export default function AdminSupportThreadRoute() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { push } = useGuardedRouter();
  return (
    <Page at="/admin/support/[id]">
      {({ back }) => (
        <AdminSupportThreadScreen
          key={id}
          threadId={id}
          back={back}
          onOpenOrder={(order) => push(recordHref(adminHref('orders'), order))}
        />
      )}
    </Page>
  );
}
