/*
 * Describes as plain data how each currency can be wired, so that the same pages serve all stacks.
 * `useWireFlow` looks a stack up by its name and hands it to the pages, and `startWireForm` builds
 * the first form from its `fields`, its coin and whether it asks for the amount itself. On the way
 * through, the stack is passed to `findNextWirePage` together with the current page. The review
 * reads the fee and the partner from it. Pieces that several stacks share stand above the table
 * and are spread into it.
 */
import { FiatWireWithdraws } from '../../wallet/enums.ts';
import type { WireWithdrawForm } from '../wireInstructions.ts';

/** What a page of a wire withdrawal is about. */
export type WirePage =
  | 'savedAddress'
  | 'bank'
  | 'beneficiaryAddress'
  | 'intermediaryBank'
  | 'intermediaryAddress'
  | 'brazilianTax'
  | 'argentineTax'
  | 'furtherCredit'
  | 'reference'
  | 'name'
  | 'amount'
  | 'terms'
  | 'review'
  | 'checkEmail'
  | 'code';

/** Which of its fields the page about the bank shows, and what it calls them. */
export interface WireBankFields {
  /**
   * Set for GBP and EUR, whose account numbers are called IBANs. The other stacks leave it out.
   */
  accountNumberTranslationKey?: string;
  /**
   * The same form field, `identifierCode`, goes by different names: a routing number for domestic
   * USD, a BSB number for domestic AUD, a SWIFT or BIC code for international wires.
   */
  identifierCodeTranslationKey?: string;
  /** Never required. */
  inclBankName?: boolean;
  /**
   * Set by both ways to wire BRL.
   */
  inclBankCode?: boolean;
  /**
   * Each stack that sets this also begins with an empty `bankAddress`. The reverse does not hold:
   * international BRL and ARS do not show the field but still send its key, empty.
   */
  inclBankAddress?: boolean;
  /**
   * Only domestic BRL sets it, and its form begins with a `bankBranchNumber` to match.
   */
  inclBankBranchNumber?: boolean;
  /**
   * Set for domestic BRL, which names no label for an identifier either. Its instructions carry a
   * tax number and a bank code instead of a "swift-code".
   */
  noIdentifierRequired?: boolean;
  /**
   * Set for ARS alone. The form still has its empty account number and identifier, and their keys
   * are still sent.
   */
  justBeneficiaryName?: boolean;
}

/** What a wire costs, in its own currency. The exchange takes it off what arrives. */
export interface WireFee {
  /**
   * In the same unit as the amount, because the review adds the two parts up as `fixed + share *
   * size`. The share is a fraction and no percentage: 0.01 of 5000 is 50, which with a fixed 100
   * makes 150.
   */
  fixed: number;
  /** Of the amount. */
  share: number;
  /**
   * Like `text` and `note`, a translation key and not the words themselves. The review shows
   * `title` and `text` in the prompt behind the fee's info button.
   */
  title: string;
  text: string;
  /** On the page with the terms. */
  note: string;
}

/** One way to wire one currency. */
export interface WireStack {
  /** Absent where the route's parameters name one of several. */
  coin?: string;
  /**
   * Goes into the instructions together with the coin, and both matter: WIRE yields a
   * "routing-number" for USD, a "bsb-number" for AUD and a "swift-code" for ARS. While an account
   * is being saved, `useWireFlow` puts `savedAs` in its place if there is one. Domestic BRL thus
   * pays as BRAZILIAN_WIRE but saves as WIRE.
   */
  transferType: FiatWireWithdraws;
  /** A bank account that is only saved may go by another type. */
  savedAs?: FiatWireWithdraws;
  /** By route, in the order of the way through them. */
  pages: Record<string, WirePage>;
  /** The fields beside those of all wires. Whatever a form begins with is sent, even empty. */
  fields?: Partial<WireWithdrawForm>;
  /**
   * Concerns what the page shows. What an untouched form contains is up to `fields`, so a change
   * to one often calls for a look at the other.
   */
  bank: WireBankFields;
  /** The texts of the terms, by platform. */
  terms: { TOVRA_COM: string; TOVRA_US: string };
  /**
   * Present for BRL and ARS. Without it the review has no row for a fee; with it the row still
   * waits for an amount above zero.
   */
  fee?: WireFee;
  /** Somebody else pays it out. */
  hasPartner?: boolean;
  /** Asks for the amount itself, and for the name only of a bank account that is saved. */
  asksAmount?: boolean;
  /** What is said where the intermediary's address may be left out. */
  intermediaryNote?: string;
}

/**
 * Several stacks refer to this very object, and `startWireForm` copies `fields` only one level
 * deep, so forms share it as well. Replace an address as a whole: a change made in place would
 * reach the other stacks and every later form. Domestic USD spreads it into an object of its own
 * to preset the country.
 */
