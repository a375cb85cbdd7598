import { useEffect, useEffectEvent, useState } from 'react';
import { useForm } from '../../ui/form/useForm.ts';
import { declarations, employmentStatuses, industries } from './profile.ts';
import { getQuestion } from './questions.ts';

/** All answers of the questionnaire. They are sent under these names and in this order, and outlive a restart. */
export const initialEUKycForm = {
  accountPurpose: '',
  annualIncome: '',
  annualInvestment: '',
  experienceInCrypto: '',
  experienceInDerivatives: '',
  howLongInvesting: '',
  howMuchCrypto: '',
  howMuchDerivatives: '',
  howMuchSharesEtf: '',
  confirmedWillUpdateFatcaUs: false,
  employer: '',
  employmentStatus: '',
  estimatedNetWorth: '',
  fatcaUSReportablePerson: '',
  industry: '',
  levelOfFinancialEducation: '',
  limitLossWhileTrading: '',
  liquidAssetsValue: '',
  // Nobody asks for it.
  marketing: false,
  maxAmountToTrade: '',
  nationality: '',
  pendingOrder: '',
  pepQuestion: '',
  positionDuration: '',
  placeOfBirth: '',
  qualifiedExperience: '',
  riskRewardRatio: '',
  riskProfile: '',
  sourceOfFunds: '',
  sourceOfIncome: '',
  shareEtfExperience: '',
};

export type EUKycFormState = typeof initialEUKycForm;
type Field = keyof EUKycFormState;

export function useEUKycForm(): [form: EUKycFormState, update: (answers: Partial<EUKycFormState>) => void] {
  const [form, , replace] = useForm<EUKycFormState>();
  return [form, replace];
}

/** The way through the questionnaire, and what each page has to find out before the next one is opened. */
const steps = {
  Demographics: ['placeOfBirth', 'nationality'],
  FactaUsReportablePerson: ['fatcaUSReportablePerson', 'confirmedWillUpdateFatcaUs'],
  PoliticallyExposedPerson: ['pepQuestion'],
  SourceOfFunds: ['sourceOfFunds'],
  SourceOfIncome: ['sourceOfIncome'],
  EstimatedNetWorth: ['estimatedNetWorth'],
  LiquidAssets: ['liquidAssetsValue'],
  AnnualInvestment: ['annualInvestment'],
  Employment: ['annualIncome', 'employer', 'employmentStatus', 'industry'],
  Experience: ['qualifiedExperience'],
  InvestingDuration: ['howLongInvesting'],
  NumberOfCryptoInvestments: ['experienceInCrypto'],
  NumberOfDerivsInvestments: ['experienceInDerivatives'],
  NumberOfSharesETFsInvestments: ['shareEtfExperience'],
  CryptoInvestmentQuantity: ['howMuchCrypto'],
  DerivativeInvestmentQuantity: ['howMuchDerivatives'],
  ETFInvestmentQuantity: ['howMuchSharesEtf'],
  FinancialEducation: ['levelOfFinancialEducation'],
  QuizMaxAmountToTrade: ['maxAmountToTrade'],
  QuizClosingOrderToLimitLosses: ['limitLossWhileTrading'],
  QuizPendingOrder: ['pendingOrder'],
  AccountPurpose: ['accountPurpose'],
  PositionDuration: ['positionDuration'],
  RiskRewardRatio: ['riskRewardRatio'],
  // The exchange does without this one.
  RiskProfile: [],
  EUIdVerification: [],
} satisfies Record<string, Field[]>;

export type EUKycPage = keyof typeof steps;
export const euKycPages = Object.keys(steps) as EUKycPage[];

export const getNextEUKycPage = (page: EUKycPage): string =>
  euKycPages[euKycPages.indexOf(page) + 1] ?? 'EUIdVerification';

/** Where somebody who left goes on: the first question without an answer, whatever comes after it. */
export const getInitialEUKycPage = (form: EUKycFormState) =>
  euKycPages.find((page) => steps[page].some((field) => !form[field])) ?? 'EUIdVerification';

/** The answers that can be picked. Those of all other fields are typed. */
const offered: Partial<Record<Field, readonly string[]>> = {
  ...Object.fromEntries(
    euKycPages.flatMap((page) => {
      const question = getQuestion(page);
      return question ? [[question.field, question.answers.map(([value]) => value)]] : [];
    }),
  ),
  ...Object.fromEntries(Object.entries(declarations).map(([field, words]) => [field, Object.values(words)])),
  employmentStatus: employmentStatuses.map(([value]) => value),
  industry: industries.map(([value]) => value),
};

/** Empties what an older version has stored and this one no longer offers. */
export const findLapsedAnswers = (form: EUKycFormState): Partial<EUKycFormState> =>
  Object.fromEntries(
    Object.entries(form)
      .filter(([field, answer]) => answer && offered[field as Field]?.includes(String(answer)) === false)
      .map(([field]) => [field, '']),
  );

/** Gives the first page, once: while the questionnaire is open, the user moves on by answering. */
export function useBegunEUKyc(): EUKycPage {
  const [form, update] = useEUKycForm();
  const [{ lapsed, firstPage }] = useState(() => {
    const lapsed = findLapsedAnswers(form);
    return { lapsed, firstPage: getInitialEUKycPage({ ...form, ...lapsed }) };
  });
  const forget = useEffectEvent(() => {
    if (Object.keys(lapsed).length) update(lapsed);
  });
  useEffect(() => forget(), []);
  return firstPage;
}
