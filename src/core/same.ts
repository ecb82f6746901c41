import { replaceEqualDeep } from '@tanstack/react-query';

/** Whether two values would be sent alike; files are the same only if they are one. */
export const same = (one: unknown, other: unknown) => Object.is(replaceEqualDeep(one, other), one);
