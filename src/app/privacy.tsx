import { legalHref } from '@/features/account/rules/legalDocuments';
import { LegalScreen } from '@/features/account/screens/LegalScreen';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { Page } from '@/shell/Page';

export default function PrivacyRoute() {
  const { push } = useGuardedRouter();
  return (
    <Page at="/privacy">
      {(place) => <LegalScreen {...place} kind="privacy" onOpenOther={(document) => push(legalHref(document))} />}
    </Page>
  );
}
