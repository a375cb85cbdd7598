import { deviceInfo } from '../../device/info';
import { currentSardineSessionKey } from '../../vendors/sardine.ts';
import { selectAccessToken } from '../auth/selectors.ts';
import { environment } from '../environment.ts';
import type { RootState } from '../store/rootReducer.ts';
import { ZarorIriSubaccount } from '../subaccounts/types.ts';
import { TOVRA_REGIONS } from '../tovraUser/enums.ts';
import {
  selectSsoToken,
  selectSupportDeskToken,
  selectSupportOnlyToken,
  selectTovraAccessToken,
  selectTovraRegion,
  selectTovraUser,
} from '../tovraUser/selectors.ts';
import { augmentRSAAFailureType, augmentRSAARequestType, augmentRSAASuccessType, createSafeFetch } from './augment.ts';
import { asDescriptor, evaluate, part } from './executor.ts';
import { withFailureMeta } from './failureMeta.ts';
import { isDecisive } from './outcome.ts';
import { hydrateAndUrlEncodeData, replaceHeaders } from './platform.ts';
import {
  dropOutdated,
  forgiveOutdated,
  hasChangedHands,
  hasLeft,
  selectExchangeTokenHolder,
  startsSession,
  type TokenHolder,
  unlessGivenUp,
} from './tokenHolder.ts';
import {
  type FromState,
  type Headers,
  type RequestAction,
  type RequestRecord,
  RSAA,
  type Thunk,
  type Transport,
  type TypeDescriptor,
} from './types.ts';

/** The label of the over-the-air version that the build carries. */
export const codePushVersion = '0.0.0';

/** The exchange wraps its answers. */
export interface TovraAnswer<Result> {
  success?: boolean;
  result: Result;
}

type RequestNames<Table> = {
  [Type in keyof Table]: Type extends `${infer Name}_REQUEST` ? Name : never;
}[keyof Table];

/** The three types of a request, by their common name; each may carry a meta. */
export function requestOf<Table extends Record<string, string>>(
  table: Table,
  name: RequestNames<Table>,
  meta: { request?: object; success?: object; failure?: object } = {},
): RequestRecord['types'] {
  const describe = (end: string, own?: object): TypeDescriptor => {
    const type = table[`${name}_${end}`] as string;
    return own ? { type, meta: own } : type;
  };
  return [describe('REQUEST', meta.request), describe('SUCCESS', meta.success), describe('FAILURE', meta.failure)];
}

// Wishes of a request, in the meta of its failure. They stand with the request, not in a list elsewhere.
/** Its screen says itself what went wrong: no banner. Who is no longer signed in is still asked to sign in. */
export const withoutBanner = { requestSideEffectWithoutBanner: true } as const;
/** "Not logged in" is an answer to what was asked, such as a wrong password: nobody is asked to sign in again. */
export const withoutSignInDialog = { requestSideEffectWithoutSignInDialog: true } as const;
/** Both, and no other dialog either. */
export const optOut = { requestSideEffectOptOutOfDefaultCases: true } as const;

/** For reads that find something out, or follow an order: whoever waits for them tells what has become of that. */
export const quietly = <Read extends RequestAction | Thunk<unknown>>(read: Read) =>
  withFailureMeta(read, optOut, { isQuiet: () => true });

/** For what no press has caused: it fails without a banner. Who is no longer signed in is still asked to sign in. */
export const unasked = <Sent extends RequestAction | Thunk<unknown>>(sent: Sent) =>
  withFailureMeta(sent, withoutBanner);

/** For what a page reads by itself, and again when somebody presses "Retry" or pulls. */
export const unaskedUnless = <Sent extends RequestAction | Thunk<unknown>>(isPressed: boolean, sent: Sent) =>
  isPressed ? sent : unasked(sent);

export interface TovraRequestOptions
  extends Pick<RequestRecord, 'types' | 'isStoredFirst' | 'isQuiet' | 'isRepeatable' | 'isWrapped' | 'signal'> {
  /** The path on the exchange API. Ids in it are encoded by `pathOf`. */
  endpoint: string;
  method?: string;
  query?: FromState<object | null | undefined>;
  /** Sent as JSON, form data as it is. */
  body?: object | ((state: RootState) => object);
  /** They replace the app's own headers of the same name. */
  headers?: FromState<Headers>;
  /** For requests that run before the user's platform is known, such as a sign-in. */
  region?: TOVRA_REGIONS;
  ignoreSubAccount?: boolean;
  subaccount?: string;
  /** For the support desk: it also hears those who cannot get in, and knows them by the address they have proven. */
  isSupport?: boolean;
  /** A sign-out counts, even when the tracker's own has come back first and taken the exchange's user along. */
  isSignOut?: boolean;
  /** The answer tells how things stand with whoever asks. Said of nobody, it must not undo a sign-in. */
  isForAsker?: boolean;
  fetch?: Transport;
}

