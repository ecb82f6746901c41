/*
 * Loads one vendor by its id and shows a spinner or a retry state until there is data. The loaded
 * view is a component of its own, so its hooks start with a vendor that exists. There, one
 * decision object connects the header with the form: its moves become the buttons, its failure
 * goes to the frame, and the form receives the whole object. The form also gets the ref that a
 * button may scroll to.
 */
import Store from 'lucide-react-native/icons/store';
import { useRef } from 'react';
import { View } from 'react-native';

import { useGetAdminVendor } from '@/api/admin-vendors/admin-vendors';
import type { VendorApplication } from '@/api/types/vendorApplication';
import { useTranslation } from '@/core/format/translation';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Loading } from '@/design/feedback/Loading';
import { useDecision } from '@/features/admin/vendors/model/useDecision';
import { ApplicationFacts } from '@/features/admin/vendors/parts/ApplicationFacts';
import { DecisionForm } from '@/features/admin/vendors/parts/DecisionForm';
import { VendorMarginCard } from '@/features/admin/vendors/parts/VendorMarginCard';
import { VendorMembershipCard } from '@/features/admin/vendors/parts/VendorMembershipCard';
import { VendorRegistryCard } from '@/features/admin/vendors/parts/VendorRegistryCard';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { BadgedTitle } from '@/ui/blocks/BadgedTitle';
import { RetryState } from '@/ui/lists/RetryState';
import { vendorBadge } from '@/ui/model/badges';
import { useSectionReveal } from '@/ui/model/useSectionReveal';

type Props = ScreenPlace & { onOpenVoucher: (voucherId: string) => void };

/** One business: its application, its terms, and the staff's decision. */
export function AdminVendorScreen({ vendorId, onOpenVoucher, ...place }: Props & { vendorId: string }) {
  const { t } = useTranslation();
  const { data: vendor, isError, refetch } = useGetAdminVendor(vendorId);

  // Data is checked before the error. If both are present, as after a failed refetch that keeps
  // the earlier data, the vendor and a half-filled form stay on screen.
  if (vendor) return <Vendor {...place} vendor={vendor} onOpenVoucher={onOpenVoucher} />;
  return (
    <Screen {...place} title={t('admin:nav.vendors')} measure="reading">
      {isError ? (
        <RetryState icon={Store} title={t('vendorApproval:admin.loadFailed')} onRetry={() => void refetch()} />
      ) : (
        <Loading />
      )}
    </Screen>
  );
}

function Vendor({ vendor, onOpenVoucher, ...place }: Props & { vendor: VendorApplication }) {
  const { t } = useTranslation();
  const decision = useDecision(vendor);
  const { vendor_id: vendorId, business_name: store, status } = vendor;
  const { reveal, stack, scrollToSection } = useSectionReveal();
  // The form receives this ref as `marginRef`, and the approve button uses it as the target of its
  // scroll.
  const margin = useRef<View>(null);

  // Missing paperwork disables only approval: with the moves reject and approve and one paper
  // missing, reject can still be pressed. While `marginUnfit` is set, pressing approve decides
  // nothing and scrolls to the margin instead, so the staff see what holds the approval up.
  const buttons = decision.moves.map((move) => (
    <ActionButton
      key={move}
      tone={move === 'reject' || move === 'suspend' ? 'danger' : 'primary'}
      label={t(`vendorApproval:admin.${move}`)}
      disabled={move === 'approve' && vendor.missing_paperwork.length > 0}
      onPress={() => (move === 'approve' && decision.marginUnfit ? scrollToSection(margin) : decision.make(move))}
    />
  ));

  // Without moves, `actions` gets `false` rather than an empty array. The margin and membership
  // cards appear just for approved and suspended stores; with another status, the registry card is
  // followed directly by the facts and the form.
  return (
    <Screen
      {...place}
      title={<BadgedTitle title={store} badge={vendorBadge(t, status)} />}
      subtitle={vendor.ruc ?? undefined}
      measure="reading"
      actions={buttons.length > 0 && buttons}
      reveal={reveal}
      failure={decision.failure}
    >
      <View ref={stack} className="gap-xl">
        <VendorRegistryCard vendorId={vendorId} businessName={store} />
        {(status === 'approved' || status === 'suspended') && (
          <>
            <VendorMarginCard vendorId={vendorId} margin={vendor.commission_pct} />
            <VendorMembershipCard vendorId={vendorId} store={store} onOpenVoucher={onOpenVoucher} />
          </>
        )}
        <ApplicationFacts vendor={vendor} />
        <DecisionForm store={store} decision={decision} marginRef={margin} />
      </View>
    </Screen>
  );
}
