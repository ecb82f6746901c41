import { useEffect } from 'react';

import { useTranslation } from '@/core/format/translation';
import { createRetry } from '@/core/server/retry';
import { Loading } from '@/design/feedback/Loading';
import { BRAND_VALUES } from '@/design/tokens/brand';
import { fetchPage, pathOf, useScript } from '@/shell/lazyPages/pageScripts.web';
import { Page } from '@/shell/Page';
import { PAGES, type PagePath } from '@/shell/pages';
import { OfflineScreen } from '@/shell/trouble/OfflineScreen';

/** Loads a page's script in a browser, retrying while there is no network. */
export function LazyPage({ file }: { file: string }) {
  const { Page: Arrived, failure } = useScript(file);

  useEffect(() => {
    if (Arrived) return;
    let waiting = true;
    const retry = createRetry(attempt);
    async function attempt() {
      if (!(await fetchPage(file)) && waiting) retry.later();
    }
    void attempt();
    window.addEventListener('online', attempt);
    return () => {
      waiting = false;
      retry.reset();
      window.removeEventListener('online', attempt);
    };
  }, [file, Arrived]);

  if (Arrived) return <Arrived />;
  if (!failure) return <Loading fill />;
  if (failure.name !== 'AsyncRequireError') throw failure; // the script has loaded, but fails
  return <Missing file={file} />;
}

function Missing({ file }: { file: string }) {
  const { t } = useTranslation();
  const at = pathOf(file);
  const retry = () => fetchOrReload(file);
  if (!isPage(at)) return <OfflineScreen onRetry={retry} />;
  return (
    <Page at={at}>
      {(place) => <OfflineScreen {...place} title={t(PAGES[at].title, BRAND_VALUES)} onRetry={retry} />}
    </Page>
  );
}

const isPage = (path: string): path is PagePath => path in PAGES;

/** If the site answers but no longer has the script, it has a newer version of the app: reload. */
async function fetchOrReload(file: string) {
  if (await fetchPage(file)) return;
  const site = await fetch('/', { method: 'HEAD', cache: 'no-store' }).catch(() => null);
  if (site?.ok) window.location.reload();
}
