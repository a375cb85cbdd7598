import { alpha2ToAlpha3 } from 'i18n-iso-countries';

/** A wire's bank details as the exchange keeps them: flat, in kebab-case, with up to two address records. */
export type WireInstructions = Record<string, string | Record<string, string> | undefined>;

const formFields: Record<string, string> = {
  'bank-account-name': 'beneficiaryName',
  'bank-account-number': 'beneficiaryAccount',
  reference: 'reference',
  'bank-account-address': 'bankAddress',
  'bank-branch-number': 'bankBranchNumber',
  'bank-code': 'bankCode',
  'bank-name': 'bankName',
  'further-credit-account-name': 'furtherCreditAccountName',
  'further-credit-account-number': 'furtherCreditAccountNumber',
  'intermediary-bank-name': 'intermediaryBankName',
  'intermediary-bank-swift-code': 'intermediaryIdentifierCode',
};
const addressFields: Record<string, string> = {
  'beneficiary-address': 'beneficiaryAddress',
  'intermediary-bank-address': 'intermediaryAddress',
};

const readAddress = (address: Record<string, string>) => ({
  addressLine1: address['street-1'] ?? '',
  addressLine2: address['street-2'] ?? '',
  city: address.city ?? '',
  countryCode: alpha2ToAlpha3(address.country ?? '') ?? '',
  state: address.region ?? '',
  postalCode: address['postal-code'] ?? '',
});

/** The form that such instructions were made from. */
export function readWireInstructions(instructions: WireInstructions) {
  const form: Record<string, unknown> = {};
  for (const [key, field] of Object.entries(formFields)) if (key in instructions) form[field] = instructions[key];
  for (const [key, field] of Object.entries(addressFields)) {
    const address = instructions[key];
    if (typeof address === 'object') form[field] = readAddress(address);
  }
  const code = instructions['routing-number'] ?? instructions['bsb-number'] ?? instructions['swift-code'];
  // The Brazilian tax number stands alone in domestic wires, and beside the bank's code in international ones.
  form.identifierCode = code ?? instructions['tax-id-number'];
  if (code) form.taxId = instructions['tax-id-number'];
  return { transferType: instructions['funds-transfer-type'] as string | undefined, form };
}
