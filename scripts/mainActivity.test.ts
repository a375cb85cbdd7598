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
