import { CourierPoolScreen } from '@/features/courier/screens/CourierPoolScreen';
import { COURIER_FACE_PATH, COURIER_HOME } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { Page } from '@/shell/Page';

export default function CourierAvailableRoute() {
  const { push } = useGuardedRouter();
  return (
    <Page at="/courier/available">
      {(place) => (
        <CourierPoolScreen
          {...place}
          onTaken={() => place.onTabSelect?.(COURIER_HOME)}
          onTakeFace={() => push(COURIER_FACE_PATH)}
        />
      )}
    </Page>
  );
}
