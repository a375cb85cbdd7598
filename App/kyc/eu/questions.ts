/*
 * Holds the questions that are answered with one tap, keyed by page, each with its form field and
 * its answers. An answer pairs the word that is stored with a label, which is either a key of the
 * texts or a function that builds the text from the locale. getQuestion gives the entry for a
 * page, and listOptions turns its answers into what the page draws. The imports from form.ts are
 * types only and vanish at run time; that matters because form.ts calls getQuestion while it
 * loads.
 */
import type { LocaleState } from '../../ui/locale/context.ts';
import type { EUKycFormState, EUKycPage } from './form.ts';

export interface MultipleChoiceOption {
  /** What the exchange reads, to the letter. */
  value: string;
  /**
   * Ready to be shown, already in the user's language.
   */
  label: string;
}

/**
 * The title and the disclaimer are keys of the texts, which QuestionPage translates. The order of
 * the answers is the order on the screen.
 */
interface Question {
  title: string;
  /**
   * Where the picked value is stored. Each question needs a field of its own, and the step of the
   * same page in form.ts has to list it if the answer is required.
   */
  field: keyof EUKycFormState;
  answers: Answer[];
  disclaimer?: string;
  /** The one answer that a quiz accepts. */
  correct?: string;
}

/**
 * A label with a number in it depends on how the locale writes numbers, so it is worked out when
 * the options are listed, not when this table is built. It then follows the language in use at
 * that time.
 */
type Label = (locale: LocaleState) => string;
/** A key of the texts, or what works a label out. */
type Answer = [value: string, label: string | Label];

// Sums, as people write them where they live.
const lessThanEuros =
  (amount: number): Label =>
  ({ t, formatNumber }) =>
    t('kycEU.lessThanAmtEuros', { amount: formatNumber(amount) });
/**
 * The amount is formatted first and then put into the translated sentence: 150,000 gives "More
 * than 150,000 EUR" in English.
 */
const moreThanEuros =
  (amount: number): Label =>
  ({ t, formatNumber }) =>
    t('kycEU.moreThanAmtEuros', { amount: formatNumber(amount) });
/**
 * Both ends belong to the range, so the next one has to start one higher: euros(1001, 5000) is
 * followed by euros(5001, 15_000). In English the first reads "1,001 - 5,000 EUR".
 */
const euros =
  (from: number, to: number): Label =>
  ({ formatNumber }) =>
    `${formatNumber(from)} - ${formatNumber(to)} EUR`;

/**
 * Serves counts as well as sums. The unit is glued to the number, so it brings its own blank:
 * fewer(500, ' EUR') puts "500 EUR" into the sentence, fewer(10) just "10".
 */
const fewer =
  (amount: number, unit = ''): Label =>
  ({ t, formatQuantity }) =>
    t('lessThanAmount', { amount: `${formatQuantity(amount)}${unit}` });
/**
 * The counterpart for the open upper end, with the same rule for the unit: more(40) reads "More
 * than 40" in English.
 */
const more =
  (amount: number, unit = ''): Label =>
  ({ t, formatQuantity }) =>
    t('moreThanAmount', { amount: `${formatQuantity(amount)}${unit}` });
/**
 * Unlike euros it sets no blanks around the dash: span(500, 2000) reads "500-2,000 EUR" in
 * English.
 */
const span =
  (from: number, to: number): Label =>
  ({ formatQuantity }) =>
    `${formatQuantity(from)}-${formatQuantity(to)} EUR`;
/**
 * The sign stands before the number in every language; only the digits follow the locale, as in
 * "€50,000" in English.
 */
const priced =
  (amount: number): Label =>
  ({ formatQuantity }) =>
    `€${formatQuantity(amount)}`;

/**
 * Shared by LiquidAssets and AnnualInvestment, so a change here alters both questions. The words
 * on the left are short forms of the labels: "5k-15k" is shown in English as "5,001 - 15,000 EUR".
 * If one of them is changed, answers stored under the old word are emptied and asked again.
 * EstimatedNetWorth has a list of its own, because its lowest step ends at 15,000.
 */
const wealth: Answer[] = [
  ['<1k', lessThanEuros(1000)],
  ['1k-5k', euros(1001, 5000)],
  ['5k-15k', euros(5001, 15_000)],
  ['15k-30k', euros(15_001, 30_000)],
  ['30k-50k', euros(30_001, 50_000)],
  ['50k-150k', euros(50_001, 150_000)],
  ['>150k', moreThanEuros(150_000)],
];
/**
 * Shared by the three pages that ask how many investments were made; they differ only in title and
 * field. The middle two labels are plain keys with the numbers already in their texts, while the
 * outer two are built from a number.
 */
const numbers: Answer[] = [
  ['<10', fewer(10)],
  ['10-20', 'kycEU.10To20'],
  ['20-40', 'kycEU.20To40'],
  ['>40', more(40)],
];
/**
 * For the sums put into crypto and into ETFs. The derivatives page has its own list with other
 * steps.
 */
