// Checks that the Android project made by `expo prebuild` asks for what app.json declares, and starts with its splash.
import assert from 'node:assert/strict';
import { existsSync, readFileSync } from 'node:fs';

const main = 'android/app/src/main';
const { android, plugins } = JSON.parse(readFileSync('app.json', 'utf8')).expo;
const [, splash] = plugins.find(([name]) => name === 'expo-splash-screen');
const manifest = readFileSync(`${main}/AndroidManifest.xml`, 'utf8');
const resource = (name) => readFileSync(`${main}/res/${name}.xml`, 'utf8');

const permissions = [...manifest.matchAll(/<uses-permission android:name="([^"]+)"( tools:node="remove")?/g)];
const named = (removed) => new Set(permissions.filter((one) => Boolean(one[2]) === removed).map((one) => one[1]));
assert.deepEqual(named(false), new Set(android.permissions), 'permissions that the phone asks for');
assert.deepEqual(named(true), new Set(android.blockedPermissions), 'permissions kept out');

assert.match(manifest, /android:name="\.MainActivity"[^>]*@style\/Theme\.App\.SplashScreen/);
assert.match(resource('values/styles'), /windowSplashScreenAnimatedIcon">@drawable\/splashscreen_logo/);
for (const [mode, look] of Object.entries({ '': splash, '-night': splash.dark })) {
  if (!look) continue;
  const colour = `<color name="splashscreen_background">${look.backgroundColor}</color>`;
  assert.ok(resource(`values${mode}/colors`).includes(colour), `splash colour in values${mode}`);
  assert.ok(existsSync(`${main}/res/drawable${mode}-xxhdpi/splashscreen_logo.png`), `splash picture in values${mode}`);
}
console.log(`The Android project holds the ${android.permissions.length} permissions and the splash of app.json.`);
