export type Catalogue = Record<string, string>;

const placeholder = /\{\{\s*(\w+)\s*\}\}/g;

const placeholdersOf = (text: string) =>
  [...new Set([...text.matchAll(placeholder)].map(([, name = '']) => name))].sort();

/** Screens set a value right behind these: the blank at their end is the only one. */
const joined = new Set(['account.addFundsDepositOptions', 'nft.bidMustBeAtLeast']);

/** Faults that a text has by itself, whatever it translates. */
function faultsOfText(text: string): string[] {
  const faults = [];
  if (!text.trim()) faults.push('is empty');
  if (/[{}]/.test(text.replace(placeholder, ''))) faults.push('has a brace outside a placeholder');
  if (/[\t\r]/.test(text)) faults.push('has a tab or a carriage return');
  return faults;
}

export const faultsOfCatalogue = (catalogue: Catalogue) =>
  Object.entries(catalogue).flatMap(([key, text]) => faultsOfText(text).map((fault) => `${key} ${fault}`));

/** `blanks` is false for languages that do not part their words. */
export function faultsOfTranslation(english: Catalogue, translation: Catalogue, { blanks = true } = {}): string[] {
  return Object.entries(translation).flatMap(([key, text]) => {
    const original = english[key];
    if (original === undefined) return [`${key} is no English key`];
    const faults = faultsOfText(text);
    const [expected, found] = [placeholdersOf(original), placeholdersOf(text)].map((names) => names.join(', '));
    if (expected !== found) faults.push(`has the placeholders (${found}) instead of (${expected})`);
    if (blanks && joined.has(key) && !text.endsWith(' ')) faults.push('lacks the blank at its end');
    if (text.startsWith(' ') && !original.startsWith(' ')) faults.push('begins with a blank');
    if (/ {2}/.test(text) && !/ {2}/.test(original)) faults.push('has two blanks in a row');
    return faults.map((fault) => `${key} ${fault}`);
  });
}

const call =
  /(?<![\w.$])(t|tLegacy)\(\s*(?:'((?:[^'\\\n]|\\.)+)'|"([^"\\\n]+)")\s*(,\s*(?:\{((?:[^{}]|\{[^{}]*\})*)\})?)?/g;

/** Texts that code asks for, by name and with the right values: a wrong key shows itself, a missing value is a gap. */
export function faultsOfCode(code: string, catalogues: { t: Catalogue; tLegacy: Catalogue }): string[] {
  const isRenamed = /\bt = [^;\n]*\b(tLegacy|i18n\.t)\b|\btLegacy: t\b|\{ t \} = i18n\b/.test(code);
  return [...code.matchAll(call)].flatMap(([, translate, single, double, more, values]) => {
    const key = single?.replace(/\\(.)/g, '$1') ?? double ?? '';
    const text = catalogues[isRenamed ? 'tLegacy' : (translate as 't' | 'tLegacy')][key];
    // Values that are no plain record, and default texts, are beyond a look at the source.
    const isOpen = (more && values === undefined) || values?.includes('...');
    if (text === undefined) return isOpen ? [] : [`${translate}('${key}') has no text`];
    if (isOpen) return [];
    const missing = placeholdersOf(text).filter((name) => !new RegExp(`\\b${name}\\b`).test(values ?? ''));
    return missing.length ? [`${translate}('${key}') lacks ${missing.join(', ')}`] : [];
  });
}

/** Not the first argument of a call: those are looked at above, and may bring a text of their own. */
const handedOn = /(?<!\b(?:t|tLegacy)\(\s*)(['"])((\w+)\.\w[^'"\s]*)\1/g;

/** Keys also reach their screen as plain text ("nft.redeemed"). What begins like a key and is none shows itself there. */
export function faultsOfNames(code: string, texts: Catalogue): string[] {
  const areas = new Set(Object.keys(texts).flatMap((key) => /^(\w+)\.\w/.exec(key)?.[1] ?? []));
  return [...code.matchAll(handedOn)]
    .filter(([, , key = '', area = '']) => areas.has(area) && !Object.hasOwn(texts, key))
    .map(([, , key]) => `'${key}' has no text`);
}
