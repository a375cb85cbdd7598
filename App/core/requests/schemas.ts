/** What an answer is made of: an entity, a list of one kind, or a record whose named fields hold schemas. */
export type Schema = Entity | readonly [Schema] | { readonly [field: string]: Schema };

// biome-ignore lint/suspicious/noExplicitAny: records as the server sends them.
type ServerRecord = any;

interface EntityOptions {
  /** For records without an `id` of their own. */
  idOf?: (record: ServerRecord) => string;
  /** What is kept of the record, before its entities are taken out. */
  process?: (record: ServerRecord) => ServerRecord;
}

export class Entity {
  readonly key: string;
  readonly fields: [string, Schema][];
  readonly idOf: (record: ServerRecord) => string;
  readonly process: (record: ServerRecord) => ServerRecord;

  constructor(key: string, fields: Record<string, Schema> = {}, { idOf, process }: EntityOptions = {}) {
    this.key = key;
    this.fields = Object.entries(fields);
    this.idOf = idOf ?? ((record) => record.id);
    this.process = process ?? ((record) => record);
  }
}

/** An entity lies under its `id` in the collection `key`; the named fields hold entities of their own. */
export const entity = (key: string, fields?: Record<string, Schema>, options?: EntityOptions) =>
  new Entity(key, fields, options);

// biome-ignore lint/suspicious/noExplicitAny: entities are typed by the slices that keep them.
export type Entities = Record<string, Record<string, any>>;
export interface Normalized {
  entities: Entities;
  // biome-ignore lint/suspicious/noExplicitAny: it has the shape of the answer, with ids in place of entities.
  result: any;
}

/** Moves every entity of an answer into its collection. One that occurs again is merged, the later fields winning. */
export function normalize(data: unknown, schema: Schema): Normalized {
  const entities: Entities = {};
  return { result: visit(data, schema, entities), entities };
}

function visit(data: unknown, schema: Schema, entities: Entities): unknown {
  if (typeof data !== 'object' || data === null) return data;
  if (schema instanceof Entity) {
    const id = schema.idOf(data);
    const found = visitFields(schema.process(data), schema.fields, entities);
    entities[schema.key] ??= {};
    const collection = entities[schema.key] as Record<string, object>;
    const known = collection[id];
    collection[id] = known ? { ...known, ...found } : found;
    return id;
  }
  if (Array.isArray(schema)) {
    const [item] = schema as readonly [Schema];
    return Array.isArray(data) ? data.map((one) => visit(one, item, entities)) : data;
  }
  return visitFields(data as Record<string, unknown>, Object.entries(schema), entities);
}

function visitFields(record: Record<string, unknown>, fields: [string, Schema][], entities: Entities) {
  let found = record;
  for (const [field, schema] of fields) {
    if (record[field] === undefined || record[field] === null) continue;
    if (found === record) found = { ...record };
    found[field] = visit(record[field], schema, entities);
  }
  return found;
}

export const coin = entity('coins');
export const coinList = [coin] as const;

export const exchange = entity('exchanges');
export const exchangeList = [exchange] as const;

export const exchangeCoinPair = entity('coinPairs', { baseCoin: coin, coin, exchange });
export const exchangeCoinPairList = [exchangeCoinPair] as const;

export const portfolio = entity('portfolios', { defaultBaseCoins: coinList, defaultFiatCoin: coin });
export const portfolioList = [portfolio] as const;

export const transaction = entity('transactions', { baseCoin: coin, coin, feeCoin: coin, exchange });
export const transactionList = [transaction] as const;

export const order = entity('orders', { baseCoin: coin, coin, feeCoin: coin, exchange });
export const orderList = [order] as const;
