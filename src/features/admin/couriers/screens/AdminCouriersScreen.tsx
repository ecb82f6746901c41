import Bike from 'lucide-react-native/icons/bike';
import UserRoundPlus from 'lucide-react-native/icons/user-round-plus';

import type { CourierAccount } from '@/api/types/courierAccount';
import { useTranslation } from '@/core/format/translation';
import { ActionButton } from '@/design/buttons/ActionButton';
import { groupRows } from '@/design/rows/groupRows';
import { Text } from '@/design/Text';
import { useCouriers } from '@/features/admin/couriers/model/useCouriers';
import { CourierRow } from '@/features/admin/couriers/parts/CourierRow';
import { FaceRefusalForm } from '@/features/admin/couriers/parts/FaceRefusalForm';
import { NewCourierForm } from '@/features/admin/couriers/parts/NewCourierForm';
import { PasswordPanel } from '@/features/admin/team/parts/PasswordPanel';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { SearchField } from '@/ui/fields/SearchField';
import { ListBody } from '@/ui/lists/ListBody';

const keyOf = ({ id }: CourierAccount) => id;

/** The couriers' accounts and photos. */
export function AdminCouriersScreen(place: ScreenPlace) {
  const { t } = useTranslation();
  const couriers = useCouriers();
  const { search, searchFor, creating, resetting, standingDown, passwords } = couriers;

  const rows = groupRows(couriers.matching ?? [], keyOf, (courier, last) => (
    <CourierRow
      courier={courier}
      last={last}
      onRefuse={() => couriers.refusing.edit(courier)}
      onReset={() => resetting.open(courier)}
      onStandDown={() => standingDown.open(courier)}
    />
  ));

  return (
    <Screen
      {...place}
      title={t('admin:couriers.title')}
      rows={rows}
      subtitle={t('admin:couriers.hint')}
      measure="reading"
      subHeader={<SearchField value={search} onChange={searchFor} placeholder={t('admin:couriers.search')} />}
      actions={<ActionButton icon={UserRoundPlus} label={t('admin:couriers.new')} onPress={creating.create} />}
    >
      <ListBody
        list={couriers.list}
        items={couriers.matching}
        search={search}
        onClear={() => searchFor('')}
        failed={t('admin:couriers.failed')}
        empty={{
          icon: Bike,
          title: t('admin:couriers.emptyTitle'),
          description: t('admin:couriers.emptyDescription'),
          actionLabel: t('admin:couriers.new'),
          onAction: creating.create,
        }}
      />

      <NewCourierForm couriers={couriers} />
      <FaceRefusalForm couriers={couriers} />
      <ConfirmModal
        {...resetting.modal}
        destructive
        title={t('admin:couriers.resetTitle', { name: resetting.subject?.full_name ?? '' })}
        message={t('admin:couriers.resetMessage')}
        confirmLabel={t('admin:couriers.reset')}
        onConfirm={couriers.reset}
      />
      <ConfirmModal
        {...standingDown.modal}
        destructive
        showUndoWarning
        title={t('admin:couriers.standDownTitle', { name: standingDown.subject?.full_name ?? '' })}
        message={t('admin:couriers.standDownHint')}
        confirmLabel={t('admin:couriers.standDown')}
        onConfirm={couriers.standDown}
      />
      {passwords.shown && (
        <PasswordPanel
          title={t('admin:couriers.handed')}
          password={passwords.shown.password}
          hint={t('admin:couriers.handedHint')}
          onClose={passwords.forget}
        >
          <Text>{t('admin:couriers.handedFor', { name: passwords.shown.owner })}</Text>
        </PasswordPanel>
      )}
    </Screen>
  );
}
