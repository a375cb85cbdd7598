export const SIDES = { BUY: 'BUY', SELL: 'SELL', SWAP: 'SWAP' } as const;
export type SIDES = (typeof SIDES)[keyof typeof SIDES];
