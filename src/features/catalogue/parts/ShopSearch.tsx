import { useState } from 'react';

import { useSearchHints } from '@/api/useSearchHints';
import { useTranslation } from '@/core/format/translation';
import { createStore, type Store, useStore } from '@/core/storage/createStore';
import { searchHref } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { SearchField } from '@/ui/fields/SearchField';

type Props = {
  tint?: string;
  /** Keeps the typed text, for a page that mounts the field again when its data has loaded. */
  draft?: Store<string>;
};

/** The search field of every page but the home. The results open on the home. */
export function ShopSearch({ tint, draft }: Props) {
  const { t } = useTranslation();
  const { push } = useGuardedRouter();
  const hints = useSearchHints(t);
  const [typed] = useState(() => draft ?? createStore(''));
  const [resumed] = useState(() => typed.get() !== '');
  const text = useStore(typed);

  const search = () => {
    if (!text.trim()) return;
    typed.set('');
    push(searchHref(text.trim()));
  };
  return (
    <SearchField
      variant="hero"
      value={text}
      onChange={typed.set}
      autoFocus={resumed}
      onSubmit={search}
      placeholder={t('home:searchPlaceholder')}
      hints={hints}
      tint={tint}
    />
  );
}
