import KeyRound from 'lucide-react-native/icons/key-round';
import Power from 'lucide-react-native/icons/power';
import Smartphone from 'lucide-react-native/icons/smartphone';

import type { AppReviewAccount } from '@/api/types/appReviewAccount';
import { useTranslation } from '@/core/format/translation';
import { ActionButton } from '@/design/buttons/ActionButton';
import { IconButton } from '@/design/buttons/IconButton';
import { Alert } from '@/design/feedback/Alert';
import { HStack } from '@/design/HStack';
import { ListRow } from '@/design/rows/ListRow';
import { RowGroup } from '@/design/rows/RowGroup';
import { useAppReview } from '@/features/admin/team/model/useAppReview';
import { PasswordPanel } from '@/features/admin/team/parts/PasswordPanel';
import { Fact } from '@/ui/blocks/Fact';
import { Section } from '@/ui/blocks/Section';
import { StatusBadge } from '@/ui/blocks/StatusBadge';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { RecordBody } from '@/ui/lists/RecordBody';
import { RowActions } from '@/ui/lists/RowActions';
import { activeBadge } from '@/ui/model/badges';

export function AppReviewSection() {
  const { t } = useTranslation();
  const review = useAppReview();
  const { shown, forget } = review.passwords;

  return (
    <Section title={t('admin:appReview.title')} caption={t('admin:appReview.caption')}>
      {review.failure && <Alert tone="danger" text={review.failure} />}
      <RecordBody read={review.account} icon={Smartphone} failed={t('admin:appReview.failed')}>
        {(account) => <Account {...review} account={account} />}
      </RecordBody>
      <ConfirmModal
        {...review.renewal}
        destructive
        title={t('admin:appReview.renewTitle')}
        message={t('admin:appReview.renewMessage')}
        confirmLabel={t('admin:appReview.renew')}
      />
      <ConfirmModal
        {...review.closure}
        destructive
        title={t('admin:appReview.closeTitle')}
        message={t('admin:appReview.closeMessage')}
        confirmLabel={t('admin:appReview.close')}
      />
      {shown && (
        <PasswordPanel
          title={t('admin:appReview.handed')}
          label={t('admin:appReview.password')}
          password={shown.password}
          hint={t('admin:appReview.handedHint')}
          onClose={forget}
        >
          <Fact label={t('admin:appReview.email')} value={shown.owner} />
        </PasswordPanel>
      )}
    </Section>
  );
}

type AccountProps = Pick<ReturnType<typeof useAppReview>, 'activate' | 'askToRenew' | 'askToClose'> & {
  account: AppReviewAccount;
};

function Account({ account: { email, open }, activate, askToRenew, askToClose }: AccountProps) {
  const { t } = useTranslation();
  return (
    <RowGroup>
      <ListRow
        title={email}
        subtitle={
          <HStack className="mt-xs">
            <StatusBadge {...activeBadge(t, 'review', open)} />
          </HStack>
        }
        trailing={
          open ? (
            <RowActions>
              <IconButton icon={KeyRound} label={t('admin:appReview.renew')} onPress={askToRenew} />
              <IconButton icon={Power} tone="danger" label={t('admin:appReview.close')} onPress={askToClose} />
            </RowActions>
          ) : (
            <ActionButton size="sm" label={t('admin:appReview.activate')} onPress={activate} />
          )
        }
      />
    </RowGroup>
  );
}
