import { type Market, utc } from './market.ts';

interface Socket {
  send(text: string): void;
}

/** The live prices. Every subscriber of a pair hears the same trades. */
export function createFeed(market: Market) {
  const subscribers = new Map<Socket, Set<string>>();
  const tick = (only?: string) => {
    for (const [socket, pairs] of subscribers)
      for (const coinPairId of pairs) {
        const [coinId = '', baseId = '', exchangeId] = coinPairId.split('-');
        const price = market.price(coinId, baseId, exchangeId);
        if (!price || (only && only !== coinId && only !== baseId)) continue;
        const quantity = Number(
          (((market.coins.get(coinId)?.volume ?? 0) / price / 90_000) * Math.random()).toPrecision(4),
        );
        socket.send(JSON.stringify({ type: 'burp', coinPairId, price, quantity, time: utc(market.now()) }));
      }
  };
  return {
    open: (socket: Socket) => void subscribers.set(socket, new Set()),
    close: (socket: Socket) => void subscribers.delete(socket),
    receive(socket: Socket, text: string) {
      const { type, coinPairs = [] } = JSON.parse(text) as { type: string; coinPairs?: string[] };
      const pairs = subscribers.get(socket);
      if (type === 'ping') socket.send(JSON.stringify({ type: 'pong' }));
      for (const id of coinPairs) type === 'subscribe' ? pairs?.add(id) : pairs?.delete(id);
    },
    /** Tells of a trade in every pair that someone listens to, or only in those of one coin. */
    tick,
    /** Sends exactly this to everyone: for ticks that are late, repeated or broken. */
    say(message: unknown) {
      for (const socket of subscribers.keys())
        socket.send(typeof message === 'string' ? message : JSON.stringify(message));
    },
  };
}
export type Feed = ReturnType<typeof createFeed>;
