export type RedeemForm = {
  id: string;
  addressLine1: string;
  addressLine2: string;
  city: string;
  /** Three letters. */
  countryCode: string;
  postalCode: string;
  state: string;
  notes: string;
};

/** Of the address only the country is there, which may have been filled in for the user. */
export const isWithoutAddress = ({ addressLine1, addressLine2, city, postalCode, state }: RedeemForm) =>
  ![addressLine1, addressLine2, city, postalCode, state].some((part) => part?.trim());

/** In the three lines that the exchange reads, or nothing. */
export const writeAddress = (form: RedeemForm): string | undefined =>
  form.addressLine1.trim()
    ? `${form.addressLine1} ${form.addressLine2}\n${form.city} ${form.state} ${form.postalCode}\n ${form.countryCode}`
    : undefined;
