import { ChangePasswordScreen } from '@/features/account/screens/ChangePasswordScreen';
import { goToRoleHome } from '@/shell/navigation/goToRoleHome';
import { Page } from '@/shell/Page';

export default function ChangePasswordRoute() {
  return <Page at="/change-password">{() => <ChangePasswordScreen onChanged={goToRoleHome} />}</Page>;
}
