/*
 * Shows the search that it is given and keeps no state of its own. Typing and submitting go to the
 * search object, whose products, `understood`, `pending` and `failed` decide what is drawn below
 * the field. A chosen product leaves through `onVisit` as a slug, and the parent closes the sheet
 * and navigates.
 */
import { View } from 'react-native';

import { LONGEST_QUESTION, type useAssistantSearch } from '@/api/useAssistantSearch';
import { useSingleStore } from '@/api/useSingleStore';
import { formatMoney } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { Alert } from '@/design/feedback/Alert';
import { HStack } from '@/design/HStack';
import { ListRow } from '@/design/rows/ListRow';
import { RowGroup } from '@/design/rows/RowGroup';
import { Text } from '@/design/Text';
import { figure } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';
import { moodOf } from '@/features/assistant/rules/remarks';
import { Mascot } from '@/mascot/Mascot';
import { HELPER_SEED } from '@/mascot/moods';
import { Sheet } from '@/ui/dialogs/Sheet';
import { SearchField } from '@/ui/fields/SearchField';
import { ProductCover } from '@/ui/pictures/ProductCover';

type Props = {
  /**
   * The parent keeps the sheet mounted after its first load and switches this flag to show or hide
   * it.
   */
  open: boolean;
  /**
   * The type is derived from the hook, so a change to what it returns is checked here at compile
   * time.
   */
  search: ReturnType<typeof useAssistantSearch>;
  onClose: () => void;
  onVisit: (slug: string) => void;
};

/** Customers ask in their own words, and get products. */
export function QuestionSheet({ open, search, onClose, onVisit }: Props) {
  const { t } = useTranslation();
  // With a single store, the vendor's name would be the same under each product, so the rows leave
  // it out.
  const singleStore = useSingleStore();
  // `understood` has three states: undefined shows no line, true says that something was found,
  // and false says that the helper is unsure. That is why it is compared with undefined below; a
  // plain truth test would hide the unsure answer.
  const { products, understood } = search;

  // The alert, the line and the products are tested separately, so an unsure answer can still
  // stand above products. `aria-live="polite"` has screen readers announce the line without
  // interrupting what they are reading.
  return (
    <Sheet open={open} onClose={onClose} title={t('assistant:title')}>
      <VStack className="gap-md pt-xs">
        <HStack className="items-center gap-sm">
          <Mascot lively seed={HELPER_SEED} size={figure.md} mood={moodOf(search.pending, understood)} />
          <View className="min-w-0 flex-1">
            <SearchField
              autoFocus
              variant="hero"
              maxLength={LONGEST_QUESTION}
              placeholder={t('assistant:placeholder')}
              value={search.question}
              onChange={search.setQuestion}
              onSubmit={search.submit}
            />
          </View>
        </HStack>
        {search.failed && <Alert tone="danger" text={t('assistant:failed')} />}
        {understood !== undefined && (
          <Text size="caption" aria-live="polite" className="text-app-text-muted">
            {t(understood ? 'assistant:found' : 'assistant:unsure')}
          </Text>
        )}
        {products.length > 0 && (
          <RowGroup>
            {products.map((product) => (
              <ListRow
                key={product.id}
                title={product.name}
                subtitle={singleStore ? undefined : product.vendor.name}
                amount={formatMoney(product.price_from, product.currency)}
                leading={<ProductCover url={product.image_url} />}
                onPress={() => onVisit(product.slug)}
              />
            ))}
          </RowGroup>
        )}
      </VStack>
    </Sheet>
  );
}
