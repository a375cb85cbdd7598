// Builds the app for the browser, unless the last build is newer than everything that it is made of. With "test" it
// builds for the journeys: they talk to the sandbox, whatever stands in .env. A name beginning with "dist" is the folder.
import { globSync, statSync } from 'node:fs';
import { run } from './run.mjs';
import { sandboxSettings } from './sandboxSettings.mjs';

const isForTests = process.argv.includes('test');
const named = process.argv.find((word) => word.startsWith('dist'));
const folder = named ?? (isForTests ? 'dist-test' : 'dist');

const changed = (file) => statSync(file, { throwIfNoEntry: false })?.mtimeMs ?? 0;
const sources = [
  'index.ts',
  'app.json',
  'app.config.js',
  'package-lock.json',
  'scripts/sandboxSettings.mjs',
  ...(isForTests ? [] : globSync('.env*')),
  ...globSync('App/**/*', { exclude: (file) => /\.test\.tsx?$/.test(file) }),
];
const built = changed(`${folder}/index.html`);
if (!built || sources.some((file) => changed(file) > built))
  run(`expo export -p web --output-dir ${folder}`, {
    settings: {
      EXPO_PUBLIC_ENV_NAME: 'development',
      ...sandboxSettings({ dotenv: !isForTests }),
      ...(isForTests && { EXPO_NO_DOTENV: '1' }),
    },
  });
