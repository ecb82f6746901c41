import { type ReactNode, useState } from 'react';

import { mentions } from '@/core/format/mentions';
import { useTranslation } from '@/core/format/translation';
import { Caption } from '@/design/Caption';
import { VStack } from '@/design/VStack';
import { ChoiceRow } from '@/ui/choices/ChoiceRow';
import { Sheet } from '@/ui/dialogs/Sheet';
import { SearchField } from '@/ui/fields/SearchField';
import { RetryAlert } from '@/ui/lists/RetryAlert';

export type SelectOption<Value extends string = string> = {
  value: Value;
  label: string;
  caption?: string;
  leading?: ReactNode;
  /** Shown beside the label on the chip of a filter. */
  count?: number;
};

/**
 * Searches the server, if there are more options than the given ones. `ask` gets the typed text, and the caller then
 * updates the options.
 */
export type OptionSearch = { ask: (text: string) => void; failed: boolean; retry: () => unknown };

type Props<Value extends string> = {
  open: boolean;
  onClose: () => void;
  title: string;
  options: readonly SelectOption<Value>[];
  value: Value | '';
  onChange: (value: Value) => void;
  searchable?: boolean;
  search?: OptionSearch;
};

export function OptionSheet<Value extends string>({ open, onClose, title, onChange, ...list }: Props<Value>) {
  const close = () => {
    list.search?.ask('');
    onClose();
  };
  const pick = (value: Value) => {
    close();
    onChange(value);
  };
  return (
    <Sheet open={open} onClose={close} title={title}>
      <OptionList {...list} onPick={pick} />
    </Sheet>
  );
}

type ListProps<Value extends string> = Pick<Props<Value>, 'options' | 'value' | 'searchable' | 'search'> & {
  onPick: (value: Value) => void;
};

function OptionList<Value extends string>({ options, value, searchable, search, onPick }: ListProps<Value>) {
  const { t } = useTranslation();
  const [text, setText] = useState('');
  const shown = search ? options : options.filter(({ label, caption }) => mentions([label, caption], text));
  const searchFor = (typed: string) => {
    setText(typed);
    search?.ask(typed);
  };
  return (
    <VStack className="gap-md">
      {searchable && <SearchField value={text} onChange={searchFor} placeholder={t('search')} />}
      {search?.failed && <RetryAlert text={t('state.error')} onRetry={search.retry} />}
      {shown.length ? (
        <VStack role="radiogroup" className="gap-sm">
          {shown.map((option) => (
            <ChoiceRow
              key={option.value}
              label={option.label}
              caption={option.caption}
              leading={option.leading}
              selected={option.value === value}
              onPress={() => onPick(option.value)}
            />
          ))}
        </VStack>
      ) : (
        // Until something is typed, no options means that they are still loading.
        text !== '' && !search?.failed && <Caption>{t('noMatches')}</Caption>
      )}
    </VStack>
  );
}
