import Store from 'lucide-react-native/icons/store';

import { useReadMyApplication } from '@/api/vendor-application/vendor-application';
import { useTranslation } from '@/core/format/translation';
import { useSession } from '@/core/session/SessionProvider';
import { Papers } from '@/features/vendor/application/parts/Papers';
import { Pickup } from '@/features/vendor/application/parts/Pickup';
import { StatusCard } from '@/features/vendor/application/parts/StatusCard';
import { Apply } from '@/features/vendor/application/screens/Apply';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { RecordBody } from '@/ui/lists/RecordBody';

type Props = ScreenPlace & { onApproved: () => void };

/** The application form, or the state of the application once it was sent. */
export function VendorApplicationScreen({ onApproved, ...place }: Props) {
  const { user } = useSession();
  return user?.role === 'vendor' ? <Review {...place} onApproved={onApproved} /> : <Apply {...place} />;
}

function Review({ onApproved, ...place }: Props) {
  const { t } = useTranslation();
  const read = useReadMyApplication({ query: { retry: false } });
  const subtitle = read.data?.status === 'pending' ? t('vendorApproval:review.nextSteps') : undefined;
  return (
    <Screen {...place} title={t('vendorApproval:review.title')} subtitle={subtitle} measure="form">
      <RecordBody read={read} icon={Store} failed={t('vendorApproval:review.failed')}>
        {(application) => (
          <>
            <StatusCard application={application} onApproved={onApproved} />
            <Pickup application={application} />
            <Papers application={application} />
          </>
        )}
      </RecordBody>
    </Screen>
  );
}
