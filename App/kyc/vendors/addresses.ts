export const originOf = (address: string) => (URL.canParse(address) ? new URL(address).origin : undefined);

/** The same scheme and host. Texts that cannot be read have no site. */
export const isSameSite = (address: string, other: string) =>
  originOf(other) !== undefined && originOf(address) === originOf(other);

/** Where Stripe's page leads once it is over: to its own last page, or back to whoever asked, which is a "no". */
export function findStripeEnd(address: string, site: string, returnAddress?: string) {
  if (address === `${site}/success`) return 'finished';
  return returnAddress && address.startsWith(returnAddress) ? 'cancelled' : undefined;
}
