/*
 * Tests the rules of the questionnaire without drawing a page: where a user resumes, which stored
 * answers lapse, and what the questions offer. The cases start from a form with every needed
 * answer and blank out or replace single fields. Labels are worked out with the real
 * LocaleManager, so missing texts show up here.
 */
import { expect, test } from 'vitest';
import { LocaleManager } from '../../ui/locale/LocaleManager.ts';
import { euKycPages, findLapsedAnswers, getInitialEUKycPage, initialEUKycForm } from './form.ts';
import { getQuestion, listOptions } from './questions.ts';
import { answeredEUKycForm as answered } from './testing.ts';

// With two gaps the earlier page wins, so EstimatedNetWorth comes before PositionDuration. The
// last case shows that riskProfile and marketing hold nobody back, as no step asks for them.
test.each([
  [initialEUKycForm, 'Demographics'],
  [{ ...answered, placeOfBirth: '' }, 'Demographics'],
  [{ ...answered, confirmedWillUpdateFatcaUs: false }, 'FactaUsReportablePerson'],
  [{ ...answered, employer: '' }, 'Employment'],
  [{ ...answered, estimatedNetWorth: '', positionDuration: '' }, 'EstimatedNetWorth'],
  [{ ...answered, riskProfile: '', marketing: false }, 'EUIdVerification'],
])('whoever left goes on at the first open question: %#', (form, page) => expect(getInitialEUKycPage(form)).toBe(page));

test('what is no longer offered is asked again, and what was typed is kept', () => {
  // Empty fields are no lapsed answers, so even the blank form yields nothing to clear.
  expect([initialEUKycForm, answered].map(findLapsedAnswers)).toEqual([{}, {}]);
  // "No" lapses for pepQuestion because that declaration is stored in lower case; only
  // qualifiedExperience uses the capital.
  const lapsed = { estimatedNetWorth: '<10k', industry: 'Falconry', pepQuestion: 'No', riskProfile: 'none' };
  const empty = { estimatedNetWorth: '', industry: '', pepQuestion: '', riskProfile: '' };
  // The employer is typed and has no list to be compared with, so "Falcons" is not in the result.
  expect(findLapsedAnswers({ ...answered, employer: 'Falcons', ...lapsed })).toEqual(empty);
});

test('every question has a field of its own, and answers in the reader’s language', () => {
  const asked = euKycPages.flatMap((page) => getQuestion(page) ?? []);
  // The 26 pages less the six that have a component of their own.
  expect(asked).toHaveLength(20);
  // Two questions with one field would overwrite each other's answer.
  expect(new Set(asked.map(({ field }) => field)).size).toBe(20);
  const locale = LocaleManager.getLocaleState();
  for (const question of asked) {
    const { title, correct, disclaimer } = question;
    const answers = listOptions(question, locale);
    // The pattern rejects an empty text, a key that came back untranslated and a placeholder that
    // was not filled in. The "x" passes it where a question has no disclaimer.
    for (const text of [locale.t(title), ...answers.map(({ label }) => label), disclaimer ? locale.t(disclaimer) : 'x'])
      expect(text).not.toMatch(/^$|^kyc|\{\{/);
    // A quiz whose right answer is not on offer could not be passed.
    if (correct) expect(answers.map(({ value }) => value)).toContain(correct);
  }
});

// Pins value and label together, since they may differ on purpose, as in the second answer on
// derivatives. "as const" keeps the page names literal, which getQuestion requires.
test.each([
  ['EstimatedNetWorth', 1, '15k-30k', '15,001 - 30,000 EUR'],
  ['LiquidAssets', 0, '<1k', 'Less than 1,000 EUR'],
  ['AnnualInvestment', 6, '>150k', 'More than 150,000 EUR'],
  ['NumberOfCryptoInvestments', 3, '>40', 'More than 40'],
  ['ETFInvestmentQuantity', 1, '500-2000', '500-2,000 EUR'],
  ['DerivativeInvestmentQuantity', 1, '1,000-5,000EUR', '1,001-10,000 EUR'],
  ['QuizMaxAmountToTrade', 0, '50000', '€50,000'],
  ['AccountPurpose', 3, 'NFT', 'Buying/Selling NFTs'],
  ['RiskRewardRatio', 3, '5-10', 'Return of 5% - 10% / Loss up to 10%'],
] as const)('%s, answer %i: the exchange reads "%s", the user "%s"', (page, index, value, label) => {
  const question = getQuestion(page);
  expect(question && listOptions(question, LocaleManager.getLocaleState())[index]).toEqual({ value, label });
});
