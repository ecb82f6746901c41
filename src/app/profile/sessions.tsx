import { Page } from '@/shell/Page';

export default function ProfileSessionsRoute() {
  return <Page at="/profile/sessions" />;
}
