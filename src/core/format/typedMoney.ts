import type { Translate } from '@/core/format/translation';

/** How the backend takes amounts and percentages. */
export const AMOUNT = /^\d{1,9}(\.\d{1,2})?$/;
export const PERCENTAGE = /^(\d{1,2}(\.\d{1,2})?|100(\.00?)?)$/;

/** Cleans what is typed into a money field; whether it is an amount, `amountOf` decides. */
export const typedAmount = (text: string) => text.replace(',', '.').replace(/[^\d.]/g, '');

/** What a money field shows of an amount, with the comma that prices have here; `typedAmount` reads it back. */
export const shownAmount = (amount: string) => amount.replace('.', ',');

/** What a money field holds, or null where that has to be asked for again: "1.250" may mean two amounts. */
export const amountOf = (typed: string) => (AMOUNT.test(typed) ? typed : null);

/** Whether something is typed that can't be read as an amount; a blank field may mean none. */
export const isUnreadable = (typed: string) => typed !== '' && amountOf(typed) === null;

/** What a money field holds of what something is sold at, which is never nothing. */
export const priceOf = (typed: string) => (Number(typed) > 0 ? amountOf(typed) : null);

/** What is wrong with what is typed as a price; whether there has to be one, the form decides. */
export const priceProblem = (t: Translate, typed: string) =>
  !typed || priceOf(typed) ? null : t(amountOf(typed) ? 'validation.aboveZero' : 'validation.amount');
