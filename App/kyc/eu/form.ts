import { useForm } from '../../ui/form/useForm.ts';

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

export const useInitialEuKycRoute = () => getInitialEUKycPage(useEUKycForm()[0]);
