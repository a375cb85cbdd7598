/*
 * Ties the translated permission questions to the supported languages: a new language fails here
 * until it has its file and app.json lists it.
 */
import { globSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import app from '../../app.json' with { type: 'json' };
import { supportedLanguages } from '../ui/locale/languages.ts';

test('a phone asks for each permission in each language', () => {
  // Sorted, while `supportedLanguages` is compared in its own order, so that list has to be
  // alphabetical.
  const files = globSync('App/locales/permissions/*.json').sort();
  const questionsIn = (file: string) => Object.keys(JSON.parse(readFileSync(file, 'utf8')).ios);
  const fileOf = (language: string) => `App/locales/permissions/${language}.json`;
  // English stands in app.json itself.
  expect(files).toEqual(supportedLanguages.filter((language) => language !== 'en').map(fileOf));
  expect(Object.values(app.expo.locales).sort()).toEqual(files.map((file) => `./${file}`));
  // German is the measure. Arrays are compared in order, so the keys must also stand in the same
  // sequence.
  for (const file of files) expect(questionsIn(file), file).toEqual(questionsIn(fileOf('de')));
});
