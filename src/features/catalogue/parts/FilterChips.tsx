import type { FilterChip } from '@/features/catalogue/rules/filterChips';
import type { ShelfFilterValue } from '@/features/catalogue/rules/shelfFilters';
import { Chip } from '@/ui/choices/Chip';

type Props = {
  chips: FilterChip[];
  value: ShelfFilterValue;
  onChange: (value: ShelfFilterValue) => void;
  deal?: boolean;
};

/** Filter chips; a press applies the filter at once. */
export function FilterChips({ chips, value, onChange, deal }: Props) {
  return chips.map(({ key, change, ...chip }) => (
    <Chip key={key} {...chip} deal={deal} onPress={() => onChange({ ...value, ...change })} />
  ));
}
