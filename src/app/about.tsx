import { legalHref } from '@/features/account/rules/legalDocuments';
import { AboutScreen } from '@/features/account/screens/AboutScreen';
import { VENDOR_APPLY_PATH } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { Page } from '@/shell/Page';

export default function AboutRoute() {
  const { push } = useGuardedRouter();
  return (
    <Page at="/about">
      {(place) => (
        <AboutScreen
          {...place}
          onApply={() => push(VENDOR_APPLY_PATH)}
          onLegal={(document) => push(legalHref(document))}
        />
      )}
    </Page>
  );
}