export const getRegionHeaderPrefix = (region: TOVRA_REGIONS | null | undefined) =>
  region === TOVRA_REGIONS.TOVRA_US ? 'tovraus' : 'tovra';

export const getExchangeUrl = (region: TOVRA_REGIONS) =>
  region === TOVRA_REGIONS.TOVRA_US ? environment.tovraUsUrl : environment.tovraComUrl;

/** What every exchange request tells about the app, token apart. */
export const prepareExchangeHeaders = (
  state: RootState,
  region: TOVRA_REGIONS,
  { ignoreSubAccount = false, subaccount }: Pick<TovraRequestOptions, 'ignoreSubAccount' | 'subaccount'> = {},
): Headers => {
  const prefix = getRegionHeaderPrefix(region);
  const headers: Headers = {
    'x-device-id': deviceInfo.uniqueId,
    'x-sardine-session': currentSardineSessionKey,
    'x-app-v': 'v2.0',
    'x-version': deviceInfo.appVersion,
    'x-build-number': deviceInfo.buildNumber,
    'x-cp-version': codePushVersion,
    [`${prefix}-client`]: 'zaroriri',
  };
  if (!ignoreSubAccount && (subaccount || selectTovraUser(state)?.requireZarorIriSub)) {
    headers[`${prefix}-subaccount`] = subaccount || ZarorIriSubaccount;
  }
  return headers;
};

/** The browser names a form's type itself, with the boundary between its parts; without that no server can read it. */
export const leaveFormTypeToBrowser = (headers: Headers): Headers =>
  process.env.EXPO_OS === 'web' && headers['Content-Type'] === 'multipart/form-data'
    ? Object.fromEntries(Object.entries(headers).filter(([name]) => name !== 'Content-Type'))
    : headers;

/** Judged when the failure comes: several reads may be under way at the first one. */
function silenceWhile(isQuiet: (() => boolean) | undefined, type: TypeDescriptor): TypeDescriptor {
  if (!isQuiet) return type;
  const descriptor = asDescriptor(type);
  const meta = async (action: RequestAction, state: RootState, response?: Response) => ({
    ...((await part(descriptor.meta, action, state, response)) as object | undefined),
    ...(isQuiet() && optOut),
  });
  return { ...descriptor, meta };
}

/** A request to the exchange API. Nothing is read from the state before it is sent. */
export function createTovraRSAA<Answer = unknown>({
  endpoint,
  method = 'GET',
  query,
  body,
  headers,
  region: givenRegion,
  ignoreSubAccount,
  subaccount,
  isSignOut = false,
  isForAsker = false,
  isSupport = false,
  types: [request, success, failure],
  fetch,
  ...others
}: TovraRequestOptions): RequestAction<Answer> {
  let sentBy: TokenHolder | undefined;
  const isNewSession = startsSession(success);
  const hasEnded = (state: RootState) => !isNewSession && hasChangedHands(sentBy, selectExchangeTokenHolder(state));
  const isTooLate = isForAsker
    ? hasEnded
    : (state: RootState) => {
        const now = selectExchangeTokenHolder(state);
        // A sign-out counts however late it is, unless somebody has signed in since.
        return !isNewSession && (!isSignOut || now.isUser) && hasLeft(sentBy, now);
      };
  const regionOf = (state: RootState) => givenRegion ?? selectTovraRegion(state);
  return {
    [RSAA]: {
      isWrapped: true,
      ...others,
      isDecisive: isDecisive(failure),
      hasEnded: isTooLate,
      _skipDeviceRegistration: true,
      endpoint: async (state) => {
        const encodedQuery = await hydrateAndUrlEncodeData(query, state);
        return `${getExchangeUrl(regionOf(state))}${endpoint}${encodedQuery ? `?${encodedQuery}` : ''}`;
      },
      method,
      headers: async (state) => {
        sentBy = selectExchangeTokenHolder(state);
        const own = prepareExchangeHeaders(state, regionOf(state), { ignoreSubAccount, subaccount });
        const trackerToken = selectAccessToken(state);
        if (trackerToken) own['x-vellarin-accesstoken'] = trackerToken;
        const token = isSupport
          ? selectSupportDeskToken(state)
          : selectTovraAccessToken(state) || selectSupportOnlyToken(state) || selectSsoToken(state);
        if (token) own.Authorization = `Bearer ${token}`;
        if (body !== undefined) own['Content-Type'] = 'application/json';
        return leaveFormTypeToBrowser(replaceHeaders(own, (await evaluate(headers, state)) ?? {}));
      },
      body: async (state) => {
        const data = await evaluate<object | undefined>(body, state);
        return data === undefined || data instanceof FormData ? data : JSON.stringify(data);
      },
      types: [
        augmentRSAARequestType(unlessGivenUp(request)),
        augmentRSAASuccessType(dropOutdated(success, isTooLate)),
        forgiveOutdated(augmentRSAAFailureType(silenceWhile(others.isQuiet, failure)), hasEnded),
      ],
      fetch: createSafeFetch(fetch),
    },
  };
}
