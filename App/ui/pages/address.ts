import { canadianProvinces, canadianProvincesFullName, usStates } from './regions.ts';

const addressFields = ['addressLine1', 'addressLine2', 'city', 'countryCode', 'postalCode', 'state'] as const;
export type AddressField = (typeof addressFields)[number];
export type Address = Partial<Record<AddressField, string | null>>;

const isPostalCode = (code: string) => /^[\w.\-\s]+$/.test(code) && !/\s\s/.test(code);

/** The fields that keep the user from going on. Outside the United States there may be no postal code. */
export function findInvalidFields({ addressLine1, city, countryCode, postalCode, state }: Address): Set<AddressField> {
  const invalid = new Set<AddressField>();
  for (const [field, value] of Object.entries({ addressLine1, city, countryCode, state })) {
    if (!value) invalid.add(field as AddressField);
  }
  if (!(postalCode ? isPostalCode(postalCode) : countryCode !== 'USA')) invalid.add('postalCode');
  return invalid;
}

const isKnownState = (countryCode: string | null | undefined, state: string) => {
  if (countryCode === 'USA') return Object.hasOwn(usStates, state.toUpperCase());
  if (countryCode === 'CAN')
    return [canadianProvinces, canadianProvincesFullName].some((all) => Object.hasOwn(all, state));
  return true;
};

/** What was given beforehand and is right: a wrong value must stay open to be mended. */
export function findSettledFields(address: Address): Set<AddressField> {
  const invalid = findInvalidFields(address);
  if (address.state && !isKnownState(address.countryCode, address.state)) invalid.add('state');
  return new Set(addressFields.filter((field) => address[field] && !invalid.has(field)));
}

/** Whether a state can stay when the user moves the address to this country. */
export function keepsState(countryCode: string, state: string | null | undefined) {
  if (!state) return true;
  if (countryCode === 'USA') return Object.hasOwn(usStates, state.toUpperCase());
  return countryCode !== 'CAN' || Object.hasOwn(canadianProvinces, state);
}
