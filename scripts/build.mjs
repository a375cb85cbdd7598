// Builds the app for the browser, unless the last build is newer than everything that it is made of. With "test" it
// builds for the journeys: they talk to the sandbox, whatever stands in .env. With "phones" it builds what iPhones and
// Android phones run, with the names by which phones/ finds its way. A name beginning with "dist" is the folder.
import { globSync, statSync, utimesSync } from 'node:fs';
import { run } from './run.mjs';
import { sandboxAddress, sandboxSettings } from './sandboxSettings.mjs';

const isForPhones = process.argv.includes('phones');
const isForTests = isForPhones || process.argv.includes('test');
const named = process.argv.find((word) => word.startsWith('dist'));
const folder = named ?? (isForPhones ? 'dist-phones' : isForTests ? 'dist-test' : 'dist');
const kind = isForPhones ? '-p ios -p android --dev --no-minify --no-bytecode' : '-p web';

const changed = (file) => statSync(file, { throwIfNoEntry: false })?.mtimeMs ?? 0;
const sources = [
  'index.ts',
  'app.json',
  'app.config.js',
  'metro.config.cjs',
  'package-lock.json',
  'scripts/sandboxSettings.mjs',
  ...(isForTests ? [] : globSync('.env*')),
  ...globSync('App/**/*', { exclude: (file) => /\.test\.tsx?$/.test(file) }),
];
const built = changed(`${folder}/metadata.json`);
if (!built || sources.some((file) => changed(file) > built)) {
  const begun = new Date();
  run(`expo export ${kind} --output-dir ${folder}`, {
    settings: {
      EXPO_PUBLIC_ENV_NAME: 'development',
      ...sandboxSettings({ dotenv: !isForTests }),
      ...(isForTests && { EXPO_NO_DOTENV: '1' }),
      ...(isForPhones && { EXPO_PUBLIC_SANDBOX_URL: sandboxAddress }),
    },
  });
  // What has changed meanwhile may not be in it: the next build is for that.
  utimesSync(`${folder}/metadata.json`, begun, begun);
}
