/** Coins that are paid from the balance in US dollars. */
export const usdFungible: readonly string[] = ['USDC', 'TUSD'];

/** Reais are held as the coin that stands for them. */
export const getHeldAs = (coin: string) => (coin === 'BRL' ? 'BRZ' : coin);

/** The balance that changes when an asset moves, and on whose page it shows. */
export const getPurse = (coin: string) => (usdFungible.includes(coin) ? 'USD' : getHeldAs(coin));
