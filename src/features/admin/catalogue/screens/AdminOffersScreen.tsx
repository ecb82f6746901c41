import Lock from 'lucide-react-native/icons/lock';
import Store from 'lucide-react-native/icons/store';
import Tag from 'lucide-react-native/icons/tag';

import { useTranslation } from '@/core/format/translation';
import { useSession } from '@/core/session/SessionProvider';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Caption } from '@/design/Caption';
import { RowGroup } from '@/design/rows/RowGroup';
import { useAppColors } from '@/design/theme/useAppColors';
import { glyph } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';
import {
  type OffersDesk,
  type Pricing,
  useOfferEnding,
  useOffersDesk,
  usePricing,
} from '@/features/admin/catalogue/model/useOffersDesk';
import { type AdminOfferRow, offerStrikes } from '@/features/admin/catalogue/rules/offerRows';
import { EndOfferModal } from '@/features/productEditor/parts/EndOfferModal';
import { OfferPrice } from '@/features/productEditor/parts/OfferPrice';
import { OfferRow } from '@/features/productEditor/parts/OfferRow';
import { struckPrice } from '@/features/productEditor/rules/offers';
import { Screen } from '@/shell/frame/Screen';
import { ADMIN_ACTIONS } from '@/shell/tabs/adminSections';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { StatusBadge } from '@/ui/blocks/StatusBadge';
import { SegmentedControl } from '@/ui/choices/SegmentedControl';
import { FormModal } from '@/ui/dialogs/FormModal';
import { SearchField } from '@/ui/fields/SearchField';
import { SelectField } from '@/ui/fields/SelectField';
import { ListBody } from '@/ui/lists/ListBody';

const SCOPES = ['everywhere', 'ours'] as const;

/** The running offers of all stores, and the prices of our own products. */
export function AdminOffersScreen(place: ScreenPlace) {
  const { t } = useTranslation();
  const desk = useOffersDesk();
  const { scope, filters, list, rows } = desk;
  const pricing = usePricing();
  const ending = useOfferEnding();

  return (
    <Screen
      {...place}
      title={t('admin:nav.offers')}
      subtitle={t('admin:offers.caption')}
      measure="reading"
      topOn={`${scope} ${filters.params.page}`}
      subHeader={<Filters desk={desk} />}
    >
      <ListBody
        list={list}
        items={rows}
        failed={t('admin:offers.loadFailed')}
        empty={{ icon: Tag, title: t('admin:offers.empty') }}
        search={scope === 'ours' ? filters.search : ''}
        onClear={() => filters.searchFor('')}
        pages={list.data}
        setPage={filters.setPage}
      >
        {(shown) => (
          <RowGroup>
            {shown.map((row) => (
              <Offer key={row.variant.id} row={row} onPrice={pricing.open} onEnd={ending.open} />
            ))}
          </RowGroup>
        )}
      </ListBody>

      <PriceForm pricing={pricing} />
      <EndOfferModal modal={ending.modal} row={ending.row} onConfirm={ending.end} />
    </Screen>
  );
}

function Filters({ desk: { scope, pickScope, filters, stores } }: { desk: OffersDesk }) {
  const { t } = useTranslation();
  const segments = SCOPES.map((key) => ({ key, label: t(`admin:offers.${key}`) }));
  const options = [
    { value: '', label: t('admin:offers.anyStore') },
    ...stores.map(({ id, name }) => ({ value: id, label: name })),
  ];
  return (
    <VStack className="gap-sm">
      <SegmentedControl segments={segments} active={scope} onSelect={pickScope} />
      {scope === 'everywhere' ? (
        <SelectField
          searchable
          label={t('admin:offers.store')}
          value={filters.status}
          options={options}
          onChange={filters.filterBy}
        />
      ) : (
        <SearchField value={filters.search} onChange={filters.searchFor} placeholder={t('admin:offers.search')} />
      )}
    </VStack>
  );
}

type Act = (row: AdminOfferRow) => void;

function Offer({ row, onPrice, onEnd, last }: { row: AdminOfferRow; onPrice: Act; onEnd: Act; last?: boolean }) {
  const { t } = useTranslation();
  const { textMuted } = useAppColors();
  const edits = useSession().can(ADMIN_ACTIONS.editOffers);
  const runs = struckPrice(row.variant) !== null;
  const badge = (
    <StatusBadge variant="soft" icon={Store} tone={row.editable ? 'primary' : 'neutral'} label={row.store} />
  );

  return (
    <OfferRow row={row} badge={badge} last={last}>
      {row.editable ? (
        edits && (
          <>
            <ActionButton
              size="sm"
              tone="secondary"
              label={t(runs ? 'admin:offers.change' : 'admin:offers.put')}
              onPress={() => onPrice(row)}
            />
            {runs && <ActionButton size="sm" tone="danger" label={t('vendor:offers.end')} onPress={() => onEnd(row)} />}
          </>
        )
      ) : (
        <>
          <Lock size={glyph.sm} color={textMuted} />
          <Caption>{t('admin:offers.readOnly')}</Caption>
        </>
      )}
    </OfferRow>
  );
}

function PriceForm({ pricing: { row, modal, price, setPrice, error, save } }: { pricing: Pricing }) {
  const { t } = useTranslation();
  const discounted = row?.variant.discounted;
  const strike = row && offerStrikes(row.variant);
  return (
    <FormModal
      {...modal}
      title={t(discounted ? 'admin:offers.changeTitle' : 'admin:offers.putTitle')}
      primary={{ label: t(discounted || !strike ? 'save' : 'admin:offers.put'), onPress: save }}
      secondary={{ label: t('cancel'), onPress: modal.onClose }}
    >
      {row && <OfferPrice whose="admin" row={row} strike={strike} price={price} onChange={setPrice} error={error} />}
    </FormModal>
  );
}