const invested: Answer[] = [
  ['<500', fewer(500, ' EUR')],
  ['500-2000', span(500, 2000)],
  ['>2000', more(2000, ' EUR')],
];

/**
 * Fills a sentence that names a return and a loss. With one amount given, both are the same: '30%
 * - 60%' stands for the return and for the loss. With two, '5% - 10%' and '10%' read "Return of 5%
 * - 10% / Loss up to 10%" in English. The amounts are finished strings and are not reformatted for
 * the locale.
 */
const scenario =
  (key: string, amount1: string, amount2 = amount1): Label =>
  ({ t }) =>
    t(key, { amount1, amount2 });

/** The questions that one tap answers, by their page. */
const questions: Partial<Record<EUKycPage, Question>> = {
  SourceOfFunds: {
    title: 'kyc.sourceOfYourFunds',
    field: 'sourceOfFunds',
    answers: [
      ['Employment Income', 'employment'],
      ['Savings', 'savings'],
      ['Property Sale', 'propertySale'],
      ['Sale of shares or other investment', 'saleOfSharesOrOtherInvestment'],
      ['Loan', 'loan'],
      ['Company Sale', 'companySale'],
      ['Company Profits / Dividends', 'companyProfitsDividends'],
      ['Inheritance', 'inheritance'],
      ['Gift', 'gift'],
      ['Maturity/surrender of life policy', 'maturitySurrenderOfLifePolicy'],
      ['Crypto Assets Trading', 'cryptoAssetTrading'],
      ['Other', 'other'],
    ],
  },
  SourceOfIncome: {
    title: 'kyc.whatIsYourSourceOfIncome',
    field: 'sourceOfIncome',
    answers: [
      ['Employment', 'employment'],
      ['Company Profits / Dividends / Interest', 'dividendsInterest'],
      ['Business', 'businessIncome'],
      ['Pension', 'pension'],
      ['Rental', 'rentalIncome'],
      ['Inheritance', 'inheritance'],
      ['Other', 'other'],
    ],
  },
  EstimatedNetWorth: {
    title: 'kyc.estimatedNetWorth',
    field: 'estimatedNetWorth',
    answers: [
      ['<15k', lessThanEuros(15_000)],
      ['15k-30k', euros(15_001, 30_000)],
      ['30k-50k', euros(30_001, 50_000)],
      ['50k-150k', euros(50_001, 150_000)],
      ['>150k', moreThanEuros(150_000)],
    ],
  },
  LiquidAssets: {
    title: 'kycEU.whatIsTheValueOfYourLiquidAssetsWithFinancialInstitutions',
    disclaimer: 'kycEU.anAssetIsSaidToBeLiquidIfItIsEasyToSellOrConvert',
    field: 'liquidAssetsValue',
    answers: wealth,
  },
  AnnualInvestment: {
    title: 'kycEU.whatIsTheEstimatedAmountThatYouIntendToInvestWithTovra',
    field: 'annualInvestment',
    answers: wealth,
  },
  InvestingDuration: {
    title: 'kycEU.howLongHaveYouBeenInvesting',
    field: 'howLongInvesting',
    answers: [
      ['Above 12 months', 'kycEU.above12Months'],
      ['Between 6-12 months', 'kycEU.between6To12Months'],
      ['Between 1-6 months', 'kycEU.between1To6Months'],
      ['Never', 'kycEU.never'],
    ],
  },
  NumberOfCryptoInvestments: {
    title: 'kycEU.howManyInvestmentsInCryptoHaveYouDone',
    field: 'experienceInCrypto',
    answers: numbers,
  },
  NumberOfDerivsInvestments: {
    title: 'kycEU.howManyInvestmentsInDerivativesHaveYouDone',
    field: 'experienceInDerivatives',
    answers: numbers,
  },
  NumberOfSharesETFsInvestments: {
    title: 'kycEU.howManyInvestmentsInSharesETFsHaveYouDone',
    field: 'shareEtfExperience',
    answers: numbers,
  },
  CryptoInvestmentQuantity: {
    title: 'kycEU.howMuchHaveYouInvestedInCrypto',
    field: 'howMuchCrypto',
    answers: invested,
  },
  DerivativeInvestmentQuantity: {
    title: 'kyc.howMuchHaveYouInvestedInDerivativesInLast12Months',
    field: 'howMuchDerivatives',
    // The exchange knows the second answer by a smaller sum than it stands for.
    answers: [
      ['less than 1,000EUR', fewer(1000, ' EUR')],
      ['1,000-5,000EUR', span(1001, 10_000)],
      ['10,000-50,000EUR', span(10_001, 50_000)],
      ['more than 50,000EUR', more(50_000, ' EUR')],
    ],
  },
  ETFInvestmentQuantity: {
    title: 'kyc.howMuchHaveYouInvestedInETFsInLast12Months',
    field: 'howMuchSharesEtf',
    answers: invested,
  },
  FinancialEducation: {
    title: 'kyc.whatIsYourLevelOfEducationOrWorkInFinancialSector',
    field: 'levelOfFinancialEducation',
    answers: [
      [
        'I worked in a professional position in the financial sector for at least one year which requires knowledge of the products I want to trade with the Company',
        'kyc.workedProfessionallyInFinancialSectorForAtLeastOneYear',
      ],
      ['I have attended relevant seminars', 'kyc.iHaveAttendedRelevantSeminars'],
      ['I have academic degrees in the financial service area', 'kyc.iHaveAcademicDegressInFinancialServices'],
      ['None of the above', 'kyc.noneOfTheAbove'],
    ],
  },
  QuizMaxAmountToTrade: {
    title: 'kyc.quizMaxAmountToTradeQuestion',
    field: 'maxAmountToTrade',
    correct: '50000',
    answers: [
      ['50000', priced(50_000)],
      ['25000', priced(25_000)],
      ['10000', priced(10_000)],
    ],
  },
  QuizClosingOrderToLimitLosses: {
    title: 'kyc.whatTypeOfClosingOrderCanLimitLossesWhenTrading',
    field: 'limitLossWhileTrading',
    correct: 'A stop loss order',
    answers: [
      ['A stop loss order', 'kyc.aStopLossOrder'],
      ['A take profit order', 'kyc.aTakeProfitOrder'],
      ['No such order exists', 'kyc.noSuchOrderExists'],
    ],
  },
  QuizPendingOrder: {
    title: 'kyc.whatIsAPendingOrder',
    field: 'pendingOrder',
    correct: 'An order pending for execution',
    answers: [
      ['An order pending for execution', 'kyc.anOrderPendingExecution'],
      ['An order either to buy or sell at the maximum price available', 'kyc.anOrderToBuyOrSellAtMaxPrice'],
      // Two blanks after "to".
      ['An order to  buy or sell at market best available price', 'kyc.anOrderToBuyOrSellAtBestPrice'],
    ],
  },
  AccountPurpose: {
    title: 'kyc.accountPurpose',
    field: 'accountPurpose',
    answers: [
      ['Hedging', 'kyc.hedging'],
      ['Speculative Trading', 'kyc.speculativeTrading'],
      ['Capital maintenance', 'kyc.capitalMaintenance'],
      ['NFT', 'kyc.buyingSellingNFTs'],
      ['Additional Income', 'kyc.additionalIncome'],
    ],
  },
  PositionDuration: {
    title: 'kyc.howLongWillYourTovraPositionsBeOpen',
    field: 'positionDuration',
    answers: [
      ['short', 'kyc.upTo24Hours'],
      ['weeks', 'kyc.upToAFewWeeks'],
      ['few_years', 'kyc.upTo5Years'],
      ['over_5_years', 'kyc.over5Years'],
    ],
  },
  RiskRewardRatio: {
    title: 'kyc.whatIsTheRiskRewardThatBestDescribesYourInvestmentExpectations',
    disclaimer: 'kyc.riskRewardScenarioDisclaimer',
    field: 'riskRewardRatio',
    answers: [
      ['60-100', scenario('kyc.returnOfAmount1andLossUpToAmount2', '60% - 100%', '100%')],
      ['30-60', scenario('kyc.returnOfAmount1andLossOfAmount2', '30% - 60%')],
      ['10-30', scenario('kyc.returnOfAmount1andLossOfAmount2', '10% - 30%')],
      ['5-10', scenario('kyc.returnOfAmount1andLossUpToAmount2', '5% - 10%', '10%')],
    ],
  },
  RiskProfile: {
    title: 'kyc.chooseYourRiskProfileThatDescribesYou',
    field: 'riskProfile',
    answers: [
      ['high', 'kyc.highRiskTakerWillingToLoseItAll'],
      ['medium', 'kyc.normalRiskTakerWillToLoseHalf'],
      ['low', 'kyc.lowRiskTakerWillingToLoseSmallAmount'],
    ],
  },
};

/**
 * Gives undefined for pages that are not one-tap questions, such as Employment. Callers rely on
 * that: QuestionPage then draws nothing, and form.ts leaves the page out when it collects the
 * offered answers.
 */
export const getQuestion = (page: EUKycPage) => questions[page];

/**
 * A string label is looked up in the texts, a function is called with the locale. So ['Savings',
 * 'savings'] becomes the value "Savings" with the translation of "savings", and ['<10', fewer(10)]
 * the value "<10" with a sentence built around 10. The value passes through unchanged, and the
 * order is kept.
 */
export const listOptions = ({ answers }: Question, locale: LocaleState): MultipleChoiceOption[] =>
  answers.map(([value, label]) => ({ value, label: typeof label === 'string' ? locale.t(label) : label(locale) }));
