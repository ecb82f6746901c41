import { legalHref } from '@/features/account/rules/legalDocuments';
import { LegalScreen } from '@/features/account/screens/LegalScreen';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { Page } from '@/shell/Page';

export default function TermsRoute() {
  const { push } = useGuardedRouter();
  return (
    <Page at="/terms">
      {(place) => <LegalScreen {...place} kind="terms" onOpenOther={(document) => push(legalHref(document))} />}
    </Page>
  );
}
