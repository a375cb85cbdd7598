/*
 * Holds the fixed answers of the declarations and of the employment page, each as the word that is
 * stored beside the key of its text. The pages draw their choices from these lists, and form.ts
 * uses the same lists to find stored answers that are no longer offered.
 */
import type { SelectorOption } from '../../ui/pages/selectorOptions.ts';

// The exchange knows the answers by these words; the texts beside them are for the user.

type Option = [value: string, text: string];

/** "No" and "yes" of each declaration. */
export const declarations = {
  fatcaUSReportablePerson: { no: 'no', yes: 'yes' },
  pepQuestion: { no: 'no', yes: 'yes' },
  qualifiedExperience: { no: 'No', yes: 'Yes' },
};

/**
 * Changing a first word here makes answers stored under the old one lapse: findLapsedAnswers
 * empties them, and the user is asked again on the Employment page.
 */
export const employmentStatuses: Option[] = [
  ['Employed', 'kycEU.employed'],
  ['SelfEmployed', 'kycEU.selfEmployed'],
  ['Unemployed', 'kycEU.unemployed'],
  ['Retired', 'kycEU.retired'],
  ['Student', 'kycEU.student'],
];

/**
 * The first words keep their exact spelling, such as the single blank in "Export/ Import". The
 * order is the one handed to the list.
 */
export const industries: Option[] = [
  ['Accounting', 'kycEU.accounting'],
  ['Admin / Secretarial', 'kycEU.adminSecretarial'],
  ['Agriculture', 'kycEU.agriculture'],
  ['Hospitality', 'kycEU.hospitality'],
  ['Creative / Media / Marketing / PR / Advertising', 'kycEU.creativeMediaMarketingPrAdvertising'],
  ['Defence / Military', 'kycEU.defenceMilitary'],
  ['Education', 'kycEU.education'],
  ['Legal', 'kycEU.legal'],
  ['Energy / Natural Resources / Mining', 'kycEU.energyNaturalResourcesMining'],
  ['Engineering / Manufacturing', 'kycEU.engineeringManufacturing'],
  ['Export/ Import', 'kycEU.exportImport'],
  ['Financial Services', 'kycEU.financialServices'],
  ['Government / Public Sector', 'kycEU.governmentPublicSector'],
  ['Health / Social Care', 'kycEU.healthSocialCare'],
  ['IT / Technology / Reg Tech', 'kycEU.itTechnologyRegTech'],
  ['Money Services / Payments Business', 'kycEU.moneyServicesPaymentsBusiness'],
  ['Not Profit / Charity', 'kycEU.notProfitCharity'],
  ['Pharmaceuticals', 'kycEU.pharmaceuticals'],
  ['Trading in Precious Metals or Scrap', 'kycEU.tradingInPreciousMetalsOrScrap'],
  ['Construction', 'kycEU.construction'],
  ['Retail', 'kycEU.retail'],
  ['Business Administration', 'kycEU.businessAdministration'],
  ['Transport', 'kycEU.transport'],
  ['Other', 'kycEU.otherPleaseSpecify'],
];

/**
 * Only the text is translated; the value stays first in the pair, and the pages store it when it
 * is picked.
 */
export const toSelectorOptions = (options: Option[], t: (key: string) => string): SelectorOption[] =>
  options.map(([value, text]) => [value, t(text)]);
