// What this build does differently from others of the same code.

/** What can be bought and paid inside the app. */
export const SELLS_IN_APP = { membership: true };

/** Couriers read why their position is shared before the system asks them for it. */
export const NOTICE_BEFORE_PERMISSION = true;

/** A voucher to be printed right away prints by itself as soon as it is authorised. */
export const PRINTS_UNATTENDED = true;

/** The splash names the company behind the app. */
export const SPLASH_BRANDED = true;