const noAddress = { addressLine1: '', addressLine2: '', city: '', countryCode: '', postalCode: '', state: '' };
/**
 * In an untouched form the bank's name and code are sent as empty values, while the empty address
 * adds no key. ARS includes these fields although no page of its stack asks for an intermediary,
 * because their keys are expected there too.
 */
const intermediary = { intermediaryBankName: '', intermediaryIdentifierCode: '', intermediaryAddress: noAddress };

/**
 * Spread into `bank` by each stack of type WIRE_INTERNATIONAL, and by no other.
 */
const swift = { identifierCodeTranslationKey: 'wireTransfers.swiftBICCode' };
/**
 * Shared by five stacks: the one without a coin, GBP, EUR and both for AUD. A change here alters
 * the terms of them all.
 */
const mostTerms = { TOVRA_COM: 'wireTransfers.usdTerms', TOVRA_US: 'wireTransfers.tovraUSAUDTerms' };

/**
 * What both ways to wire BRL have in common. It is spread first, so a stack can override any of
 * it. A wire of 2000 costs 10 + 0.003 * 2000 = 16. The international way asks for the amount on a
 * page of its own, so its form begins without one even if the route brings a size.
 */
const brazilian = {
  coin: 'BRL',
  terms: { TOVRA_COM: 'wireTransfers.brlTerms', TOVRA_US: 'wireTransfers.brlTovraUSTerms' },
  fee: {
    fixed: 10,
    share: 0.003,
    title: 'wireTransfers.brlWithdrawalFee',
    text: 'wireTransfers.brlWireWithdrawalFee',
    note: 'wireTransfers.brlWithdrawsSubjectToFees',
  },
};

