import { Page } from '@/shell/Page';

export default function TermsRoute() {
  return <Page at="/terms" />;
}
