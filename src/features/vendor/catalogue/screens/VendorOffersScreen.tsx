import Tag from 'lucide-react-native/icons/tag';

import { useTranslation } from '@/core/format/translation';
import { ActionButton } from '@/design/buttons/ActionButton';
import { RowGroup } from '@/design/rows/RowGroup';
import { VStack } from '@/design/VStack';
import { EndOfferModal } from '@/features/productEditor/parts/EndOfferModal';
import { OfferPrice } from '@/features/productEditor/parts/OfferPrice';
import { OfferRow } from '@/features/productEditor/parts/OfferRow';
import { struckPrice } from '@/features/productEditor/rules/offers';
import { useEndOffer, usePutOffer, useVendorOffers } from '@/features/vendor/catalogue/model/useVendorOffers';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { Chip } from '@/ui/choices/Chip';
import { ChipRow } from '@/ui/choices/ChipRow';
import { FormModal } from '@/ui/dialogs/FormModal';
import { SearchField } from '@/ui/fields/SearchField';
import { ListBody } from '@/ui/lists/ListBody';

/** A store puts its variants on offer here, and ends their offers. */
export function VendorOffersScreen(place: ScreenPlace) {
  const { t } = useTranslation();
  const { list, rows, filters, live } = useVendorOffers();
  const putting = usePutOffer();
  const { row: ending, open: askToEnd, modal: endModal, end } = useEndOffer();
  const strike = putting.row?.variant.strikes_on_cut ?? null;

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
              <OfferRow key={row.variant.id} row={row}>
                {struckPrice(row.variant) ? (
                  <ActionButton size="sm" tone="danger" label={t('vendor:offers.end')} onPress={() => askToEnd(row)} />
                ) : (
                  <ActionButton
                    size="sm"
                    tone="secondary"
                    label={t('vendor:offers.put')}
                    onPress={() => putting.open(row)}
                  />
                )}
              </OfferRow>
            ))}
          </RowGroup>
        )}
      </ListBody>

      <FormModal
        {...putting.modal}
        title={t('vendor:offers.putTitle')}
        primary={{
          label: t('vendor:offers.put'),
          disabled: !strike,
          onPress: putting.put,
        }}
        secondary={{ label: t('cancel'), onPress: putting.modal.onClose }}
      >
        {putting.row && (
          <OfferPrice
            whose="vendor"
            row={putting.row}
            strike={strike}
            price={putting.price}
            error={putting.error}
            onChange={putting.setPrice}
            onSubmit={strike ? undefined : putting.put} // while the button is disabled, the return key shows why
          />
        )}
      </FormModal>
      <EndOfferModal modal={endModal} row={ending} onConfirm={end} />
    </Screen>
  );
}
