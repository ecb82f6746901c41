import { Page } from '@/shell/Page';

export default function InviteRoute() {
  return <Page at="/invite/[code]" />;
}
