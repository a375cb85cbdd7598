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
