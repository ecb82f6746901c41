import Tag from 'lucide-react-native/icons/tag';

import { useMoneyPrefix } from '@/api/useMoneyPrefix';
import { formatMoney, formatPercent } from '@/core/money';
import { useTranslation } from '@/core/translation';
import { Alert } from '@/design/feedback/Alert';
import { RowGroup } from '@/design/rows/RowGroup';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import {
  type PutOffer,
  useEndOffer,
  usePutOffer,
  useVendorOffers,
} from '@/features/vendor/catalogue/model/useVendorOffers';
import { OfferRow } from '@/features/vendor/catalogue/parts/OfferRow';
import { type OfferLine, strikeHint } from '@/features/vendor/catalogue/rules/offers';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { Chip } from '@/ui/choices/Chip';
import { ChipRow } from '@/ui/choices/ChipRow';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { FormModal } from '@/ui/dialogs/FormModal';
import { LabelledField } from '@/ui/fields/LabelledField';
import { SearchField } from '@/ui/fields/SearchField';
import { TextField } from '@/ui/fields/TextField';
import { ListBody } from '@/ui/lists/ListBody';

/** Where a store lowers a price, and raises it again. */
export function VendorOffersScreen(place: ScreenPlace) {
  const { t } = useTranslation();
  const { list, rows, filters, live } = useVendorOffers();
  const putting = usePutOffer();
  const { row: ending, open: askToEnd, modal: endModal, end } = useEndOffer();

  const clear = () => {
    filters.searchFor('');
    filters.filterBy('');
  };

  return (
    <Screen
      {...place}
      title={t('vendor:offers.title')}
      subtitle={t('vendor:offers.caption')}
      measure="reading"
      topOn={filters.params.page}
      subHeader={
        <VStack className="gap-sm">
          <SearchField value={filters.search} onChange={filters.searchFor} placeholder={t('vendor:offers.search')} />
          <ChipRow>
            <Chip label={t('vendor:offers.all')} selected={!live} onPress={() => filters.filterBy('')} />
            <Chip label={t('vendor:offers.live')} selected={live} onPress={() => filters.filterBy('live')} />
          </ChipRow>
        </VStack>
      }
    >
      <ListBody
        list={list}
        items={rows}
        failed={t('vendor:products.failed')}
        empty={{ icon: Tag, title: t('vendor:offers.empty') }}
        search={filters.search}
        filtered={live}
        onClear={clear}
        pages={list.data}
        setPage={filters.setPage}
      >
        {(shown) => (
          <RowGroup>
            {shown.map((row) => (
              <OfferRow key={row.variant.id} row={row} onPut={putting.open} onEnd={askToEnd} />
            ))}
          </RowGroup>
        )}
      </ListBody>

      <FormModal
        {...putting.modal}
        title={t('vendor:offers.putTitle')}
        primary={{
          label: t('vendor:offers.put'),
          disabled: !putting.row?.variant.strikes_on_cut,
          onPress: putting.put,
        }}
        secondary={{ label: t('cancel'), onPress: putting.modal.onClose }}
      >
        {putting.row && <OfferPrice row={putting.row} offer={putting} />}
      </FormModal>
      <ConfirmModal
        {...endModal}
        destructive
        title={t('vendor:offers.endTitle')}
        message={
          ending &&
          t('vendor:offers.endMessage', {
            product: ending.product.name,
            price: formatMoney(ending.variant.compare_at_price ?? ending.variant.price, ending.variant.currency),
          })
        }
        confirmLabel={t('vendor:offers.end')}
        onConfirm={end}
      />
    </Screen>
  );
}

function OfferPrice({ row: { product, variant }, offer }: { row: OfferLine; offer: PutOffer }) {
  const { t } = useTranslation();
  const prefix = useMoneyPrefix();
  const { price, setPrice, percent, put } = offer;
  return (
    <>
      <VStack>
        <Text size="itemStrong">{product.name}</Text>
        <Text className="text-app-text-muted">
          {t('vendor:offers.nowAt', { price: formatMoney(variant.price, variant.currency) })}
        </Text>
      </VStack>
      <LabelledField label={t('vendor:offers.newPrice')} hint={strikeHint(t, variant)}>
        <TextField
          kind="decimal"
          prefix={prefix}
          value={price}
          onChange={setPrice}
          returnKey="done"
          onSubmit={variant.strikes_on_cut ? undefined : put} // the key says why not, where the button is off
        />
      </LabelledField>
      {variant.strikes_on_cut && (
        <Alert
          fill="soft"
          text={
            percent === null ? t('vendor:offers.noCut') : t('vendor:offers.cut', { percent: formatPercent(percent, 0) })
          }
        />
      )}
    </>
  );
}
