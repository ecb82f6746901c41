import { SessionsScreen } from '@/features/account/screens/SessionsScreen';
import { Page } from '@/shell/Page';

export default function ProfileSessionsRoute() {
  return <Page at="/profile/sessions">{(place) => <SessionsScreen {...place} />}</Page>;
}
