import { translate } from '@/core/format/translation';

const BULLET = '•';

/** "a, b y c" */
export function formatList(items: string[]) {
  const last = items.at(-1) ?? '';
  if (items.length < 2) return last;
  return translate('list.join', { head: items.slice(0, -1).join(translate('list.separator')), last });
}

/** Joins the parts with bullets and skips the empty ones. */
export const joined = (...parts: (string | 0 | false | null | undefined)[]) =>
  parts.filter(Boolean).join(` ${BULLET} `);

/** A part with its bullet, for a text of its own after another one. */
export const trailingPart = (text: string) => `${BULLET} ${text}`;

export const firstName = (fullName: string) => fullName.trim().split(/\s+/)[0] ?? '';

export const initialOf = (name: string) => (Array.from(name)[0] ?? '').toUpperCase();
