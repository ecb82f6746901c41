import { AgreementScreen } from '@/features/account/screens/AgreementScreen';
import { goToRoleHome } from '@/shell/navigation/goToRoleHome';
import { Page } from '@/shell/Page';

export default function AgreementRoute() {
  return <Page at="/agreement">{() => <AgreementScreen onAccepted={goToRoleHome} />}</Page>;
}
