import Check from 'lucide-react-native/icons/check';
import Clock from 'lucide-react-native/icons/clock';

import { useReadVendorFace } from '@/api/vendor-store/vendor-store';
import { useTranslation } from '@/core/format/translation';
import { useIsFocused } from '@/core/router';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Alert } from '@/design/feedback/Alert';
import { Loading } from '@/design/feedback/Loading';
import { RowGroup } from '@/design/rows/RowGroup';
import { VStack } from '@/design/VStack';
import { useStoreClosing } from '@/features/vendor/store/model/useStoreClosing';
import { useStoreLook } from '@/features/vendor/store/model/useStoreLook';
import { useWeekEditor } from '@/features/vendor/store/model/useWeekEditor';
import { DayRow } from '@/features/vendor/store/parts/DayRow';
import { DoorCard } from '@/features/vendor/store/parts/DoorCard';
import { StoreLogoCard } from '@/features/vendor/store/parts/StoreLogoCard';
import { weekFrom } from '@/features/vendor/store/rules/weeklyHours';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { RetryAlert } from '@/ui/lists/RetryAlert';
import { RetryState } from '@/ui/lists/RetryState';

/** The tab stays mounted, but each visit begins with the saved hours. */
export function VendorHoursScreen(place: ScreenPlace) {
  return <Hours key={String(useIsFocused())} {...place} />;
}

function Hours(place: ScreenPlace) {
  const { t } = useTranslation();
  const { week, unreachable, retry, tried, touch, failure, save } = useWeekEditor();
  const door = useStoreClosing();
  const face = useReadVendorFace();
  const look = useStoreLook();
  /** Also saves the colours: people press this button, which is always in view, rather than theirs. */
  const saveAll = async () => {
    if (look.colors.changed) await look.colors.save();
    await save();
  };
  const frame = { ...place, title: t('vendor:hours.title'), measure: 'form' } as const;

  if (!week && unreachable)
    return (
      <Screen {...frame}>
        <RetryState icon={Clock} title={t('vendor:hours.loadFailed')} onRetry={() => void retry()} />
      </Screen>
    );
  // Wait for the cards above the week, even if they fail: it would jump when they appear.
  if (!week || !door.isFetched || !face.isFetched)
    return (
      <Screen {...frame}>
        <Loading />
      </Screen>
    );
  return (
    <Screen
      {...frame}
      failure={failure ?? look.colors.failure}
      actions={<ActionButton icon={Check} label={t('save')} onPress={saveAll} />}
    >
      <VStack className="gap-lg">
        {unreachable && <RetryAlert text={t('vendor:hours.loadFailed')} onRetry={retry} />}
        <StoreLogoCard look={look} />
        {door.data && <DoorCard door={door.data} />}
        <Alert text={t('vendor:hours.hint')} />
        <RowGroup>
          {week.map((row, day) => (
            <DayRow key={day} day={day} row={row} tried={tried} onTouch={(changed) => touch(day, changed)} />
          ))}
        </RowGroup>
        {!weekFrom(week).length && <Alert tone="warning" text={t('vendor:hours.none')} />}
      </VStack>
    </Screen>
  );
}
