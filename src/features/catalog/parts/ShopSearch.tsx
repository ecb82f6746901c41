/*
 * Keeps the typed text until it is submitted, then opens the search page with it.
 */
import { useState } from 'react';

import { useSearchHints } from '@/api/useSearchHints';
import { useTranslation } from '@/core/translation';
import { searchHref } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { SearchField } from '@/ui/fields/SearchField';

/** The search field of the shop's other pages; the home shows what it finds. */
export function ShopSearch({ tint }: { tint?: string }) {
  const { t } = useTranslation();
  const { push } = useGuardedRouter();
  const hints = useSearchHints(t);
  const [text, setText] = useState('');

  const search = () => {
    // Text of nothing but spaces is left in the field and leads nowhere.
    if (!text.trim()) return;
    // The field is emptied for a later return; `text` still holds the typed words in this call, so
    // the next line can use them.
    setText('');
    push(searchHref(text.trim()));
  };
  return (
    <SearchField
      variant="hero"
      value={text}
      onChange={setText}
      onSubmit={search}
      placeholder={t('home:searchPlaceholder')}
      hints={hints}
      tint={tint}
    />
  );
}
