import Plus from 'lucide-react-native/icons/plus';
import SearchX from 'lucide-react-native/icons/search-x';
import { useRef } from 'react';
import type { TextInput } from 'react-native';

import type { CounterVariant } from '@/api/types/counterVariant';
import { formatMoney } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import { IconButton } from '@/design/buttons/IconButton';
import { Caption } from '@/design/Caption';
import { ListRow } from '@/design/rows/ListRow';
import { RowGroup } from '@/design/rows/RowGroup';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { useCounterSearch } from '@/features/counter/model/useCounterSearch';
import { useFocusOnTyping } from '@/features/counter/model/useFocusOnTyping';
import { counterStockCaption } from '@/features/counter/rules/tillTexts';
import { SearchField } from '@/ui/fields/SearchField';
import { selectText } from '@/ui/fields/selectText';
import { EmptyState } from '@/ui/lists/EmptyState';
import { RecordBody } from '@/ui/lists/RecordBody';
import { useToast } from '@/ui/model/ToastHost';

/** `onAdd` returns false if the ticket has all units that are in stock. */
export function CounterSearch({ onAdd }: { onAdd: (variant: CounterVariant) => boolean }) {
  const { t } = useTranslation();
  const { notify } = useToast();
  const { text, setText, found } = useCounterSearch();
  const field = useRef<TextInput>(null);
  useFocusOnTyping(field);

  const add = (variant: CounterVariant) => {
    if (!onAdd(variant)) notify({ text: t('counter:noMore'), tone: 'warning' });
    setText('');
    field.current?.focus();
  };

  return (
    <VStack className="gap-sm">
      <SearchField
        ref={field}
        value={text}
        onChange={setText}
        onSubmit={() => field.current && selectText(field.current, text)} // so that the next scanned code replaces it
        staysOnSubmit
        placeholder={t('counter:search')}
      />
      {found && (
        <RecordBody read={found} failed={t('counter:searchFailed')}>
          {(variants) => <Results variants={variants} onAdd={add} />}
        </RecordBody>
      )}
    </VStack>
  );
}

type ResultsProps = { variants: CounterVariant[]; onAdd: (variant: CounterVariant) => void };

function Results({ variants, onAdd }: ResultsProps) {
  const { t } = useTranslation();
  if (!variants.length) return <EmptyState size="inline" icon={SearchX} title={t('counter:searchEmpty')} />;
  return (
    <RowGroup>
      {variants.map((variant) => (
        <Found
          key={variant.variant_id}
          variant={variant}
          onAdd={variant.stock > 0 ? () => onAdd(variant) : undefined}
        />
      ))}
    </RowGroup>
  );
}

function Found({ variant, onAdd, last }: { variant: CounterVariant; onAdd?: () => void; last?: boolean }) {
  const { t } = useTranslation();
  return (
    <ListRow
      last={last}
      title={variant.product_name}
      subtitle={
        <>
          <Caption>{joined(variant.variant_name, variant.sku)}</Caption>
          <Text size="caption" className={onAdd ? 'text-app-text-muted' : 'text-app-danger'}>
            {counterStockCaption(t, variant.stock)}
          </Text>
        </>
      }
      amount={formatMoney(variant.price, variant.currency)}
      onPress={onAdd}
      trailing={onAdd && <IconButton icon={Plus} label={t('add')} onPress={onAdd} />}
    />
  );
}
