import Inbox from 'lucide-react-native/icons/inbox';
import ScanFace from 'lucide-react-native/icons/scan-face';
import { View } from 'react-native';

import { useReadMyFace } from '@/api/courier/courier';
import type { CourierFace } from '@/api/types/courierFace';
import type { PoolOrder } from '@/api/types/poolOrder';
import { useTranslation } from '@/core/format/translation';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Caption } from '@/design/Caption';
import { Alert } from '@/design/feedback/Alert';
import type { RowsModel } from '@/design/rows/RowList';
import { useExpandedRows } from '@/design/rows/useExpandedRows';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { usePool } from '@/features/courier/model/usePool';
import { CashAtTheDoor } from '@/features/courier/parts/Cash';
import { PoolCard } from '@/features/courier/parts/PoolCard';
import { poolLaneTabs } from '@/features/courier/rules/route';
import { LaneTabs } from '@/features/delivery/parts/LaneTabs';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { EmptyState } from '@/ui/lists/EmptyState';
import { ListBody } from '@/ui/lists/ListBody';

type Props = ScreenPlace & { onTaken: () => void; onTakeFace: () => void };

/** The orders that no courier has taken yet. */
export function CourierPoolScreen({ onTaken, onTakeFace, ...place }: Props) {
  const { t } = useTranslation();
  const pool = usePool(onTaken);
  const { lane, laneOrders, dialog } = pool;
  const chosen = dialog.subject;
  const { data: face } = useReadMyFace();
  const { isExpanded, toggle } = useExpandedRows();
  const needsPhoto = !!face && face.state !== 'on_file';

  const rows: RowsModel<PoolOrder> = {
    data: laneOrders,
    keyOf,
    render: (order) => (
      <PoolCard
        order={order}
        now={pool.now}
        disabled={needsPhoto}
        unfolded={isExpanded(order.order_id)}
        onFold={() => toggle(order.order_id)}
        onTake={dialog.open}
      />
    ),
    gap: MediumGap,
  };

  return (
    <Screen
      {...place}
      title={t('courier:pool.title')}
      rows={rows}
      measure="reading"
      topOn={lane}
      subHeader={
        !!pool.orders?.length && <LaneTabs lanes={poolLaneTabs(t, pool.counts)} active={lane} onSelect={pool.choose} />
      }
    >
      <VStack className="gap-lg">
        {needsPhoto && <FaceAlert face={face} onTakeFace={onTakeFace} />}
        <ListBody
          list={pool.list}
          items={pool.orders}
          failed={t('courier:pool.failed')}
          empty={{ icon: Inbox, title: t('courier:pool.empty'), description: t('courier:pool.emptyHint') }}
        >
          {() => (
            <VStack className="gap-md pb-md">
              <Caption>{t(`courier:pool.${lane}Hint`)}</Caption>
              {!laneOrders.length && <EmptyState size="inline" icon={Inbox} title={t('courier:pool.emptyLane')} />}
            </VStack>
          )}
        </ListBody>
      </VStack>
      <ConfirmModal
        {...dialog.modal}
        title={chosen ? t('courier:pool.confirmTitle', { number: chosen.number }) : ''}
        message={
          chosen && (
            <>
              <Text className="text-center text-app-text-muted">
                {t('courier:pool.confirmMessage', { address: chosen.address_line ?? t('courier:stop.noAddress') })}
              </Text>
              <CashAtTheDoor amount={chosen.cash_to_collect} currency={chosen.currency} />
            </>
          )
        }
        confirmLabel={t('courier:pool.take')}
        onConfirm={pool.take}
      />
    </Screen>
  );
}

const keyOf = ({ order_id }: PoolOrder) => order_id;
const MediumGap = () => <View className="h-md" />;

function FaceAlert({ face: { state, refusal }, onTakeFace }: { face: CourierFace; onTakeFace: () => void }) {
  const { t } = useTranslation();
  const refused = state === 'refused';
  return (
    <Alert
      icon={ScanFace}
      tone={refused ? 'danger' : 'warning'}
      title={refused ? t('courier:pool.refused', { reason: refusal ?? '' }) : t('courier:pool.needsPhoto')}
      text={t(refused ? 'courier:pool.refusedHint' : 'courier:pool.needsPhotoHint')}
    >
      <ActionButton size="sm" label={t('courier:pool.takeFace')} onPress={onTakeFace} />
    </Alert>
  );
}
