import { useTranslation } from '@/core/format/translation';
import { Caption } from '@/design/Caption';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import type { StockCount } from '@/features/vendor/catalogue/model/useStockCount';
import { FormModal } from '@/ui/dialogs/FormModal';
import { CountField } from '@/ui/fields/CountField';
import { FormField } from '@/ui/fields/FormField';
import { TextField } from '@/ui/fields/TextField';

export function StockCountModal({ count }: { count: StockCount }) {
  const { t } = useTranslation();
  const { subject: variant, recorded, fields, modal } = count;
  return (
    <FormModal {...modal} title={t('vendor:products.countTitle', { variant: variant?.name ?? '' })}>
      <VStack className="gap-sm">
        <Caption shrink>{t('vendor:products.countHint')}</Caption>
        <Text size="itemStrong">{t('vendor:products.countNow', { count: recorded })}</Text>
      </VStack>
      <FormField
        {...fields}
        name="stock"
        label={t('vendor:products.countLabel')}
        render={({ value, onChange, ref }) => (
          <CountField ref={ref} value={value} onChange={(units) => onChange(units ?? 0)} />
        )}
      />
      <FormField
        {...fields}
        name="note"
        label={t('vendor:products.countNote')}
        render={({ value, onChange, ref }) => (
          <TextField
            value={value}
            onChange={onChange}
            ref={ref}
            placeholder={t('vendor:products.countNoteHint')}
            returnKey="done"
          />
        )}
      />
    </FormModal>
  );
}
