import type { AdminSetting } from '@/api/types/adminSetting';
import type { PublicConfig } from '@/api/types/publicConfig';
import { formatMoney } from '@/core/format/money';
import { formatNumber, formatPercent } from '@/core/format/numbers';
import type { Translate } from '@/core/format/translation';
import { formatList } from '@/core/format/wording';
import { HOME_BLOCKS_TITLE } from '@/features/admin/storefront/rules/storefront';

export type SettingWords = { name: string; hint: string; shown: (value: string) => string };

export type KnownSetting = { row: AdminSetting; words: SettingWords };

export const switchedOn = (value: string) => value === 'true';

/** Labels and hints of the settings that this app knows. Price tiers are shown as the server has parsed them. */
export function settingWords(t: Translate, config: PublicConfig | undefined): Map<string, SettingWords> {
  const money = (value: string) => (config ? formatMoney(value, config.currency) : value);
  const count = (value: string | number) => formatNumber(Number(value));
  const known = [
    ['shipping_flat', 'shippingFlat', money],
    ['cash_limit', 'cashLimit', money],
    ['final_consumer_cap', 'finalConsumerCap', money],
    ['return_window_hours', 'returnWindowHours', count],
    ['price_brackets', 'priceBrackets', () => formatList(config?.price_brackets.map(money) ?? [])],
    [
      'discount_brackets',
      'discountBrackets',
      () => formatList(config?.discount_brackets.map((cut) => formatPercent(cut)) ?? []),
    ],
    ['rating_brackets', 'ratingBrackets', () => formatList(config?.rating_brackets.map(count) ?? [])],
    ['new_product_days', 'newProductDays', count],
    ['orders_per_window_cap', 'ordersPerWindowCap', count],
    [HOME_BLOCKS_TITLE, 'homeBlocksTitle', String],
    ['cart_reminder_hours', 'cartReminderHours', count],
    ['promo_pushes_per_day', 'promoPushesPerDay', count],
    ['promo_push_gap_hours', 'promoPushGapHours', count],
    ['offer_ending_hours', 'offerEndingHours', count],
    ['pay_link_hours', 'payLinkHours', count],
    ['referral_new_account_hours', 'referralNewAccountHours', count],
    ['coins_free_shipping', 'coinsFreeShipping', count],
    ['membership_reminder_days', 'membershipReminderDays', count],
    ['courier_pickup_alert_minutes', 'courierPickupAlertMinutes', count],
    ['vendor_confirm_alert_minutes', 'vendorConfirmAlertMinutes', count],
    [
      'prelaunch',
      'prelaunch',
      (value: string) => t(switchedOn(value) ? 'admin:knobs.prelaunchOn' : 'admin:knobs.prelaunchOff'),
    ],
    [
      'single_store',
      'singleStore',
      (value: string) => t(switchedOn(value) ? 'admin:knobs.singleStoreOn' : 'admin:knobs.singleStoreOff'),
    ],
  ] as const;
  return new Map(
    known.map(([key, text, shown]) => [
      key,
      { name: t(`admin:knobs.${text}`), hint: t(`admin:knobs.${text}Hint`), shown },
    ]),
  );
}

export const knownSettings = (rows: AdminSetting[], words: Map<string, SettingWords>): KnownSetting[] =>
  rows.flatMap((row) => {
    const known = words.get(row.key);
    return known ? { row, words: known } : [];
  });
