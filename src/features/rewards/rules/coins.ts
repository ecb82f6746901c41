import type { Translate } from '@/core/format/translation';

/** Whether the coins pay for the next delivery. With a goal of 0 they never do. */
export const shippingInHand = (balance: number, goal: number) => goal > 0 && balance >= goal;

export const goalLine = (t: Translate, balance: number, goal: number) =>
  shippingInHand(balance, goal) ? t('wheel:freeShippingReady') : t('wheel:toFreeShipping', { count: goal - balance });
