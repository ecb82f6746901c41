import { replaceEqualDeep } from '@tanstack/react-query';

/** Deep equality of plain data. Other objects, such as files, are equal only to themselves. */
export const same = (one: unknown, other: unknown) => Object.is(replaceEqualDeep(one, other), one);
