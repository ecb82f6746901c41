import Store from 'lucide-react-native/icons/store';

import { useReadMyApplication } from '@/api/vendor-application/vendor-application';
import { useSession } from '@/core/session/SessionProvider';
import { useTranslation } from '@/core/translation';
import { Loading } from '@/design/feedback/Loading';
import { VStack } from '@/design/VStack';
import { Papers } from '@/features/vendor/application/parts/Papers';
import { Pickup } from '@/features/vendor/application/parts/Pickup';
import { StatusCard } from '@/features/vendor/application/parts/StatusCard';
import { Apply } from '@/features/vendor/application/screens/Apply';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { RetryAlert } from '@/ui/lists/RetryAlert';
import { RetryState } from '@/ui/lists/RetryState';

type Props = ScreenPlace & { onApproved: () => void };

/** The form for anybody, and its review for whoever has applied. */
export function VendorApplicationScreen({ onApproved, ...place }: Props) {
  const { user } = useSession();
  return user?.role === 'vendor' ? <Review {...place} onApproved={onApproved} /> : <Apply {...place} />;
}

function Review({ onApproved, ...place }: Props) {
  const { t } = useTranslation();
  const { data: application, isError, refetch } = useReadMyApplication({ query: { retry: false } });
  const frame = { ...place, title: t('vendors:review.title'), measure: 'form' } as const;
  const failed = t('vendors:review.failed');

  if (!application)
    return (
      <Screen {...frame}>
        {isError ? <RetryState icon={Store} title={failed} onRetry={() => void refetch()} /> : <Loading />}
      </Screen>
    );
  return (
    <Screen {...frame} subtitle={application.status === 'pending' ? t('vendors:review.nextSteps') : undefined}>
      <VStack className="gap-xl">
        {isError && <RetryAlert text={failed} onRetry={refetch} />}
        <StatusCard application={application} onApproved={onApproved} />
        <Pickup application={application} />
        <Papers application={application} />
      </VStack>
    </Screen>
  );
}
