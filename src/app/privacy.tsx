import { Page } from '@/shell/Page';

export default function PrivacyRoute() {
  return <Page at="/privacy" />;
}