/** By the route of each, which mailed links close. */
export const wireStacks = {
  DomesticUSDWireTransferStack: {
    coin: 'USD',
    transferType: FiatWireWithdraws.WIRE,
    pages: {
      DomesticUSDSelectWireAddress: 'savedAddress',
      DomesticUSDWireBankInfo: 'bank',
      DomesticUSDWireBeneficiaryAddress: 'beneficiaryAddress',
      DomesticUSDWireCreditInfo: 'furtherCredit',
      DomesticUSDWireReference: 'reference',
      DomesticUSDWireInfoName: 'name',
      DomesticUSDWireTerms: 'terms',
      DomesticUSDWireReview: 'review',
      DomesticUSDWireCheckEmail: 'checkEmail',
      DomesticUSDWireMFAEntry: 'code',
    },
    fields: { bankAddress: '', beneficiaryAddress: { ...noAddress, countryCode: 'USA' } },
    bank: { identifierCodeTranslationKey: 'wireTransfers.routingNumber', inclBankAddress: true },
    terms: { TOVRA_COM: 'wireTransfers.usdTerms', TOVRA_US: 'wireTransfers.tovraUSUsdTermsUpdate02012022' },
  },

  IntlUSDWireWithdrawStack: {
    coin: 'USD',
    transferType: FiatWireWithdraws.WIRE_INTERNATIONAL,
    pages: {
      IntlUSDSelectWireAddress: 'savedAddress',
      IntlUSDWireWithdrawBankInfo: 'bank',
      IntlUSDWireWithdrawBeneficiaryAddress: 'beneficiaryAddress',
      IntlUSDWireWithdrawIntermediaryBankInfo: 'intermediaryBank',
      IntlUSDWireWithdrawIntermediaryAddress: 'intermediaryAddress',
      IntlUSDWireWithdrawFurtherCreditInfo: 'furtherCredit',
      IntlUSDWireWithdrawReference: 'reference',
      IntlUSDWireInfoName: 'name',
      IntlUSDWireWithdrawTerms: 'terms',
      IntlUSDWireWithdrawReview: 'review',
      IntlUSDWireWithdrawCheckEmail: 'checkEmail',
      IntlUSDWireWithdrawMFAEntry: 'code',
    },
    fields: { bankAddress: '', beneficiaryAddress: noAddress, ...intermediary },
    bank: { ...swift, inclBankName: true, inclBankAddress: true },
    terms: { TOVRA_COM: 'wireTransfers.usdTerms', TOVRA_US: 'wireTransfers.tovraUSUsdTerms' },
    intermediaryNote: 'wireTransfers.stronglyRecommendIntermediaryBankInfo',
  },

  // Canadian dollars, Swiss francs and Hong Kong dollars.
  IntlFiatWireWithdrawStack: {
    transferType: FiatWireWithdraws.WIRE_INTERNATIONAL,
    pages: {
      IntlFiatSelectWireAddress: 'savedAddress',
      IntlFiatWireWithdrawBankInfo: 'bank',
      IntlFiatWireWithdrawBeneficiaryAddress: 'beneficiaryAddress',
      IntlFiatWireWithdrawIntermediaryBankInfo: 'intermediaryBank',
      IntlFiatWireWithdrawIntermediaryAddress: 'intermediaryAddress',
      IntlFiatWireWithdrawFurtherCreditInfo: 'furtherCredit',
      IntlFiatWireWithdrawReference: 'reference',
      IntlFiatWireInfoName: 'name',
      IntlFiatWireWithdrawTerms: 'terms',
      IntlFiatWireWithdrawReview: 'review',
      IntlFiatWireWithdrawCheckEmail: 'checkEmail',
      IntlFiatWireWithdrawMFAEntry: 'code',
    },
    fields: { bankAddress: '', beneficiaryAddress: noAddress, ...intermediary },
    bank: { ...swift, inclBankName: true, inclBankAddress: true },
    terms: mostTerms,
  },

  IntlGBPWireWithdrawStack: {
    coin: 'GBP',
    transferType: FiatWireWithdraws.WIRE_INTERNATIONAL,
    pages: {
      IntlGBPSelectWireAddress: 'savedAddress',
      IntlGBPWireWithdrawBankInfo: 'bank',
      IntlGBPWireWithdrawBeneficiaryAddress: 'beneficiaryAddress',
      IntlGBPWireWithdrawIntermediaryBankInfo: 'intermediaryBank',
      IntlGBPWireWithdrawIntermediaryAddress: 'intermediaryAddress',
      IntlGBPWireWithdrawFurtherCreditInfo: 'furtherCredit',
      IntlGBPWireWithdrawReference: 'reference',
      IntlGBPWireInfoName: 'name',
      IntlGBPWireWithdrawTerms: 'terms',
      IntlGBPWireWithdrawReview: 'review',
      IntlGBPWireWithdrawCheckEmail: 'checkEmail',
      IntlGBPWireWithdrawMFAEntry: 'code',
    },
    fields: { bankAddress: '', beneficiaryAddress: noAddress, ...intermediary },
    bank: { ...swift, accountNumberTranslationKey: 'wireTransfers.IBAN', inclBankName: true, inclBankAddress: true },
    terms: mostTerms,
  },

  IntlEURWireWithdrawStack: {
    coin: 'EUR',
    transferType: FiatWireWithdraws.WIRE_INTERNATIONAL,
    pages: {
      IntlEURSelectWireAddress: 'savedAddress',
      IntlEURWireWithdrawBankInfo: 'bank',
      IntlEURWireWithdrawBeneficiaryAddress: 'beneficiaryAddress',
      IntlEURWireWithdrawFurtherCreditInfo: 'furtherCredit',
      IntlEURWireWithdrawReference: 'reference',
      IntlEURWireInfoName: 'name',
      IntlEURWireWithdrawTerms: 'terms',
      IntlEURWireWithdrawReview: 'review',
      IntlEURWireWithdrawCheckEmail: 'checkEmail',
      IntlEURWireWithdrawMFAEntry: 'code',
    },
    fields: { bankAddress: '', beneficiaryAddress: noAddress },
    bank: { ...swift, accountNumberTranslationKey: 'wireTransfers.sepaIBAN', inclBankAddress: true },
    terms: mostTerms,
  },

  DomesticBRLWireWithdrawStack: {
    ...brazilian,
    transferType: FiatWireWithdraws.BRAZILIAN_WIRE,
    // The exchange knows saved accounts by this type, and finds the tax number under "swift-code" then.
    savedAs: FiatWireWithdraws.WIRE,
    pages: {
      DomesticBRLSelectWireAddress: 'savedAddress',
      DomesticBRLWireWithdrawBankInfo: 'bank',
      DomesticBRLWireWithdrawTaxForm: 'brazilianTax',
      DomesticBRLWireWithdrawFurtherCreditInfo: 'furtherCredit',
      DomesticBRLWireWithdrawReference: 'reference',
      DomesticBRLWireInfoName: 'name',
      DomesticBRLWireWithdrawTerms: 'terms',
      DomesticBRLWireWithdrawReview: 'review',
      DomesticBRLWireWithdrawCheckEmail: 'checkEmail',
      DomesticBRLWireWithdrawMFAEntry: 'code',
    },
    fields: { bankBranchNumber: '', bankCode: '', bankName: '' },
    bank: { inclBankName: true, inclBankCode: true, inclBankBranchNumber: true, noIdentifierRequired: true },
  },

  IntlBRLWireWithdrawStack: {
    ...brazilian,
    transferType: FiatWireWithdraws.WIRE_INTERNATIONAL,
    pages: {
      IntlBRLSelectWireAddress: 'savedAddress',
      IntlBRLWireWithdrawBankInfo: 'bank',
      IntlBRLWireWithdrawIntermediaryBankInfo: 'intermediaryBank',
      IntlBRLWireWithdrawIntermediaryAddress: 'intermediaryAddress',
      IntlBRLWireWithdrawFurtherCreditInfo: 'furtherCredit',
      IntlBRLWireWithdrawReference: 'reference',
      IntlBRLWireInfoName: 'name',
      IntlBRLWireWithdrawAmount: 'amount',
      IntlBRLWireWithdrawTaxForm: 'brazilianTax',
      IntlBRLWireWithdrawTerms: 'terms',
      IntlBRLWireWithdrawReview: 'review',
      IntlBRLWireWithdrawCheckEmail: 'checkEmail',
      IntlBRLWireWithdrawMFAEntry: 'code',
    },
    fields: { bankAddress: '', ...intermediary },
    bank: { ...swift, inclBankName: true, inclBankCode: true },
    asksAmount: true,
  },

  DomesticAUDWireWithdrawStack: {
    coin: 'AUD',
    transferType: FiatWireWithdraws.WIRE,
    pages: {
      DomesticAUDSelectWireAddress: 'savedAddress',
      DomesticAUDWireWithdrawBankInfo: 'bank',
      DomesticAUDWireWithdrawBeneficiaryAddress: 'beneficiaryAddress',
      DomesticAUDWireWithdrawFurtherCreditInfo: 'furtherCredit',
      DomesticAUDWireWithdrawReference: 'reference',
      DomesticAUDWireInfoName: 'name',
      DomesticAUDWireWithdrawTerms: 'terms',
      DomesticAUDWireWithdrawReview: 'review',
      DomesticAUDWireWithdrawCheckEmail: 'checkEmail',
      DomesticAUDWireWithdrawMFAEntry: 'code',
    },
    fields: { beneficiaryAddress: noAddress },
    bank: { identifierCodeTranslationKey: 'wireTransfers.bsbNumber' },
    terms: mostTerms,
    hasPartner: true,
  },

  IntlAUDWireWithdrawStack: {
    coin: 'AUD',
    transferType: FiatWireWithdraws.WIRE_INTERNATIONAL,
    pages: {
      IntlAUDSelectWireAddress: 'savedAddress',
      IntlAUDWireWithdrawBankInfo: 'bank',
      IntlAUDWireWithdrawBeneficiaryAddress: 'beneficiaryAddress',
      IntlAUDWireWithdrawIntermediaryBankInfo: 'intermediaryBank',
      IntlAUDWireWithdrawIntermediaryAddress: 'intermediaryAddress',
      IntlAUDWireWithdrawFurtherCreditInfo: 'furtherCredit',
      IntlAUDWireWithdrawReference: 'reference',
      IntlAUDWireInfoName: 'name',
      IntlAUDWireWithdrawTerms: 'terms',
      IntlAUDWireWithdrawReview: 'review',
      IntlAUDWireWithdrawCheckEmail: 'checkEmail',
      IntlAUDWireWithdrawMFAEntry: 'code',
    },
    fields: { bankAddress: '', beneficiaryAddress: noAddress, ...intermediary },
    bank: { ...swift, inclBankName: true, inclBankAddress: true },
    terms: mostTerms,
    hasPartner: true,
  },

  // The account behind the number on file gets the money: nothing but the holder's name is asked for.
  DomesticARSWireWithdrawStack: {
    coin: 'ARS',
    transferType: FiatWireWithdraws.WIRE,
    pages: {
      DomesticARSSelectWireAddress: 'savedAddress',
      DomesticARSWireWithdrawBankInfo: 'bank',
      DomesticARSWireWithdrawTaxForm: 'argentineTax',
      DomesticARSWireWithdrawFurtherCreditInfo: 'furtherCredit',
      DomesticARSWireWithdrawReference: 'reference',
      DomesticARSWireInfoName: 'name',
      DomesticARSWireWithdrawTerms: 'terms',
      DomesticARSWireWithdrawReview: 'review',
      DomesticARSWireWithdrawCheckEmail: 'checkEmail',
      DomesticARSWireWithdrawMFAEntry: 'code',
    },
    fields: { bankAddress: '', ...intermediary },
    bank: { justBeneficiaryName: true },
    terms: { TOVRA_COM: 'wireTransfers.arsTerms', TOVRA_US: 'wireTransfers.arsTovraUSTerms' },
    fee: {
      fixed: 100,
      share: 0.01,
      title: 'wireTransfers.arsWithdrawalFee',
      text: 'wireTransfers.arsWireWithdrawalFee',
      note: 'wireTransfers.arsWithdrawsSubjectToFees',
    },
  },
} satisfies Record<string, WireStack>;
/**
 * The exact names survive because the table is checked with `satisfies`; annotated as a Record it
 * would leave plain `string` here. `flow.ts` looks up the route parameters by these names, so a
 * new stack needs an entry in `RootRoutes` as well.
 */
export type WireStackName = keyof typeof wireStacks;
