import type { PublicConfig } from '../../src/api/types/publicConfig';
import { addressOf } from '../addressOf';
import type { Handlers } from '../handler';
import { coverage, windowsToChoose } from './areas';

type Shop = Omit<PublicConfig, 'windows' | 'map' | 'offers_image_url' | 'issuer' | 'invoicing'>;

export const tables = () => ({
  /** The settings in the public configuration. */
  shop: {
    currency: 'USD',
    default_country: 'EC',
    shipping_flat: '2.50',
    cash_limit: '100.00',
    return_window_hours: 48,
    return_photos: 5,
    review_photos: 4,
    phone_checks: true,
    policies_version: '2026-01-15',
    timezone: 'America/Guayaquil',
    price_brackets: ['10.00', '25.00', '50.00'],
    discount_brackets: [10, 20, 30],
    rating_brackets: [3, 4],
    new_product_days: 15,
    prelaunch: false,
    single_store: false,
    card_payments: true,
    pay_links: true,
    final_consumer_cap: '200.00',
    google: { web: 'varelo-development', android: 'varelo-development', ios: '' },
    facebook: true,
  } as Shop,
  /** The settings that only the backend uses. */
  rules: {
    orders_per_window_cap: 20,
    pay_link_hours: 24,
    home_blocks_title: 'Para cada momento',
    referral_new_account_hours: 24,
    coins_free_shipping: 100,
    courier_pickup_alert_minutes: 15,
    vendor_confirm_alert_minutes: 10,
    // For notices that this backend doesn't send.
    cart_reminder_hours: 4,
    promo_pushes_per_day: 2,
    promo_push_gap_hours: 4,
    offer_ending_hours: 6,
    membership_reminder_days: 3,
  },
});

export const handlers: Handlers = {
  readConfig({ db, headers }) {
    const at = (path: string) => addressOf(headers, path);
    const { legal_name = '', ruc = '', head_office_address: address = '' } = db.invoicing.issuer ?? {};
    return {
      ...db.shop,
      invoicing: db.invoicing.mode !== 'off',
      issuer: { legal_name, ruc, address },
      windows: windowsToChoose(db),
      map: {
        basemap_url: at('/map/basemap.pmtiles'),
        glyphs_url: at('/map/glyphs/{fontstack}/{range}.pbf'),
        viewer_url: at('/map/viewer'),
        worker_url: at('/map/worker.js'),
        coverage: coverage(db),
      },
      offers_image_url: at('/pictures/offers.svg'),
    };
  },
};
