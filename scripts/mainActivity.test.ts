import { execFileSync } from 'node:child_process';
import { expect, test } from 'vitest';
import { forgetOldLinks } from './mainActivity.mjs';

const file = 'package/android/app/src/main/java/com/helloworld/MainActivity.kt';
const template = execFileSync('tar', ['-xzOf', 'node_modules/expo/template.tgz', file], { encoding: 'utf8' });

test('an Android app that is made anew drops its old link before anybody reads it, in the activity of this Expo', () => {
  const [start] = forgetOldLinks(template).split('super.onCreate(');
  expect(start).toMatch(/if \(savedInstanceState != null .*\{\s*intent = Intent\(/);
  expect(forgetOldLinks(forgetOldLinks(template))).toBe(forgetOldLinks(template));
  expect(() => forgetOldLinks(template.replace('onCreate(null)', 'onCreate(savedInstanceState)'))).toThrow('new form');
});

test('larger letters on an Android phone close no half-filled form', () => {
  const cli = ['node_modules/expo/bin/cli', 'config', '--type', 'introspect', '--json'];
  const env = { ...process.env, EXPO_NO_DOTENV: '1' };
  const config = JSON.parse(execFileSync(process.execPath, cli, { encoding: 'utf8', env }));
  const [activity] = config._internal.modResults.android.manifest.manifest.application[0].activity;
  expect(activity.$['android:configChanges'].split('|')).toEqual(expect.arrayContaining(['uiMode', 'fontScale']));
});
