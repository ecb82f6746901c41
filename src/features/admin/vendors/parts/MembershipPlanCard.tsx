import Crown from 'lucide-react-native/icons/crown';
import Pencil from 'lucide-react-native/icons/pencil';

import type { MembershipPlan } from '@/api/types/membershipPlan';
import { currencySymbol, formatMoney } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { useSession } from '@/core/session/SessionProvider';
import { ActionButton } from '@/design/buttons/ActionButton';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { usePlanPrice } from '@/features/admin/vendors/model/usePlanPrice';
import { ADMIN_ACTIONS } from '@/shell/tabs/adminSections';
import { Card } from '@/ui/blocks/Card';
import { PanelHeading } from '@/ui/blocks/PanelHeading';
import { FormModal } from '@/ui/dialogs/FormModal';
import { TextEntry } from '@/ui/fields/Entries';
import { RecordBody } from '@/ui/lists/RecordBody';

/** The membership's terms. A new price applies to future charges. */
export function MembershipPlanCard() {
  const { t } = useTranslation();
  const { plan: read, form } = usePlanPrice();

  return (
    <Card className="gap-sm">
      <PanelHeading icon={Crown}>{t('membership:admin.plan.title')}</PanelHeading>
      <RecordBody read={read} failed={t('membership:admin.plan.loadFailed')}>
        {(plan) => <Terms plan={plan} onChange={() => form.edit(plan)} />}
      </RecordBody>
      <FormModal {...form.modal} title={t('membership:admin.plan.changeTitle')}>
        <TextEntry
          {...form.fields}
          name="price"
          kind="decimal"
          prefix={currencySymbol(form.subject?.currency)}
          label={t('membership:admin.plan.price')}
          hint={t('membership:admin.plan.priceHint')}
        />
      </FormModal>
    </Card>
  );
}

function Terms({ plan, onChange }: { plan: MembershipPlan; onChange: () => void }) {
  const { t } = useTranslation();
  const { can } = useSession();
  const price = formatMoney(plan.price, plan.currency);
  return (
    <HStack className="items-center gap-md">
      <Text size="label" className="min-w-0 flex-1">
        {t('membership:admin.plan.terms', { price, days: plan.period_days, grace: plan.grace_days })}
      </Text>
      {can(ADMIN_ACTIONS.priceMemberships) && (
        <ActionButton
          size="sm"
          tone="secondary"
          icon={Pencil}
          label={t('membership:admin.plan.change')}
          onPress={onChange}
        />
      )}
    </HStack>
  );
}
