/** The fonts to load at start. There are none on a phone, where `app.json` builds them into the app. */
export const FONTS = {};
