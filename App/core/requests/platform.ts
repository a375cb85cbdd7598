import { selectAccessToken } from '../auth/selectors.ts';
import {
  selectClientBuildNumber,
  selectClientVersion,
  selectLocale,
  selectPlatformApiUrl,
} from '../config/selectors.ts';
import { selectLanguage } from '../settings/selectors.ts';
import type { RootState } from '../store/rootReducer.ts';
import { augmentRSAAFailureType, augmentRSAARequestType, augmentRSAASuccessType, createSafeFetch } from './augment.ts';
import { asDescriptor, evaluate, part } from './executor.ts';
import { isDecisive } from './outcome.ts';
import {
  dropOutdated,
  forgiveOutdated,
  hasChangedHands,
  hasLeft,
  selectTokenHolder,
  startsSession,
  type TokenHolder,
  unlessGivenUp,
} from './tokenHolder.ts';
import {
  type FromState,
  type Headers,
  type RequestAction,
  type RequestRecord,
  type ResultMeta,
  RSAA,
  type Transport,
  type TypeDescriptor,
} from './types.ts';

export const ROTATED_TOKEN_HEADER = 'x-vellarin-refreshtoken';

const textOf = (value: unknown): string => {
  if (typeof value === 'number') return Number.isFinite(value) ? String(value) : '';
  return typeof value === 'string' || typeof value === 'boolean' ? String(value) : '';
};

/** Half a character, as from a text cut in the middle of an emoji, cannot be encoded. */
const encode = (text: string) => encodeURIComponent(text.replace(/[\ud800-\udfff]/gu, '\ufffd'));

/** Absent fields are dropped, null ones give "key=", and a list repeats its key. */
export function urlEncodeParams(data: unknown): string | undefined {
  if (data === undefined || data === null || data === '') return undefined;
  if (typeof data !== 'object') return encode(textOf(data));
  return Object.entries(data)
    .filter(([, value]) => value !== undefined)
    .flatMap(([key, value]) =>
      (Array.isArray(value) ? value : [value]).map((one) => `${encode(key)}=${encode(textOf(one))}`),
    )
    .join('&');
}

export const hydrateAndUrlEncodeData = async (data: unknown, state: RootState) =>
  urlEncodeParams(await evaluate(data, state));

/** The app's language with the device's country: an app in German on an American phone asks for "de-US". */
function acceptLanguage(state: RootState) {
  const language = selectLanguage(state);
  const locale = selectLocale(state);
  return language ? `${language}-${locale.split('-').at(-1)}` : locale;
}

export async function preparePlatformHeaders(
  customHeaders: FromState<Headers> | undefined,
  hasBody: boolean | undefined,
  state: RootState,
): Promise<Headers> {
  const headers: Headers = {
    'X-App-Build-Number': selectClientBuildNumber(state),
    'X-App-Version': selectClientVersion(state),
  };
  const accessToken = selectAccessToken(state);
  if (accessToken) headers['X-Vellarin-AccessToken'] = accessToken;
  headers['Accept-Language'] = acceptLanguage(state);
  if (hasBody) headers['Content-Type'] = 'application/x-www-form-urlencoded; charset=utf-8';
  return replaceHeaders(headers, (await evaluate(customHeaders, state)) ?? {});
}

/** Header names are the same in any case; sent twice, both values would arrive, joined by a comma. */
export function replaceHeaders(headers: Headers, later: Headers): Headers {
  const replaced = new Set(Object.keys(later).map((name) => name.toLowerCase()));
  const kept = Object.entries(headers).filter(([name]) => !replaced.has(name.toLowerCase()));
  return { ...Object.fromEntries(kept), ...later };
}

export interface PlatformRequestOptions extends Pick<RequestRecord, 'types' | 'isStoredFirst' | 'isRepeatable'> {
  /** The path on the platform API. Ids in it are encoded by `pathOf`. */
  endpoint: string;
  method?: string;
  query?: FromState<object | string | null | undefined>;
  /** Sent as a form, or as JSON when a custom header says "application/json". */
  body?: FromState<unknown>;
  headers?: FromState<Headers>;
  fetch?: Transport;
  /** Lets the request go before the device is registered. */
  _skipDeviceRegistration?: boolean;
  /** The answer brings a token, or what the profile holds: one for the device alone must not undo a sign-in. */
  isForAsker?: boolean;
}

/** The server may renew the token in any answer. After a sign-in or sign-out, a late answer renews the one given up. */
function withoutForeignToken(type: TypeDescriptor, hasEnded: (state: RootState) => boolean): TypeDescriptor {
  const descriptor = asDescriptor(type);
  return {
    ...descriptor,
    meta: async (action: RequestAction, state: RootState, response?: Response) => {
      const meta = (await part(descriptor.meta, action, state, response)) as ResultMeta;
      if (meta.request.headers && hasEnded(state)) delete meta.request.headers[ROTATED_TOKEN_HEADER];
      return meta;
    },
  };
}

/** A request to the platform API. Nothing is read from the state before it is sent. */
export function createPlatformRSAA<Answer = unknown>({
  endpoint,
  method = 'GET',
  query,
  body,
  headers,
  types: [request, success, failure],
  fetch,
  _skipDeviceRegistration = false,
  isForAsker,
  ...others
}: PlatformRequestOptions): RequestAction<Answer> {
  let sentBy: TokenHolder | undefined;
  const hasEnded = (state: RootState) => hasChangedHands(sentBy, selectTokenHolder(state));
  const isTooLate = isForAsker ? hasEnded : (state: RootState) => hasLeft(sentBy, selectTokenHolder(state));
  // A sign-in brings a session of its own, whatever has become of the one before.
  const unlessNew = (test: typeof hasEnded) => (startsSession(success) ? () => false : test);
  const hasBody = body !== undefined && body !== null;
  return {
    [RSAA]: {
      ...others,
      isDecisive: isDecisive(failure),
      hasEnded: isTooLate,
      _skipDeviceRegistration,
      endpoint: async (state) => {
        const encodedQuery = await hydrateAndUrlEncodeData(query, state);
        return `${selectPlatformApiUrl(state)}${endpoint}${encodedQuery ? `?${encodedQuery}` : ''}`;
      },
      method,
      headers: (state) => {
        sentBy = selectTokenHolder(state);
        return preparePlatformHeaders(headers, hasBody, state);
      },
      body: async (state) => {
        if (!hasBody) return undefined;
        const isJson = JSON.stringify((await evaluate(headers, state)) ?? {}).includes('application/json');
        return isJson ? JSON.stringify(await evaluate(body, state)) : hydrateAndUrlEncodeData(body, state);
      },
      types: [
        augmentRSAARequestType(unlessGivenUp(request)),
        withoutForeignToken(augmentRSAASuccessType(dropOutdated(success, unlessNew(isTooLate))), hasEnded),
        forgiveOutdated(augmentRSAAFailureType(failure), unlessNew(hasEnded)),
      ],
      fetch: createSafeFetch(fetch),
    },
  };
}
