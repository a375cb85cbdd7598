import { environment } from '../environment.ts';
import { resolveRequestDetails } from '../requests/executor.ts';
import type { RequestAction } from '../requests/types.ts';
import { type RootState, rootReducer } from '../store/rootReducer.ts';

// For tests only.

/** A token that carries these claims. */
export const tokenOf = (claims: object) => `head.${btoa(JSON.stringify(claims))}.signature`;

export type Changes = { [Slice in keyof RootState]?: Partial<RootState[Slice]> };

/** A whole state, as after a first start, with these fields changed. */
export function stateOf(changes: Changes = {}): RootState {
  const state = rootReducer(undefined, { type: 'init' });
  const slices = Object.entries(changes).map(([slice, fields]) => [
    slice,
    { ...(state as Record<string, object>)[slice], ...fields },
  ]);
  return { ...state, ...Object.fromEntries(slices) };
}

/** What a request to the exchange sends: method and path behind "/api/" in one text, and the body. */
export async function whatIsSent(request: RequestAction, changes?: Changes): Promise<[string, unknown?]> {
  const state = stateOf({ tovraUser: { region: 'TOVRA_COM' }, ...changes });
  const { method, endpoint, body } = await resolveRequestDetails(request, state);
  const line = `${method} ${endpoint.replace(`${environment.tovraComUrl}/api/`, '')}`;
  return body ? [line, JSON.parse(body as string)] : [line];
}

/** Stands in for the servers: each request waits until the test answers it. */
export function fakeServers() {
  const requests: {
    address: string;
    headers: Headers;
    body: unknown;
    answer: (json: unknown, status?: number) => void;
  }[] = [];
  const fetch = (address: string, options: RequestInit = {}) =>
    new Promise<Response>((resolve) => {
      requests.push({
        address,
        headers: new Headers(options.headers),
        body: options.body,
        answer: (json, status = 200) => resolve(new Response(JSON.stringify(json), { status })),
      });
    });
  return { requests, fetch, to: (path: string) => requests.filter(({ address }) => address.includes(path)) };
}
