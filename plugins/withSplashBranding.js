const { AndroidConfig, withAndroidStyles, withDangerousMod } = require('expo/config-plugins');
const { copyFile, mkdir } = require('node:fs/promises');

const SPLASH = { name: 'Theme.App.SplashScreen', parent: 'Theme.SplashScreen' };
const PICTURE = 'splashscreen_branding';

/**
 * Adds the picture at the bottom of the splash, which Android 12 and later draw. Plugins run in reverse order, so
 * app.json lists this one before expo-splash-screen.
 */
module.exports = (config, { image, dark }) => {
  const styled = withAndroidStyles(config, (mod) => {
    mod.modResults = AndroidConfig.Styles.assignStylesValue(mod.modResults, {
      add: true,
      parent: SPLASH,
      name: 'android:windowSplashScreenBrandingImage',
      value: `@drawable/${PICTURE}`,
    });
    return mod;
  });
  return withDangerousMod(styled, [
    'android',
    async (mod) => {
      const { platformProjectRoot, projectRoot } = mod.modRequest;
      for (const [folder, file] of Object.entries({ 'drawable-xxxhdpi': image, 'drawable-night-xxxhdpi': dark })) {
        const target = `${platformProjectRoot}/app/src/main/res/${folder}`;
        await mkdir(target, { recursive: true });
        await copyFile(`${projectRoot}/${file}`, `${target}/${PICTURE}.png`);
      }
      return mod;
    },
  ]);
};
