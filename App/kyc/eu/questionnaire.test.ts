import { expect, test } from 'vitest';
import { LocaleManager } from '../../ui/locale/LocaleManager.ts';
import { type EUKycFormState, euKycPages, getInitialEUKycPage, initialEUKycForm } from './form.ts';
import { getQuestion } from './questions.ts';

const answered = Object.fromEntries(
  Object.keys(initialEUKycForm).map((field) => [field, 'x']),
) as unknown as EUKycFormState;

test.each([
  [initialEUKycForm, 'Demographics'],
  [{ ...answered, placeOfBirth: '' }, 'Demographics'],
  [{ ...answered, confirmedWillUpdateFatcaUs: false }, 'FactaUsReportablePerson'],
  [{ ...answered, employer: '' }, 'Employment'],
  [{ ...answered, estimatedNetWorth: '', positionDuration: '' }, 'EstimatedNetWorth'],
  [{ ...answered, riskProfile: '', marketing: false }, 'EUIdVerification'],
])('whoever left goes on at the first open question: %#', (form, page) => expect(getInitialEUKycPage(form)).toBe(page));

test('every question has a field of its own, and answers in the reader’s language', () => {
  const asked = euKycPages.flatMap((page) => getQuestion(page) ?? []);
  expect(asked).toHaveLength(20);
  expect(new Set(asked.map(({ field }) => field)).size).toBe(20);
  const locale = LocaleManager.getLocaleState();
  for (const { title, options, correct, disclaimer } of asked) {
    const answers = options(locale);
    for (const text of [locale.t(title), ...answers.map(({ label }) => label), disclaimer ? locale.t(disclaimer) : 'x'])
      expect(text).not.toMatch(/^$|^kyc|\{\{/);
    if (correct) expect(answers.map(({ value }) => value)).toContain(correct);
  }
});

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
] as const)('%s, answer %i: the exchange reads "%s", the user "%s"', (page, index, value, label) =>
  expect(getQuestion(page)?.options(LocaleManager.getLocaleState())[index]).toEqual({ value, label }),
);
