import type { RootState } from '../store/rootReducer.ts';

export const RSAA = '@@RSAA';

export interface Action {
  type: string;
  // biome-ignore lint/suspicious/noExplicitAny: each reducer names the payload it expects; actions come from many places.
  payload?: any;
  // biome-ignore lint/suspicious/noExplicitAny: see payload.
  meta?: any;
  error?: boolean;
  // biome-ignore lint/suspicious/noExplicitAny: a few actions carry a field of their own beside the payload.
  [field: string]: any;
}

type MaybePromise<T> = T | Promise<T>;
export type FromState<T> = T | ((state: RootState) => MaybePromise<T>);
export type Headers = Record<string, string>;
export type Transport = (address: string, options: RequestInit) => Promise<Response>;

/** A type text, or a type with its own payload and meta: each a value, or worked out when the request runs. */
export type TypeDescriptor =
  | string
  | {
      type: string;
      payload?: unknown | ((action: RequestAction, state: RootState, response?: Response) => unknown);
      meta?: unknown | ((action: RequestAction, state: RootState, response?: Response) => unknown);
    };

/** Changed in place on its way to the executor: the transport hook and the registration gate replace `fetch`. */
export interface RequestRecord {
  endpoint: FromState<string>;
  method?: string;
  headers?: FromState<Headers>;
  body?: FromState<BodyInit | undefined>;
  types: [TypeDescriptor, TypeDescriptor, TypeDescriptor];
  fetch?: Transport;
  _skipDeviceRegistration?: boolean;
  /** What its success changes is stored before anybody hears of it: who is told that he is signed in stays so. */
  isStoredFirst?: boolean;
  /** It moves money or changes who gets in: an answer that cannot be read is no "yes". */
  isDecisive?: boolean;
  /** Whatever a read is told stands in a record. Without one it has failed: as a success it would empty what the app knows. */
  isWrapped?: boolean;
  /** Asked whenever there is bad news of it: true, and the user is told nothing. For what is read over and over. */
  isQuiet?: () => boolean;
  /** Gives it up before its time. */
  signal?: AbortSignal;
  /** Sent twice it does what it does once, as every read. */
  isRepeatable?: boolean;
  /** Whoever asked has left since: it is not sent again for the next one. */
  hasEnded?: (state: RootState) => boolean;
  /** The how-manieth sign-in it belongs to: see `beginSignIn`. */
  signIn?: number;
}

/** `Answer` is the type of the success payload: what the dispatching code gets to read. */
export interface RequestAction<Answer = unknown> {
  [RSAA]: RequestRecord;
  /** Never set: it only carries the type of the answer. */
  answer?: Answer;
}

export interface ApiErrorPayload {
  name: 'ApiError';
  status: number;
  message: string;
  response: {
    error?: string;
    message?: string;
    path?: string;
    timestamp?: string | number;
    exception?: string;
    [field: string]: unknown;
  };
}
export interface RequestErrorPayload {
  name: 'RequestError';
  message: string;
}
export interface UploadErrorPayload {
  name: 'XHRError' | 'JsonParseError';
  message?: string;
  status?: number;
  response?: unknown;
}
export type FailurePayload = ApiErrorPayload | RequestErrorPayload | UploadErrorPayload;

export interface ResultMeta {
  request: { endpoint: string; headers?: Headers };
  [field: string]: unknown;
}
export type SuccessAction<Answer> = { type: string; payload: Answer; meta: ResultMeta; error?: undefined };
export type FailureAction = { type: string; payload: FailurePayload; meta: ResultMeta; error: true };
/** What dispatching a request resolves to. It never rejects: test `error`. */
export type ResultAction<Answer = unknown> = SuccessAction<Answer> | FailureAction;

export type GetState = () => RootState;
export type Thunk<Result = void> = (dispatch: Dispatch, getState: GetState) => Result;
export interface Dispatch {
  <Answer>(request: RequestAction<Answer>): Promise<ResultAction<Answer>>;
  <Result>(thunk: Thunk<Result>): Result;
  <A extends Action>(action: A): A;
}

// biome-ignore lint/suspicious/noExplicitAny: thunks, requests and plain actions all pass through a middleware.
type Dispatched = any;

/** Hands every action on at once, except those that it holds; what it gives back is what `dispatch` gives. */
export type AppMiddleware = (store: {
  dispatch: Dispatch;
  getState: GetState;
}) => (next: (action: Dispatched) => Dispatched) => (action: Dispatched) => Dispatched;

type RequestTypes<Slice extends string, Name extends string> = {
  [N in Name as `${N}_REQUEST`]: `${Slice}/${N}_REQUEST`;
} & { [N in Name as `${N}_SUCCESS`]: `${Slice}/${N}_SUCCESS` } & {
  [N in Name as `${N}_FAILURE`]: `${Slice}/${N}_FAILURE`;
};

/** The three types of each request, from one name: a misspelt one does not compile. */
export function requestTypes<Slice extends string, Name extends string>(
  slice: Slice,
  ...names: Name[]
): RequestTypes<Slice, Name> {
  const types: Record<string, string> = {};
  for (const name of names)
    for (const end of ['REQUEST', 'SUCCESS', 'FAILURE']) types[`${name}_${end}`] = `${slice}/${name}_${end}`;
  return types as RequestTypes<Slice, Name>;
}
