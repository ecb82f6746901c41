import type { AdminSetting } from '../../src/api/types/adminSetting';
import type { SettingKind } from '../../src/api/types/settingKind';
import type { Db } from '../db';
import { found, need, refusal, type Handlers } from '../handler';
import { amount, cents } from '../money';

/** Parses a setting's text; undefined if it is invalid. */
type Reader<Value> = { kind: SettingKind; read: (text: string) => Value | undefined };

const money: Reader<string> = {
  kind: 'decimal',
  read: (text) => (/^\d{1,9}(\.\d{1,2})?$/.test(text) ? amount(cents(text)) : undefined),
};

const count = (least: number, most = 100_000): Reader<number> => ({
  kind: 'integer',
  read: (text) => (/^\d+$/.test(text) && Number(text) >= least && Number(text) <= most ? Number(text) : undefined),
});

const ascending = <Value>({ read }: Reader<Value>): Reader<Value[]> => ({
  kind: 'string',
  read(text) {
    const values = text.split(',').map((one) => read(one.trim()));
    return values.every((value, at): value is Value => Number(value) > Number(values[at - 1] ?? 0))
      ? values
      : undefined;
  },
});

const onOrOff: Reader<boolean> = {
  kind: 'boolean',
  read: (text) => (/^(true|false)$/.test(text) ? text === 'true' : undefined),
};

type Values = Db['shop'] & Db['rules'];

/** The settings that the staff can change. Each is in `db.shop` or `db.rules` under the same name. */
const SETTINGS: { [Key in keyof Values]?: Reader<Values[Key]> } = {
  shipping_flat: money,
  cash_limit: money,
  final_consumer_cap: money,
  return_window_hours: count(1),
  price_brackets: ascending(money),
  discount_brackets: ascending(count(1, 99)),
  rating_brackets: ascending(count(1, 5)),
  new_product_days: count(1),
  orders_per_window_cap: count(1),
  home_blocks_title: { kind: 'string', read: (text) => text || undefined },
  cart_reminder_hours: count(1),
  promo_pushes_per_day: count(0, 5),
  promo_push_gap_hours: count(0, 24),
  offer_ending_hours: count(1, 48),
  pay_link_hours: count(1),
  referral_new_account_hours: count(1),
  coins_free_shipping: count(1),
  membership_reminder_days: count(0, 14),
  courier_pickup_alert_minutes: count(1),
  vendor_confirm_alert_minutes: count(1),
  prelaunch: onOrOff,
  single_store: onOrOff,
};

/** Settings that are listed but can't be changed. */
const FIXED = { default_country: { kind: 'country' } } as const;

export const tables = () => ({ settingsChangedAt: new Map<string, string>() });

export const handlers: Handlers = {
  listAdminSettings({ db, user }) {
    need(user, 'settings.manage');
    return Object.entries({ ...SETTINGS, ...FIXED }).map(([key, { kind }]) => settingView(db, key, kind));
  },
  writeAdminSetting({ path: { key }, body, db, user }) {
    need(user, 'settings.manage');
    const { kind, read } = found(new Map(Object.entries(SETTINGS)).get(key));
    const value = read(body.value.trim());
    if (value === undefined) throw refusal(422, 'value', 'value');
    homeOf(db, key)[key] = value;
    db.settingsChangedAt.set(key, db.clock.text());
    db.signal(() => true, { entity: 'areas', id: key }); // the public configuration contains most of them
    return settingView(db, key, kind);
  },
};

const homeOf = (db: Db, key: string): Record<string, unknown> => (key in db.shop ? db.shop : db.rules);

const settingView = (db: Db, key: string, value_type: SettingKind): AdminSetting => ({
  key,
  value: [homeOf(db, key)[key]].flat().join(', '),
  value_type,
  description: key.replaceAll('_', ' '),
  updated_at: db.settingsChangedAt.get(key) ?? '2026-01-15T15:00:00.000Z',
});
