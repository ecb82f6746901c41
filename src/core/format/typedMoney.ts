import type { Translate } from '@/core/format/translation';

/** The formats that the backend accepts for amounts and percentages. */
export const AMOUNT = /^\d{1,9}(\.\d{1,2})?$/;
export const PERCENTAGE = /^(\d{1,2}(\.\d{1,2})?|100(\.00?)?)$/;

/** Cleans the text typed into a money field. `amountOf` then checks it. */
export const typedAmount = (text: string) => text.replace(',', '.').replace(/[^\d.]/g, '');

/** The text that a money field shows for an amount, with a decimal comma. */
export const shownAmount = (amount: string) => amount.replace('.', ',');

/** The amount in a money field, or null if it isn't clear: "1.250" may mean two amounts. */
export const amountOf = (typed: string) => (AMOUNT.test(typed) ? typed : null);

/** Whether the field has a text that isn't an amount. An empty field is fine. */
export const isUnreadable = (typed: string) => typed !== '' && amountOf(typed) === null;

/** The price in a money field, or null if it isn't an amount above zero. */
export const priceOf = (typed: string) => (Number(typed) > 0 ? amountOf(typed) : null);

/** The error text for a typed price, or null. An empty field is fine: the form decides whether it is required. */
export const priceProblem = (t: Translate, typed: string) =>
  !typed || priceOf(typed) ? null : t(amountOf(typed) ? 'validation.aboveZero' : 'validation.amount');
