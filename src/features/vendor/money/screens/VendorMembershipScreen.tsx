import CreditCard from 'lucide-react-native/icons/credit-card';
import Crown from 'lucide-react-native/icons/crown';
import LogOut from 'lucide-react-native/icons/log-out';
import type { ReactNode } from 'react';

import type { StoreMembership } from '@/api/types/storeMembership';
import { useReadVendorMembership } from '@/api/vendor-membership/vendor-membership';
import { SELLS_IN_APP } from '@/core/buildFlags';
import { formatDeduction, formatMoney } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { useIsFocused } from '@/core/router';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Loading } from '@/design/feedback/Loading';
import { VStack } from '@/design/VStack';
import { useMembership } from '@/features/vendor/money/model/useMembership';
import { MembershipCheckout } from '@/features/vendor/money/parts/MembershipCheckout';
import { MembershipHistory } from '@/features/vendor/money/parts/MembershipHistory';
import { MembershipStanding } from '@/features/vendor/money/parts/MembershipStanding';
import { marginWords } from '@/features/vendor/money/rules/membership';
import { Screen, type ScreenProps } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { RetryAlert } from '@/ui/lists/RetryAlert';
import { RetryState } from '@/ui/lists/RetryState';
import { SummaryCard } from '@/ui/summary/SummaryCard';
import { SummaryLine } from '@/ui/summary/SummaryLine';

export function VendorMembershipScreen(place: ScreenPlace) {
  const { t } = useTranslation();
  const { data: membership, isError, refetch } = useReadVendorMembership();
  const frame = { ...place, title: t('membership:title'), measure: 'form' } as const;
  const failed = t('membership:loadFailed');

  if (!membership)
    return (
      <Screen {...frame}>
        {isError ? <RetryState icon={Crown} title={failed} onRetry={() => void refetch()} /> : <Loading />}
      </Screen>
    );
  return (
    <Membership
      frame={frame}
      membership={membership}
      notice={isError && <RetryAlert text={failed} onRetry={refetch} />}
    />
  );
}

type Props = { frame: ScreenProps; membership: StoreMembership; notice: ReactNode };

function Membership({ frame, membership, notice }: Props) {
  const { t } = useTranslation();
  const { stage, openCheckout, checkout, askToLeave, leaving, stay, stayFailure } = useMembership(membership);
  const visit = String(useIsFocused()); // the tab stays mounted: count the days again at each visit
  const sells = SELLS_IN_APP.membership;
  const member = stage !== 'offer';
  const price = formatMoney(membership.plan.price, membership.plan.currency);

  const actions = stage !== 'leaving' && (member || sells) && (
    <>
      {member && <ActionButton tone="danger" icon={LogOut} label={t('membership:active.leave')} onPress={askToLeave} />}
      {sells && (
        <ActionButton
          icon={member ? CreditCard : Crown}
          label={t(member ? 'membership:pay' : 'membership:offer.join', { price })}
          disabled={!membership.payable}
          onPress={openCheckout}
        />
      )}
    </>
  );

  return (
    <Screen {...frame} actions={actions}>
      <VStack className="gap-xl">
        {notice}
        <MembershipStanding key={visit} membership={membership} stage={stage} onStay={stay} stayFailure={stayFailure} />
        <MembershipHistory charges={membership.charges} />
        {(member || sells) && <LastPeriod membership={membership} />}
      </VStack>
      <MembershipCheckout {...checkout} />
      <ConfirmModal
        {...leaving}
        destructive
        title={t('membership:leaveConfirm.title')}
        confirmLabel={t('membership:leaveConfirm.confirm')}
      />
    </Screen>
  );
}

/** Compares the commission of the last weeks with the price of the plan. */
function LastPeriod({ membership }: { membership: StoreMembership }) {
  const { t } = useTranslation();
  const { price, currency, period_days: days } = membership.plan;
  return (
    <SummaryCard title={t('membership:offer.lastPeriod', { days })}>
      <SummaryLine label={t('membership:offer.sales')} value={formatMoney(membership.recent_sales, currency)} />
      <SummaryLine
        tone="danger"
        label={t('membership:offer.margin', { margin: marginWords(t, membership.default_margin_pct) })}
        value={formatDeduction(membership.margin_on_recent_sales, currency)}
      />
      <SummaryLine total label={t('membership:offer.cost')} value={formatMoney(price, currency)} />
    </SummaryCard>
  );
}
