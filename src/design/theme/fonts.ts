/** What has to be loaded before the app can write. A phone's fonts are built in: `app.json` names their files. */
export const FONTS = {};
