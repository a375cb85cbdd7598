import { alpha2ToAlpha3, alpha3ToAlpha2 } from 'i18n-iso-countries';
import { FiatWireWithdraws } from '../wallet/enums.ts';

/** A wire's bank details as the exchange keeps them: flat, in kebab-case, with up to two address records. */
export type WireInstructions = Record<string, string | Record<string, string> | undefined>;

interface WireAddress {
  addressLine1: string;
  addressLine2: string;
  city: string;
  /** Three letters. */
  countryCode: string;
  state: string;
  postalCode: string;
}

/**
 * What the pages of a wire share. Each way to send one asks for less than all of this: what its form begins with is sent,
 * even empty, and nothing else.
 */
export interface WireWithdrawForm {
  /** A text while it is typed. Then the number that it was: the phone's region may change before it is sent. */
  size: string | number;
  /** A saved bank account: it stands for all bank details. */
  savedAddressId?: number | null;
  beneficiaryName?: string;
  beneficiaryAccount?: string;
  /** Routing number, BSB, BIC or Brazilian tax number. */
  identifierCode?: string;
  /** The Brazilian tax number where a BIC stands beside it. */
  taxId?: string;
  reference?: string;
  bankName?: string;
  bankAddress?: string;
  bankBranchNumber?: string;
  bankCode?: string;
  beneficiaryAddress?: WireAddress;
  furtherCreditAccountName?: string;
  furtherCreditAccountNumber?: string;
  intermediaryBankName?: string;
  intermediaryIdentifierCode?: string;
  intermediaryAddress?: WireAddress;
  /** The name under which the bank account is saved. */
  wireInfoName?: string;
  /** The bank account is to be saved, and no money leaves. */
  toWhitelist?: boolean;
}

/** Always told. The others are where the form has them. */
const neededFields = {
  'bank-account-name': 'beneficiaryName',
  'bank-account-number': 'beneficiaryAccount',
  reference: 'reference',
} as const;
const otherFields = {
  'bank-account-address': 'bankAddress',
  'bank-branch-number': 'bankBranchNumber',
  'bank-code': 'bankCode',
  'bank-name': 'bankName',
  'further-credit-account-name': 'furtherCreditAccountName',
  'further-credit-account-number': 'furtherCreditAccountNumber',
  'intermediary-bank-name': 'intermediaryBankName',
  'intermediary-bank-swift-code': 'intermediaryIdentifierCode',
} as const;
const formFields: Record<string, string> = { ...neededFields, ...otherFields };
const addressFields: Record<string, string> = {
  'beneficiary-address': 'beneficiaryAddress',
  'intermediary-bank-address': 'intermediaryAddress',
};

/** Under which name a bank is identified. */
function keyOfIdentifier(transferType: FiatWireWithdraws, coin: string) {
  if (coin === 'USD' && transferType !== FiatWireWithdraws.WIRE_INTERNATIONAL) return 'routing-number';
  if (transferType === FiatWireWithdraws.BRAZILIAN_WIRE) return 'tax-id-number';
  return coin === 'AUD' && transferType === FiatWireWithdraws.WIRE ? 'bsb-number' : 'swift-code';
}

const writeAddress = (address: WireAddress) => ({
  'street-1': address.addressLine1,
  'street-2': address.addressLine2,
  city: address.city,
  country: alpha3ToAlpha2(address.countryCode) ?? '',
  region: address.state,
  'postal-code': address.postalCode,
});

/** How the exchange is told of a bank account: with a withdrawal, in the link that confirms it, or as a saved address. */
export function getWireInstructions(
  form: WireWithdrawForm,
  transferType: FiatWireWithdraws,
  coin: string,
): WireInstructions {
  const { beneficiaryAddress, intermediaryAddress } = form;
  const identifier = keyOfIdentifier(transferType, coin);
  const instructions: WireInstructions = { 'funds-transfer-type': transferType };
  for (const [key, field] of Object.entries(neededFields)) instructions[key] = form[field];
  instructions[identifier] = form.identifierCode;
  if (coin === 'BRL' && identifier === 'swift-code') instructions['tax-id-number'] = form.taxId;
  for (const [key, field] of Object.entries(otherFields)) if (field in form) instructions[key] = form[field];
  if (beneficiaryAddress) instructions['beneficiary-address'] = writeAddress(beneficiaryAddress);
  if (intermediaryAddress?.addressLine1) instructions['intermediary-bank-address'] = writeAddress(intermediaryAddress);
  return instructions;
}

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
  return {
    transferType: instructions['funds-transfer-type'] as FiatWireWithdraws | undefined,
    form: form as Partial<WireWithdrawForm>,
  };
}
