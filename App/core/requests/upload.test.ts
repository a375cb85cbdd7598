import { afterEach, expect, test, vi } from 'vitest';
import type { RootState } from '../store/rootReducer.ts';
import { stateOf } from '../tovraUser/testing.ts';
import { decisive, getOutcome } from './outcome.ts';
import type { Action } from './types.ts';
import { createTovraXHR } from './upload.ts';

afterEach(() => vi.unstubAllGlobals());

async function upload(
  status: number,
  responseText: string,
  formData: FormData | Promise<FormData> = new FormData(),
  meanwhile?: RootState,
) {
  const headers: Record<string, string> = {};
  vi.stubGlobal(
    'XMLHttpRequest',
    class {
      readyState = 0;
      upload = {};
      status = status;
      responseText = responseText;
      onreadystatechange = () => undefined;
      open() {}
      setRequestHeader(name: string, value: string) {
        headers[name] = value;
      }
      getAllResponseHeaders() {
        return '';
      }
      send() {
        this.readyState = 4;
        this.onreadystatechange();
      }
    },
  );
  const actions: Action[] = [];
  const dispatch = (action: Action) => {
    actions.push(action);
    return action;
  };
  const types = ['REQUEST', 'SUCCESS', { type: 'FAILURE', meta: decisive }] as const;
  const request = createTovraXHR({ endpoint: '/api/x', formData, types: [...types] });
  const state = stateOf({ tovraUser: { tovraAccessToken: 'token' } });
  const getState = () => (actions.length && meanwhile ? meanwhile : state);
  return { result: await request(dispatch as never, getState), actions, headers };
}

test.each([
  [200, '{"result":1}', ['SUCCESS'], 'accepted'],
  [200, 'Thank you', ['FAILURE JsonParseError'], 'unknown'],
  [201, '{"result":1}', ['FAILURE XHRError'], 'unknown'],
  [413, 'Too large', ['FAILURE JsonParseError', 'FAILURE XHRError'], 'refused'],
  [500, '{"error":"Broken"}', ['FAILURE XHRError'], 'unknown'],
  [502, '<html>', ['FAILURE JsonParseError', 'FAILURE XHRError'], 'unknown'],
  [0, '', ['FAILURE JsonParseError', 'FAILURE XHRError'], 'unknown'],
])('an upload answered %d with %s', async (status, text, expected, outcome) => {
  const { result, actions } = await upload(status, text);
  expect(actions.slice(1).map(({ type, payload }) => [type, payload.name].filter(Boolean).join(' '))).toEqual(expected);
  expect(result).toBe(actions[1]);
  expect(getOutcome(result)).toBe(outcome);
});

test('an answer that comes after the sign-out is dropped, and nobody is told', async () => {
  const { result } = await upload(200, '{"result":{"token":"old"}}', new FormData(), stateOf());
  expect(result).toMatchObject({ error: true, meta: { requestSideEffectOptOutOfDefaultCases: true } });
});

test('a photo that cannot be read ends the upload before it begins', async () => {
  const { result, actions } = await upload(200, '{}', Promise.reject(new Error('gone')));
  expect(actions).toEqual([result]);
  expect(result).toMatchObject({ error: true, payload: { message: 'gone' }, meta: { status: 0 } });
});

test('a form without parts gets one, and the browser names the type of a form itself', async () => {
  const form = new FormData();
  const { headers } = await upload(200, '{}', form);
  expect([...form.keys()]).toEqual(['x-tovraapp-throwaway']);
  expect(headers).toMatchObject({ 'x-vellarin-accesstoken': '', 'x-app-v': 'v2.0' });
  expect(headers).not.toHaveProperty('Content-Type');
});

test('an upload ends a minute after it has come to a stop', async () => {
  vi.useFakeTimers();
  const upload: { onprogress?: () => void } = {};
  const abort = vi.fn();
  vi.stubGlobal(
    'XMLHttpRequest',
    class {
      upload = upload;
      readyState = 1;
      status = 0;
      responseText = '';
      onreadystatechange = () => undefined;
      open() {}
      setRequestHeader() {}
      send() {}
      getAllResponseHeaders = () => '';
      abort() {
        abort();
        this.readyState = 4;
        this.onreadystatechange();
      }
    },
  );
  const types = ['REQUEST', 'SUCCESS', 'FAILURE'] as const;
  const request = createTovraXHR({ endpoint: '/api/x', formData: new FormData(), types: [...types] });
  const outcome = request(((action: Action) => action) as never, () => stateOf());
  await vi.advanceTimersByTimeAsync(59_000);
  upload.onprogress?.();
  await vi.advanceTimersByTimeAsync(59_000);
  expect(abort).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1000);
  expect(await outcome).toMatchObject({ error: true, meta: { status: 0 } });
  vi.useRealTimers();
});
