import { Page } from '@/shell/Page';

export default function CourierFaceRoute() {
  return <Page at="/courier/face" />;
}
