import { Page } from '@/shell/Page';

export default function ProfileRoute() {
  return <Page at="/profile" />;
}
