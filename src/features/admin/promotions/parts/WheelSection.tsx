import Coins from 'lucide-react-native/icons/coins';

import { tuneAdminWheelSlice, useReadAdminWheel } from '@/api/storefront-wheel/storefront-wheel';
import { tuneAdminWheelSliceBody } from '@/api/storefront-wheel/storefront-wheel.zod';
import type { WheelSlice } from '@/api/types/wheelSlice';
import { useTranslation } from '@/core/format/translation';
import { ToneIcon } from '@/design/feedback/ToneIcon';
import { ListRow } from '@/design/rows/ListRow';
import { RowGroup } from '@/design/rows/RowGroup';
import { sliceOdds } from '@/features/admin/promotions/rules/promos';
import { storefrontQueries } from '@/features/admin/storefront/rules/storefront';
import { Section } from '@/ui/blocks/Section';
import { FormModal } from '@/ui/dialogs/FormModal';
import { CountEntry } from '@/ui/fields/Entries';
import { ListBody } from '@/ui/lists/ListBody';
import { RowActions } from '@/ui/lists/RowActions';
import { useEditor } from '@/ui/model/useEditor';

/** The wheel's slices: staff set how many coins each pays and how often it comes up, but can't add any. */
export function WheelSection() {
  const { t } = useTranslation();
  const wheel = useReadAdminWheel();
  const { subject, edit, fields, modal } = useEditor({
    schema: tuneAdminWheelSliceBody,
    draftOf: (slice: WheelSlice | null) => ({ coins: slice?.coins ?? 0, weight: slice?.weight ?? 0 }),
    update: ({ wheel_slot_id }, _, terms) => tuneAdminWheelSlice(wheel_slot_id, terms),
    invalidates: storefrontQueries,
    failure: [t('state.error'), { byStatus: { 409: t('admin:promos.wheel.lastLive') } }],
  });
  const nameOf = ({ position }: WheelSlice) => t('admin:promos.wheel.slice', { position: position + 1 });
  const title = t('admin:promos.wheel.title');

  return (
    <Section title={title}>
      <ListBody list={wheel} items={wheel.data} failed={t('admin:promos.wheel.failed')} empty={{ icon: Coins, title }}>
        {(slices) => (
          <RowGroup>
            {slices.map((slice) => (
              <ListRow
                key={slice.wheel_slot_id}
                leading={<ToneIcon icon={Coins} tone="promo" size="lg" />}
                title={nameOf(slice)}
                subtitle={sliceOdds(t, slice)}
                amount={t('wheel:slice', { count: slice.coins })}
                trailing={<RowActions onEdit={() => edit(slice)} />}
              />
            ))}
          </RowGroup>
        )}
      </ListBody>
      <FormModal {...modal} title={subject ? nameOf(subject) : ''}>
        <CountEntry
          {...fields}
          name="coins"
          label={t('admin:promos.wheel.coins')}
          hint={t('admin:promos.wheel.coinsHint')}
          emptied={0}
        />
        <CountEntry
          {...fields}
          name="weight"
          label={t('admin:promos.wheel.weight')}
          hint={t('admin:promos.wheel.weightHint')}
          emptied={0}
        />
      </FormModal>
    </Section>
  );
}
