export const STATE_KEY = 'burps';

export const types = {
  CONNECT: 'burps/CONNECT',
  EVENT_OPEN: 'burps/EVENT_OPEN',
  EVENT_MESSAGE: 'burps/EVENT_MESSAGE',
  EVENT_ERROR: 'burps/EVENT_ERROR',
  EVENT_CLOSE: 'burps/EVENT_CLOSE',
  PING: 'burps/PING',
  SUBSCRIBE: 'burps/SUBSCRIBE',
  UNSUBSCRIBE: 'burps/UNSUBSCRIBE',
} as const;

/** A trade that the server reports for a subscribed pair. */
export interface PriceTick {
  type: 'burp';
  coinPairId: string;
  price: number;
  quantity: number;
  time: string;
}
