/*
 * Holds the app's texts to the rules of the checker, and then tries the checker on small samples.
 * English is checked by itself, translations against English, and the source code against both
 * English catalogues. The checks gather faults as sentences and expect an empty list, so a failing
 * run names what is wrong and where.
 */
import { globSync, readFileSync } from 'node:fs';
import { describe, expect, it } from 'vitest';
import { type Catalogue, faultsOfCatalogue, faultsOfCode, faultsOfNames, faultsOfTranslation } from './check.ts';
import en from './en.json';
import enLegacy from './en.legacy.json';

const read = (file: string): Catalogue => JSON.parse(readFileSync(file, 'utf8'));
/**
 * Strips the folder and all from the first dot on: 'App/locales/es.legacy.json' gives 'es', so
 * both catalogues of a language share one entry in the lists below.
 */
const languageOf = (file: string) => file.replace(/.*\/|\..*/g, '');
/**
 * Still being written; English fills the gaps. A language that leaves this list has every text that Spanish has, so a
 * new text comes to Spanish last.
 */
const unfinished: string[] = [];
/** No screen reads it, and Indonesian has none. */
const leftOut: Record<string, string[]> = { id: ['circleACH.depositDisclaimer2'] };
/** A name in the phone's storage, which older versions have written. */
const noTexts = ["'kyc.visitedSite' has no text"];
/**
 * For these files a missing blank at the end of a joined text is no fault.
 */
const withoutBlanks = /(ja|th|zh-\w+)(\.legacy)?\.json$/;

describe('the texts', () => {
  it('are whole in English', () => {
    expect([...faultsOfCatalogue(en), ...faultsOfCatalogue(enLegacy)]).toEqual([]);
  });

  // The pattern does not reach into subfolders, so the permission files stay out.
  const translations = globSync('App/locales/*.json').filter((file) => !/\/en(\.legacy)?\.json$/.test(file));
  it.skipIf(!translations.length).each(translations)('%s says what English says, with the same values', (file) => {
    const english = file.endsWith('.legacy.json') ? enLegacy : en;
    expect(faultsOfTranslation(english, read(file), { blanks: !withoutBlanks.test(file) })).toEqual([]);
  });

  it.each(translations.filter((file) => !unfinished.includes(languageOf(file))))('%s lacks nothing', (file) => {
    const texts = read(file);
    const spanish = read(file.endsWith('.legacy.json') ? 'App/locales/es.legacy.json' : 'App/locales/es.json');
    // A language without an entry in `leftOut` gives `new Set(undefined)`, which is empty, and so
    // needs all the Spanish keys.
    const needed = new Set(Object.keys(spanish)).difference(new Set(leftOut[languageOf(file)]));
    expect([...needed].filter((key) => !(key in texts))).toEqual([]);
  });

  it('are there for every screen that names them', () => {
    // Tests are left out because they hold faulty calls on purpose, like the samples below.
    const sources = globSync('App/**/*.{ts,tsx}').filter((file) => !/\.test\.tsx?$|^App\/locales/.test(file));
    const faults = sources.flatMap((file) => {
      const code = readFileSync(file, 'utf8');
      // Compared as whole sentences, so the entries of `noTexts` must match the checker's wording
      // exactly.
      const names = faultsOfNames(code, en).filter((fault) => !noTexts.includes(fault));
      return [...faultsOfCode(code, { t: en, tLegacy: enLegacy }), ...names].map((fault) => `${file}: ${fault}`);
    });
    expect(faults).toEqual([]);
  });
});

describe('the checker', () => {
  // 'twice' has two blanks in English already, so a translation may have them too; 'open' has
  // none, and there they are a fault.
  const english = { open: 'Deposit {{ asset }}', 'nft.bidMustBeAtLeast': 'At least ', twice: 'One.  Two.' };

  it.each([
    [{ open: '{{ asset }} einzahlen', 'nft.bidMustBeAtLeast': 'Mindestens ' }, []],
    [{ open: '{{asset}} einzahlen' }, []],
    [{ open: '{{ Asset }} einzahlen' }, ['open has the placeholders (Asset) instead of (asset)']],
    [{ open: '{ asset }} einzahlen {{ asset }}' }, ['open has a brace outside a placeholder']],
    [{ 'nft.bidMustBeAtLeast': 'Mindestens' }, ['nft.bidMustBeAtLeast lacks the blank at its end']],
    [{ twice: 'Eins.  Zwei.', open: '{{ asset }}  ein' }, ['open has two blanks in a row']],
    [{ opened: 'Offen' }, ['opened is no English key']],
  ])('%j', (translation: Catalogue, faults) => {
    expect(faultsOfTranslation(english, translation)).toEqual(faults);
  });

  it.each([
    ["t('open', { asset: coin.id })", []],
    ["t('open', { asset })", []],
    ["t('open', values) + t('new', 'Default') + format('x')", []],
    ["t('open')", ["t('open') lacks asset"]],
    ["t('open', { coin: symbol })", ["t('open') lacks asset"]],
    ["tLegacy('open', { asset })", ["tLegacy('open') has no text"]],
    ["<Page heading='nft.bidMustBeAtLeast' /> + t('nft.new', 'Default')", []],
    ["import('./nft.ts') + 'page.nft.bid' + 'nft. Then'", []],
    ['<Page heading="nft.bidMustBe" />', ["'nft.bidMustBe' has no text"]],
  ])('%s', (code, faults) => {
    // The legacy catalogue is empty, so a `tLegacy` call finds no text even for 'open'. Among the
    // names only 'nft' is a known area: 'page.nft.bid' passes, while 'nft.bidMustBe' is reported.
    expect([...faultsOfCode(code, { t: english, tLegacy: {} }), ...faultsOfNames(code, english)]).toEqual(faults);
  });
});
