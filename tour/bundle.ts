/*
 * Builds the Android bundle with Expo and keeps it under a name derived from the state of its
 * sources, so that an unchanged project isn't built twice. A build goes to a folder of its own and
 * is renamed into place only when it has succeeded, so the final name never stands for half a
 * bundle. If the build fails, its output is printed and the process ends.
 */
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, mkdtempSync, readdirSync, renameSync, rmSync, statSync } from 'node:fs';

const FOLDER = 'dist/phone';
const SOURCES = ['src', 'assets', 'modules', 'patches'];
const SETTINGS = ['app.json', 'babel.config.js', 'metro.config.js', 'package-lock.json', 'tsconfig.json'];
/** In milliseconds. Another tour may still use a younger bundle. */
const KEPT_FOR = 10 * 60_000;
const LONGEST_BUILD = 10 * 60_000;

// Only the debug bundle contains React Native's own checks.
const EXPORT = 'expo export -p android --dev --no-bytecode --no-minify'.split(' ');

/** Returns the path of the Android bundle, and builds it first if a source file has changed. */
export function freshBundle() {
  const file = `${FOLDER}/${fingerprint()}.js`;
  if (existsSync(file)) return file;

  mkdirSync(FOLDER, { recursive: true });
  // This also clears away `build-` folders that interrupted runs have left behind.
  for (const old of filesIn(FOLDER, false))
    if (statSync(old).mtimeMs < Date.now() - KEPT_FOR) rmSync(old, { recursive: true, force: true });

  console.log('Building the Android bundle…');
  const output = mkdtempSync(`${FOLDER}/build-`);
  // Expo writes variables with this prefix into the bundle. The fingerprint doesn't cover them, so
  // values from the shell must not get in.
  const unset = Object.entries(process.env).filter(([name]) => !name.startsWith('EXPO_PUBLIC_'));
  const env = { ...Object.fromEntries(unset), EXPO_OFFLINE: '1', EXPO_NO_DOTENV: '1', EXPO_PUBLIC_GALLERY: 'on' };
  const build = spawnSync('npx', [...EXPORT, '--output-dir', output], {
    env: env as unknown as NodeJS.ProcessEnv,
    encoding: 'utf8',
    timeout: LONGEST_BUILD,
  });
  // After a timeout the status is null, which counts as a failure too.
  if (build.status === 0) renameSync(filesIn(`${output}/_expo/static/js/android`, false)[0]!, file);
  rmSync(output, { recursive: true, force: true });
  if (build.status === 0) return file;
  console.error(`${build.stdout}${build.stderr}\nThe Android bundle could not be built.`);
  return process.exit(1);
}

const filesIn = (folder: string, recursive = true) =>
  readdirSync(folder, { recursive, encoding: 'utf8' }).map((name) => `${folder}/${name}`);

function fingerprint() {
  const hash = createHash('md5');
  for (const file of [...SETTINGS, ...SOURCES.flatMap((folder) => filesIn(folder))]) {
    const stats = statSync(file);
    // Uses size and modification time instead of contents, so saving a file unchanged also leads
    // to a new build. Folders are skipped, but their files are listed one by one.
    if (stats.isFile()) hash.update(`${file} ${stats.size} ${stats.mtimeMs}`);
  }
  return hash.digest('hex');
}
