import type { CounterSale } from '@/api/types/counterSale';
import { formatMoney } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { Alert } from '@/design/feedback/Alert';
import { ListRow } from '@/design/rows/ListRow';
import { RowGroup } from '@/design/rows/RowGroup';
import { Text } from '@/design/Text';
import type { CounterReturnDraft } from '@/features/counter/model/useCounterReturn';
import { returnable, returnRefund, soldToTheFinalConsumer, unitsBack } from '@/features/counter/rules/returns';
import { saleLineCaption } from '@/features/counter/rules/sales';
import { CheckRow } from '@/ui/choices/CheckRow';
import { FormModal } from '@/ui/dialogs/FormModal';
import { LabelledField } from '@/ui/fields/LabelledField';
import { Stepper } from '@/ui/fields/Stepper';
import { TextField } from '@/ui/fields/TextField';

export function ReturnModal({ sale, draft }: { sale: CounterSale; draft: CounterReturnDraft }) {
  const { t } = useTranslation();
  const { problems, quantities, change } = draft;
  const errorProps = (problem: string | undefined) => ({ invalid: !!problem, error: problem });

  return (
    <FormModal
      {...draft.modal}
      title={t('counter:return.title', { number: sale.number })}
      secondary={{ label: t('cancel'), onPress: draft.modal.onClose }}
      primary={{ label: t('counter:return.confirm'), onPress: draft.send }}
    >
      {soldToTheFinalConsumer(sale) && <Alert text={t('counter:return.finalConsumer')} />}
      <LabelledField label={t('counter:return.units')} {...errorProps(problems?.units)}>
        <RowGroup>
          {sale.lines
            .filter((line) => returnable(line) > 0)
            .map((line) => (
              <ListRow
                key={line.counter_sale_item_id}
                dense
                title={line.product_name}
                subtitle={saleLineCaption(t, line, sale.currency)}
                trailing={
                  <Stepper
                    value={unitsBack(line, quantities)}
                    max={returnable(line)}
                    onChange={(units) => draft.setQuantity(line.counter_sale_item_id, units)}
                  />
                }
              />
            ))}
        </RowGroup>
      </LabelledField>
      <LabelledField label={t('counter:return.reason')} {...errorProps(problems?.reason)}>
        <TextField multiline value={draft.reason} onChange={(reason) => change({ reason })} />
      </LabelledField>
      <LabelledField label={t('counter:return.condition')} {...errorProps(problems?.damaged)}>
        <CheckRow
          label={t('counter:return.damaged')}
          value={draft.damaged}
          onChange={(damaged) => change({ damaged })}
        />
      </LabelledField>
      <Text size="itemStrong">
        {t('counter:return.refund', { amount: formatMoney(returnRefund(sale, quantities), sale.currency) })}
      </Text>
    </FormModal>
  );
}
