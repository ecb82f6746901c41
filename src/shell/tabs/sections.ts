/** A tab, or a button in the app bar. `countLabel` is the count as screen readers say it. */
export type Section<Key = string> = { key: Key; label: string; count?: number; countLabel?: string };

export const spokenSection = ({ label, countLabel }: Section) => (countLabel ? `${label}, ${countLabel}` : label);
