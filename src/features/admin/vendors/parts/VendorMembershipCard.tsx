import Crown from 'lucide-react-native/icons/crown';
import Gift from 'lucide-react-native/icons/gift';

import type { MembershipCharge } from '@/api/types/membershipCharge';
import type { StoreMembership } from '@/api/types/storeMembership';
import { formatMoney } from '@/core/format/money';
import { type Translate, useTranslation } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import { useSession } from '@/core/session/SessionProvider';
import { ActionButton } from '@/design/buttons/ActionButton';
import { ShiftArea } from '@/design/buttons/aim';
import { Caption } from '@/design/Caption';
import { HStack } from '@/design/HStack';
import { ListRow } from '@/design/rows/ListRow';
import { RowGroup } from '@/design/rows/RowGroup';
import { VStack } from '@/design/VStack';
import { type MembershipDesk, useStoreMembership } from '@/features/admin/vendors/model/useStoreMembership';
import { FeeInvoice } from '@/features/admin/vendors/parts/FeeInvoice';
import { marginWords, membershipStanding, nextPeriod, recentCharges } from '@/features/vendor/money/rules/membership';
import { membershipStage } from '@/features/vendor/money/rules/membershipStage';
import { ADMIN_ACTIONS } from '@/shell/tabs/adminSections';
import { Card } from '@/ui/blocks/Card';
import { PanelHeading } from '@/ui/blocks/PanelHeading';
import { StatusBadge } from '@/ui/blocks/StatusBadge';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { RecordBody } from '@/ui/lists/RecordBody';
import { RowFacts } from '@/ui/lists/RowFacts';
import { chargeBadge, membershipBadge } from '@/ui/model/badges';

type Props = { vendorId: string; store: string; onOpenVoucher: (voucherId: string) => void };

/** A store's membership, its last charges and their invoices. */
export function VendorMembershipCard({ vendorId, store, onOpenVoucher }: Props) {
  const { t } = useTranslation();
  const desk = useStoreMembership(vendorId, store);
  const { giving, ending } = desk;

  return (
    <Card className="gap-md">
      <PanelHeading icon={Crown}>{t('membership:title')}</PanelHeading>
      <RecordBody read={desk.read} failed={t('membership:admin.loadFailed')}>
        {(membership) => <Standing desk={desk} membership={membership} onOpenVoucher={onOpenVoucher} />}
      </RecordBody>
      <ConfirmModal
        {...giving.modal}
        title={t('membership:admin.giveTitle')}
        message={giving.subject && t('membership:admin.giveMessage', { store, ...nextPeriod(giving.subject) })}
        confirmLabel={t('membership:admin.give')}
        onConfirm={desk.give}
      />
      <ConfirmModal
        {...ending.modal}
        destructive
        title={t('membership:admin.endTitle', { store })}
        message={
          ending.subject &&
          t('membership:admin.endMessage', { margin: marginWords(t, ending.subject.default_margin_pct) })
        }
        confirmLabel={t('membership:admin.end')}
        onConfirm={desk.end}
      />
    </Card>
  );
}

type StandingProps = Pick<Props, 'onOpenVoucher'> & { desk: MembershipDesk; membership: StoreMembership };

function Standing({ desk, membership, onOpenVoucher }: StandingProps) {
  const { t } = useTranslation();
  const { can } = useSession();

  const stage = membershipStage(membership.status, membership.cancels_at);
  const recent = recentCharges(t, membership.charges);
  return (
    <>
      <VStack className="gap-xs">
        <StatusBadge {...membershipBadge(t, stage)} />
        <Caption>{membershipStanding(t, stage, membership)}</Caption>
      </VStack>
      {can(ADMIN_ACTIONS.giveMemberships) && (
        <HStack className="flex-wrap gap-sm">
          <ActionButton
            size="sm"
            tone="secondary"
            icon={Gift}
            label={t('membership:admin.give')}
            onPress={() => desk.giving.open(membership)}
          />
          {stage !== 'offer' && (
            <ActionButton
              size="sm"
              tone="danger"
              label={t('membership:admin.end')}
              onPress={() => desk.ending.open(membership)}
            />
          )}
        </HStack>
      )}
      {recent.length > 0 && (
        <RowGroup>
          {recent.map(({ charge, period }) => (
            <ListRow
              key={charge.membership_payment_id}
              dense
              title={period}
              subtitle={<RowFacts lines={[chargeNote(t, charge)]} badges={[chargeBadge(t, charge.status)]} />}
              amount={charge.courtesy ? undefined : formatMoney(charge.amount, charge.currency)}
            />
          ))}
        </RowGroup>
      )}
      <ShiftArea rows={recent.map(({ charge }) => charge.membership_payment_id)}>
        {recent.map(({ charge, period }) => (
          <FeeInvoice
            key={charge.membership_payment_id}
            vendorId={membership.vendor_id}
            charge={charge}
            period={period}
            draft={desk.draftOf(charge.membership_payment_id)}
            onDraft={(draft) => desk.keepDraft(charge.membership_payment_id, draft)}
            onOpenVoucher={onOpenVoucher}
          />
        ))}
      </ShiftArea>
    </>
  );
}

const chargeNote = (t: Translate, { courtesy, invoice_number: number }: MembershipCharge) =>
  joined(courtesy && t('membership:courtesy'), number && t('membership:invoiced', { number }));
