// Builds the app for the browser, unless the last build is newer than everything that it is made of.
import { execFileSync } from 'node:child_process';
import { globSync, statSync } from 'node:fs';

const changed = (file) => statSync(file, { throwIfNoEntry: false })?.mtimeMs ?? 0;
const sources = [
  'index.ts',
  'app.json',
  'package-lock.json',
  '.env',
  ...globSync('App/**/*', { exclude: (f) => /\.test\.tsx?$/.test(f) }),
];
const built = changed('dist/index.html');

if (process.argv.includes('--force') || !built || sources.some((file) => changed(file) > built)) {
  execFileSync('expo', ['export', '-p', 'web'], {
    stdio: 'inherit',
    env: { EXPO_PUBLIC_ENV_NAME: 'development', ...process.env },
  });
}
