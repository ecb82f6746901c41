/** A place of an area's tabs or header; `countLabel` tells the count to screen readers. */
export type Section<Key = string> = { key: Key; label: string; count?: number; countLabel?: string };

export const spokenSection = ({ label, countLabel }: Section) => (countLabel ? `${label}, ${countLabel}` : label);
