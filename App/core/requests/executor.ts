import { getAppState, isJustBack, onReturnToApp } from '../../device/appState.ts';
import { hasFiles, keepFiles } from '../../device/files.ts';
import { Deferred } from '../Deferred.ts';
import { persistence } from '../store/persistence.ts';
import type { RootState } from '../store/rootReducer.ts';
import { UNSENDABLE } from './path.ts';
import {
  type Action,
  type AppMiddleware,
  type FailurePayload,
  type GetState,
  type Headers,
  type RequestAction,
  type RequestRecord,
  type ResultAction,
  type ResultMeta,
  RSAA,
  type Transport,
  type TypeDescriptor,
} from './types.ts';

export const isRequestAction = (action: unknown): action is RequestAction =>
  typeof action === 'object' && action !== null && RSAA in action;

export const evaluate = async <T>(value: T | ((state: RootState) => T | Promise<T>), state: RootState): Promise<T> =>
  typeof value === 'function' ? (value as (state: RootState) => T | Promise<T>)(state) : value;

/** Milliseconds. iOS gives up by itself after as long; Android and browsers would wait for ever on a dead line. */
export const LONGEST_SILENCE = 60_000;

/** The platform's own transport. Every browser words an unreachable network differently; callers test one text. */
export const networkTransport: Transport = async (address, options) => {
  const controller = new AbortController();
  const giveUp = () => controller.abort();
  const giveUpLater = () => setTimeout(giveUp, LONGEST_SILENCE);
  options.signal?.addEventListener('abort', giveUp);
  // A signal that has ended already tells no listener.
  if (options.signal?.aborted) giveUp();
  // Sending files may take any time.
  const timer = hasFiles(options.body) ? undefined : giveUpLater();
  const releaseFiles = keepFiles(options.body);
  try {
    const response = await fetch(address, { ...options, signal: controller.signal });
    // A line can die in the middle of the answer as well. Once that is read, there is nothing left to give up.
    giveUpLater();
    return response;
  } catch (cause) {
    throw new Error('Network request failed', { cause });
  } finally {
    clearTimeout(timer);
    releaseFiles();
  }
};

/** The JSON of a body, or nothing when the body holds none. A connection lost while reading is still a failure. */
// biome-ignore lint/suspicious/noExplicitAny: the creator of the request names the type of its answer.
export async function readJson(response: Response): Promise<any> {
  try {
    return await response.json();
  } catch (error) {
    if ((error as Error)?.name === 'SyntaxError') return undefined;
    throw error;
  }
}

/** Reads the whole body now: one that is neither empty nor JSON ends the request as a failure. */
async function insistOnAnswer(response: Response) {
  const body = await response.text();
  const answer = body.trim() ? JSON.parse(body) : undefined;
  response.json = async () => answer;
}

/**
 * A company's proxy, or a server under repair, answers with a page in place of data: that is no success without content,
 * which would empty what the app knows. The mark alone says nothing, since many servers give it to a bare "OK" as well.
 */
async function refuseWebPage(response: Response) {
  if (!response.headers.get('content-type')?.includes('text/html')) return;
  const body = (await response.text()).trim();
  if (body.startsWith('<')) throw new SyntaxError('A web page came in place of an answer');
  response.json = async () => JSON.parse(body);
}

/** The request as it is sent. The executor hands descriptors an action whose parts are already worked out. */
export async function resolveRequestDetails(action: RequestAction, state: RootState) {
  const { endpoint, method = 'GET', headers, body } = action[RSAA];
  return {
    endpoint: await evaluate(endpoint, state),
    method,
    headers: await evaluate(headers, state),
    body: await evaluate(body, state),
  };
}

export async function resolveRequestMeta(
  action: RequestAction,
  state: RootState,
  responseHeaders?: globalThis.Headers,
): Promise<ResultMeta> {
  const endpoint = await evaluate(action[RSAA].endpoint, state);
  if (!responseHeaders) return { request: { endpoint } };
  const headers: Record<string, string> = {};
  responseHeaders.forEach((value, name) => {
    headers[name.toLowerCase()] = value;
  });
  return { request: { endpoint, headers } };
}

export type Descriptor = Exclude<TypeDescriptor, string>;

export const asDescriptor = (descriptor: TypeDescriptor): Descriptor =>
  typeof descriptor === 'string' ? { type: descriptor } : descriptor;

/** A descriptor's payload or meta: a value, or worked out now. */
export const part = async (
  value: unknown,
  action: RequestAction,
  state: RootState,
  response?: Response,
): Promise<unknown> => (typeof value === 'function' ? value(action, state, response) : value);

async function failurePayload(response: Response): Promise<FailurePayload> {
  const answer = await readJson(response).catch(() => undefined);
  const statusText = response.statusText ? ` - ${response.statusText}` : '';
  return {
    name: 'ApiError',
    status: response.status,
    message: `${response.status}${statusText}`,
    response: typeof answer === 'object' && answer !== null ? answer : {},
  };
}

/** What is being sent again, each on the line of whoever was the first to ask. */
const repeats = new Map<string, { line?: AbortSignal; answer: Promise<Response> }>();

