import { Page } from '@/shell/Page';

export default function PayLinkRoute() {
  return <Page at="/pay-link" />;
}
