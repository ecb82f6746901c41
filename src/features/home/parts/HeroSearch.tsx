/*
 * Keeps the text being typed and passes the trimmed words to `onSettle` once they settle.
 */
import { useEffect, useState } from 'react';

import { useSearchHints } from '@/api/useSearchHints';
import { useTranslation } from '@/core/format/translation';
import { useSettled } from '@/core/useSettled';
import { type TintPlace, useHomeTint } from '@/features/home/model/homeTint';
import type { HomeSearch } from '@/features/home/model/useHomeSearch';
import { SearchField } from '@/ui/fields/SearchField';

/** The home's search field. It holds the typed text itself, so that a keystroke renders only the field. */
export function HeroSearch({ given, onEdit, onSettle, tintPlace }: HomeSearch['field'] & { tintPlace: TintPlace }) {
  const { t } = useTranslation();
  const hints = useSearchHints(t);
  const tint = useHomeTint(tintPlace);
  const [typed, setTyped] = useState({ over: given, text: given.text });
  // Typed text counts only for the `given` object it was typed over. A new object therefore
  // replaces it in the same render, even when its words are the same as before, because the
  // objects and not their texts are compared.
  const { text } = typed.over === given ? typed : given;

  const settled = useSettled(text.trim());
  useEffect(() => onSettle(settled), [onSettle, settled]);

  const change = (next: string) => {
    setTyped({ over: given, text: next });
    onEdit();
  };
  return (
    <SearchField
      variant="hero"
      value={text}
      onChange={change}
      placeholder={t('home:searchPlaceholder')}
      hints={hints}
      tint={tint}
    />
  );
}
