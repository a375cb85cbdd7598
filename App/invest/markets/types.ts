export const STATE_KEY = 'tovraMarkets';
