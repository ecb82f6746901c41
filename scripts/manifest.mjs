// Checks that the Android project from `expo prebuild` has the permissions and the splash of app.json.
import assert from 'node:assert/strict';
import { existsSync, readdirSync, readFileSync } from 'node:fs';

import { tsImport } from 'tsx/esm/api';

const main = 'android/app/src/main';
const { android, plugins } = JSON.parse(readFileSync('app.json', 'utf8')).expo;
/**
 * Only a plugin written as a pair of name and options can match; of a plain string, `name` is just
 * the first letter.
 */
const [, splash] = plugins.find(([name]) => name === 'expo-splash-screen');
const manifest = readFileSync(`${main}/AndroidManifest.xml`, 'utf8');
const resource = (name) => readFileSync(`${main}/res/${name}.xml`, 'utf8');

/**
 * The second group is filled only when the removal mark directly follows the name; that tells
 * blocked permissions from requested ones.
 */
const permissions = [...manifest.matchAll(/<uses-permission android:name="([^"]+)"( tools:node="remove")?/g)];
/**
 * Sets make the comparison ignore order and repeats, but a missing or an additional permission
 * fails it.
 */
const named = (removed) => new Set(permissions.filter((one) => Boolean(one[2]) === removed).map((one) => one[1]));
assert.deepEqual(named(false), new Set(android.permissions), 'permissions that the phone asks for');
assert.deepEqual(named(true), new Set(android.blockedPermissions), 'permissions kept out');

// The native splash has to look like the app's own, which follows it.
const { palettes } = await tsImport('../src/design/tokens/palette.ts', import.meta.url);
const { SPLASH_LOCKUP_WIDTH } = await tsImport('../src/shell/launch/splashArt.ts', import.meta.url);
// `[^>]*` keeps the match inside the activity's own tag.
assert.match(manifest, /android:name="\.MainActivity"[^>]*@style\/Theme\.App\.SplashScreen/);
assert.match(resource('values/styles'), /windowSplashScreenAnimatedIcon">@drawable\/splashscreen_logo/);
assert.match(resource('values/styles'), /windowSplashScreenBrandingImage">@drawable\/splashscreen_branding/);
assert.equal(splash.imageWidth, SPLASH_LOCKUP_WIDTH, 'width of the lockup');
// Android marks dark resources with `-night`, the assets with `-dark`, so each row holds both
// endings.
for (const [mode, { background }, ending] of [
  ['', palettes.light, ''],
  ['-night', palettes.dark, '-dark'],
]) {
  const colour = `<color name="splashscreen_background">${background}</color>`;
  assert.ok(resource(`values${mode}/colors`).includes(colour), `splash colour in values${mode}`);
  // The light image stands at the top of the plugin's options, the dark one under `dark`.
  assert.equal((mode ? splash.dark : splash).image, `./assets/splash-lockup${ending}.png`);
  const folder = `${main}/res/drawable${mode}-xxxhdpi`;
  assert.ok(existsSync(`${folder}/splashscreen_logo.png`), `lockup in ${folder}`);
  // The branding must be the same bytes as the asset, while for the lockup it is enough that the
  // file exists.
  const branding = readFileSync(`assets/splash-branding${ending}.png`);
  assert.ok(readFileSync(`${folder}/splashscreen_branding.png`).equals(branding), `branding in ${folder}`);
}

// Expo's Gradle plugin fails for a module without a version.
for (const module of readdirSync('modules')) {
  const gradle = `modules/${module}/android/build.gradle`;
  // The search ends at the first closing brace after `defaultConfig {`, so a setting below a
  // nested block isn't found.
  for (const setting of ['versionCode', 'versionName'])
    assert.match(
      readFileSync(gradle, 'utf8'),
      new RegExp(`defaultConfig \\{[^}]*${setting} `),
      `${setting} in ${gradle}`,
    );
}
// Reached only when every check holds, since a failed assertion ends the script with an error.
console.log(`The Android project holds the ${android.permissions.length} permissions and the splash of app.json.`);