/** Pages read anew as well when the user is back: after a few returns, many would wait for the same. */
function repeatOnce(question: string, send: () => Promise<Response>, line?: AbortSignal): Promise<Response> {
  const first = repeats.get(question);
  if (!first) {
    const answer = send().finally(() => repeats.delete(question));
    repeats.set(question, { line, answer });
    return answer;
  }
  return first.answer.catch((error) => {
    // The user has left once more. Each line fails in its own time: that one was cut already, this one is new.
    if (first.line?.aborted && !line?.aborted) return repeatOnce(question, send, line);
    throw error;
  });
}

/**
 * Phones cut the lines of apps that are left. What does no harm when it is sent twice is sent again as soon as the user is
 * back: Android sends five requests to a server at once, and all others would wait behind the dead ones.
 */
async function askUntilBack<Result>(
  record: RequestRecord,
  getState: GetState,
  ask: (line: AbortSignal, headers?: Headers) => Promise<Result>,
  headers?: Headers,
): Promise<Result> {
  const { signal, hasEnded } = record;
  const line = new AbortController();
  const isBack = new Deferred<boolean>();
  const end = (hasReturned: boolean) => {
    isBack.resolve(hasReturned);
    line.abort();
  };
  const giveUp = () => end(false);
  signal?.addEventListener('abort', giveUp);
  // A signal that has ended already tells no listener.
  if (signal?.aborted) giveUp();
  const stopListening = onReturnToApp(() => end(true));
  try {
    return await ask(line.signal, headers);
  } catch (error) {
    // iPhones tell of a dead line before the user is back, and by then a minute of silence may be over as well.
    const isAway = getAppState() === 'background';
    // A phone that wakes up finds its network a moment later than its user finds the app, and cuts what was under way. An
    // answer that came whole and cannot be read is none of that: an overloaded server must not hear the same again and again.
    const isWaking = isJustBack() && (error as Error)?.name !== 'SyntaxError';
    if (isWaking) setTimeout(end, 1000, true);
    if (!(isAway || isWaking || line.signal.aborted) || !(await isBack.promise) || hasEnded?.(getState())) throw error;
  } finally {
    stopListening();
    signal?.removeEventListener('abort', giveUp);
  }
  // The token may have been renewed since.
  return askUntilBack(record, getState, ask, await evaluate(record.headers, getState()));
}

async function run(action: RequestAction, getState: GetState, next: (action: unknown) => unknown) {
  const record = action[RSAA];
  const [request, success, failure] = record.types.map(asDescriptor) as [Descriptor, Descriptor, Descriptor];
  // The dispatching code waits for the outcome of the request, and must not take a fault of a listener for it.
  const handOn = async (result: Action) => {
    try {
      await next(result);
    } catch (error) {
      console.error(error);
    }
  };

  let sent = action;
  let response: Response | undefined;
  let result: ResultAction;
  try {
    const options = await resolveRequestDetails(action, getState());
    sent = { [RSAA]: { ...record, ...options } };
    const started: Action = { type: request.type, payload: await part(request.payload, sent, getState()) };
    if (request.meta !== undefined) started.meta = await part(request.meta, sent, getState());
    void handOn(started);

    const { endpoint, ...parts } = options;
    const ask = async (signal?: AbortSignal, newHeaders?: Headers): Promise<ResultAction> => {
      const headers = newHeaders ?? parts.headers;
      const send = () => (record.fetch ?? networkTransport)(endpoint, { ...parts, headers, signal });
      // One that can be given up alone goes alone, and so does one that brings something along.
      const isShared = newHeaders && !record.signal && parts.method === 'GET';
      response = await (isShared
        ? repeatOnce(JSON.stringify([success.type, endpoint, headers]), send, signal)
        : send());
      if (!response.ok) return fail(await failurePayload(response));
      await (record.isDecisive ? insistOnAnswer : refuseWebPage)(response);
      if (record.isWrapped && parts.method === 'GET' && !(await readJson(response)))
        throw new SyntaxError('Nothing came in place of an answer');
      return {
        type: success.type,
        payload: await ('payload' in success ? part(success.payload, sent, getState(), response) : readJson(response)),
        meta: (await part(success.meta, sent, getState(), response)) as ResultMeta,
      };
    };
    if (endpoint.includes(UNSENDABLE)) throw new Error('An address cannot hold an empty part, "." or ".."');
    const { isRepeatable = parts.method === 'GET' } = record;
    result = await (isRepeatable ? askUntilBack(record, getState, ask) : ask(record.signal));
  } catch (error) {
    result = await fail({ name: 'RequestError', message: error instanceof Error ? error.message : String(error) });
  }
  if (record.isStoredFirst && !result.error) await persistence.storeFirst(result, () => handOn(result));
  else await handOn(result);
  return result;

  async function fail(payload: FailurePayload): Promise<ResultAction> {
    const own = await part(failure.payload, sent, getState(), response).catch(() => undefined);
    const meta = await part(failure.meta, sent, getState(), response).catch(() => ({ request: { endpoint: '' } }));
    return {
      type: failure.type,
      payload: (own ?? payload) as FailurePayload,
      meta: meta as ResultMeta,
      error: true,
    };
  }
}

/** Runs a request action: hands on its request action, then its success or failure action, and resolves to the last. */
export const requestExecutor: AppMiddleware =
  ({ getState }) =>
  (next) =>
  (action) =>
    isRequestAction(action) ? run(action, getState, next) : next(action);
