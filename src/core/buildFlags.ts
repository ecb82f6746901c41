// Features that differ between builds of the same code.

/** What can be paid for inside the app. */
export const SELLS_IN_APP = { membership: true };

/** Tells couriers why their position is shared before the system asks for the permission. */
export const NOTICE_BEFORE_PERMISSION = true;

/** Prints a till's voucher without a press as soon as it is authorised. */
export const PRINTS_UNATTENDED = true;

/** Shows the name of the company on the splash. */
export const SPLASH_BRANDED = true;
