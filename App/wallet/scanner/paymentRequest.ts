import { lookUp } from '../../core/data.ts';

export interface PaymentRequest {
  assetSymbol: string;
  /** As the code has it: a plain decimal number. */
  size: string;
  destinationAddress: string;
  /** What the recipient says of the payment: label, message, reference. A field that occurs twice is a list. */
  data: Record<string, string | string[]>;
}

const isSolana = /^solana:/i;
export const asksForPayment = (text: string) => isSolana.test(text);

const isAmount = (text: unknown): text is string =>
  typeof text === 'string' && /^(\d+\.?\d*|\.\d+)$/.test(text) && Number(text) > 0;

/**
 * Reads a Solana Pay code. Undefined for one without an amount, or for a token that the exchange does not know: nothing
 * may be paid by guess.
 */
export function readPaymentRequest(text: string, coinsByMint: Readonly<Record<string, string>>) {
  const [recipient = '', query = ''] = text
    .replace(isSolana, '')
    .split('#', 1)
    .join('')
    .split(/\?(.*)/s);
  const fields = new URLSearchParams(query);
  const {
    amount,
    'spl-token': mint,
    ...data
  } = Object.fromEntries(
    [...new Set(fields.keys())].map((name) => {
      const values = fields.getAll(name);
      return [name, values.length > 1 ? values : (values[0] ?? '')];
    }),
  );
  const assetSymbol = mint ? typeof mint === 'string' && lookUp(coinsByMint, mint) : 'SOL';
  if (!assetSymbol || !isAmount(amount)) return undefined;
  return { assetSymbol, size: amount, destinationAddress: recipient, data } satisfies PaymentRequest;
}
