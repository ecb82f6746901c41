import { CourierFaceScreen } from '@/features/courier/screens/CourierFaceScreen';
import { useBack } from '@/shell/frame/useBack';
import { PROFILE_PATH } from '@/shell/navigation/paths';
import { Page } from '@/shell/Page';

export default function CourierFaceRoute() {
  const back = useBack(PROFILE_PATH);
  return <Page at="/courier/face">{(place) => <CourierFaceScreen {...place} onDone={back} />}</Page>;
}
