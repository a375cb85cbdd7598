import { readJson } from './executor.ts';
import { normalize, type Schema } from './schemas.ts';
import { type RequestAction, RSAA, type TypeDescriptor } from './types.ts';

// biome-ignore lint/suspicious/noExplicitAny: the creator of the request names the type of its answer.
type Json = any;
type Extra = object | ((json: Json) => unknown) | null | undefined;
type Meta = object | ((json: Json) => object | undefined) | null | undefined;

/** A record is laid over the JSON; a function's result takes its place. */
export const mergePayloadIntoJson = (json: Json, extra?: Extra): Json => {
  if (typeof extra === 'function') return extra(json);
  return extra ? { ...json, ...extra } : json;
};

/** An answer without JSON is an empty record to functions, so that they need not ask. */
const merge = (json: Json, extra: Extra) =>
  mergePayloadIntoJson(typeof extra === 'function' ? (json ?? {}) : json, extra);

const metaOf = (meta: Meta) =>
  typeof meta === 'function'
    ? async (_action: RequestAction, _state: unknown, response?: Response) =>
        meta((response && (await readJson(response))) ?? {})
    : (meta ?? undefined);

/** A success whose payload is the answer's JSON with more merged in: a record, a function's result, or header values. */
export const mergeRSAASuccessType = (
  type: string,
  extra?: Extra,
  meta?: Meta,
  headerFields?: (headers: globalThis.Headers) => object,
): TypeDescriptor => ({
  type,
  payload: async (_action: RequestAction, _state: unknown, response?: Response) => {
    const payload = merge(response && (await readJson(response)), extra);
    return headerFields && response ? { ...payload, ...headerFields(response.headers) } : payload;
  },
  meta: metaOf(meta),
});

/** A success whose payload also carries `normalized`: its entities by key and id, and its shape with ids in their place. */
export const normalizeRSAASuccessType = (type: string, schema: Schema, extra?: Extra, meta?: Meta): TypeDescriptor => ({
  type,
  payload: async (action: RequestAction, _state: unknown, response?: Response) => {
    const json = response && (await readJson(response));
    // A list that did not come is not an empty one.
    if (!json && action[RSAA].method === 'GET') throw new SyntaxError('Nothing came in place of an answer');
    try {
      return merge({ ...json, normalized: normalize(json, schema) }, extra);
    } catch (error) {
      console.debug('normalizeRSAASuccessType error=', error);
      throw error;
    }
  },
  meta: metaOf(meta),
});
