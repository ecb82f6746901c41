import CreditCard from 'lucide-react-native/icons/credit-card';

import { SimulatedCard } from '@/api/types/simulatedCard';
import type { StoreMembership } from '@/api/types/storeMembership';
import { formatMoney } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { Caption } from '@/design/Caption';
import { Alert } from '@/design/feedback/Alert';
import { VStack } from '@/design/VStack';
import { useMembershipCharge } from '@/features/vendor/money/model/useMembershipCharge';
import { nextPeriod } from '@/features/vendor/money/rules/membership';
import { ChoiceRow } from '@/ui/choices/ChoiceRow';
import { FormModal } from '@/ui/dialogs/FormModal';
import { LabelledField } from '@/ui/fields/LabelledField';
import { SummaryLine } from '@/ui/summary/SummaryLine';

type Props = {
  /** As it was when this opened. */
  membership: StoreMembership;
  isOpen: boolean;
  onClose: () => void;
};

/** The chosen card and the failure stay when it is closed and opened again. */
export function MembershipCheckout({ membership, isOpen, onClose }: Props) {
  const { t } = useTranslation();
  const { card: chosen, choose, busy, pay, failure } = useMembershipCharge(membership, onClose);
  const { plan } = membership;
  const price = formatMoney(plan.price, plan.currency);
  return (
    <FormModal
      isOpen={isOpen}
      onClose={onClose}
      title={t('membership:checkout.title')}
      failure={failure}
      secondary={{ label: t('cancel'), onPress: onClose }}
      primary={{ label: t('membership:pay', { price }), icon: CreditCard, busy, onPress: pay }}
    >
      <VStack className="gap-xs">
        <SummaryLine total label={plan.name} value={price} />
        <Caption>{t('membership:checkout.covers', nextPeriod(membership))}</Caption>
      </VStack>
      <Alert text={t('membership:checkout.simulated')} />
      <LabelledField label={t('membership:checkout.card')}>
        <VStack className="gap-sm">
          {Object.values(SimulatedCard).map((card) => (
            <ChoiceRow
              key={card}
              label={t(`membership:checkout.${card}`)}
              caption={t(`membership:checkout.${card}Ending`)}
              selected={card === chosen}
              onPress={() => choose(card)}
            />
          ))}
        </VStack>
      </LabelledField>
    </FormModal>
  );
}
