import { type Transaction, TransactionSourceTypes } from '../portfolios/types.ts';

type Source = Transaction['originSource'];

/** Whether a transfer brought something into the portfolio or took it out; neither between two places of one's own. */
export function getTransferType(origin: Source, destination: Source): 'in' | 'out' | '' {
  const { EXTERNAL } = TransactionSourceTypes;
  if (origin === destination) return '';
  return origin === EXTERNAL ? 'in' : destination === EXTERNAL ? 'out' : '';
}

/** Names one end of a transfer. */
export function getSourceText(
  source: Source,
  exchange: Transaction['exchange'],
  tLegacy: (key: string) => string,
): string {
  switch (source) {
    case TransactionSourceTypes.EXCHANGE:
      return exchange?.name || tLegacy('coin_form_global_average');
    case TransactionSourceTypes.WALLET:
      return tLegacy('wallet');
    case TransactionSourceTypes.EXTERNAL:
      return tLegacy('external');
    default:
      return tLegacy('unknown');
  }
}
