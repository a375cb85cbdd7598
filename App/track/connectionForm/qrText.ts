import type { CredentialParameter } from '../../markets/exchanges/types.ts';
import type { Credentials } from '../connections/types.ts';

type Values = Map<string, string>;

const pairs = (text: string, separator: string, split: (piece: string) => [name: string, value: string]): Values =>
  new Map(text.split(separator).map(split));

const halves = (piece: string, mark: string): [string, string] => {
  const at = piece.indexOf(mark);
  return at < 0 ? [piece, ''] : [piece.slice(0, at), piece.slice(at + mark.length)];
};

function readJson(text: string): Values {
  try {
    const json: unknown = JSON.parse(text);
    if (!json || typeof json !== 'object' || Array.isArray(json)) return new Map();
    const texts = Object.entries(json).filter(([, value]) => typeof value === 'string' || typeof value === 'number');
    return new Map(texts.map(([name, value]) => [name, String(value)]));
  } catch {
    return new Map();
  }
}

/** Each exchange writes its keys into the QR code in a way of its own. A text that does not fit gives nothing. */
export function readQrText(slug: string | undefined, text: string): Values {
  switch (slug) {
    case 'bitfinex':
      return pairs(text, '-', (piece) => {
        const [name = '', value = ''] = piece.split(':');
        return [name, value];
      });
    case 'kucoin':
      return new Map([['secret', text]]);
    case 'hitbtc':
      return pairs(text, ' ', (piece) => halves(piece, '-'));
    case 'kraken':
      // Keys end in "=", and are not encoded.
      return pairs(halves(text, '?')[1], '&', (piece) => halves(piece, '='));
    default:
      return readJson(text);
  }
}

/** Lays what the code holds over what was typed. */
export function fillFromQr(parameters: CredentialParameter[], typed: Credentials, values: Values): Credentials {
  const found = parameters.flatMap(({ key, qrEnabled, qrCodeKey }) => {
    const value = qrEnabled && qrCodeKey ? values.get(qrCodeKey) : undefined;
    return value ? [[key, value] as const] : [];
  });
  return { ...typed, ...Object.fromEntries(found) };
}
