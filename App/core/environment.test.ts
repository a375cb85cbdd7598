import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';

const settingsIn = (file: string) =>
  new Set(
    readFileSync(file, 'utf8')
      .match(/EXPO_PUBLIC_\w+/g)
      ?.filter((name) => name !== 'EXPO_PUBLIC_'),
  );

test('the example of a configuration knows every setting, and no other', () => {
  expect(settingsIn('.env.example')).toEqual(settingsIn('App/core/environment.ts'));
});
