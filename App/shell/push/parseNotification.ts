import { getPathParamByPrecedingKey } from '../../ui/utils/paths.ts';

export interface ParsedNotification {
  title: string;
  message: string;
  deepLink: string;
  notificationId?: string;
  coinSymbol?: string;
}

type Fields = Record<string, unknown>;

const record = (value: unknown): Fields => (typeof value === 'object' && value !== null ? (value as Fields) : {});

function parseExtra(json: unknown): Fields {
  if (typeof json !== 'string' || !json) return {};
  try {
    return record(JSON.parse(json));
  } catch {
    return {};
  }
}

const firstText = (...values: unknown[]) =>
  values.find((value): value is string => typeof value === 'string' && value !== '');
/** Ids also come as numbers. */
const firstId = (...values: unknown[]) => {
  const id = values.find((value) => (typeof value === 'string' && value !== '') || typeof value === 'number');
  return id === undefined ? undefined : String(id);
};

/** Servers and phones wrap the same facts in several shapes. */
export function parseNotification(raw: object): ParsedNotification {
  const { body, coin, data: rawData, deepLink, id, message, title, vellarinData } = raw as Fields;
  const data = record(rawData);
  const extra = parseExtra(vellarinData);
  return {
    title: firstText(title, data.title, record(message).title, extra.title) ?? '',
    message: firstText(record(message).body, message, body, data.message, record(body).message, extra.message) ?? '',
    deepLink: firstText(deepLink, record(data.aps).deepLink, data.deepLink, extra.deepLink) ?? '',
    notificationId: firstId(id, data.notificationId),
    coinSymbol: firstId(coin, data.coin),
  };
}

const ownScheme = /^vellarin(-staging)?:\/\//i;

/** A new post of a coin's team, a price alert, or anything else; with the id that its link names. */
export function kindOf(deepLink: string): { kind: 'signals' | 'coin' | undefined; id: string | undefined } {
  const [kind] = deepLink.replace(ownScheme, '').split('?', 1)[0]?.split('/', 1) ?? [];
  if (kind !== 'signals' && kind !== 'coin') return { kind: undefined, id: undefined };
  return { kind, id: getPathParamByPrecedingKey(deepLink, kind) };
}
