export type SortDirection = 'asc' | 'desc';

export type SortState<Key extends string = string> = {
  sort: Key;
  direction: SortDirection;
  onSort: (key: Key) => void;
};
