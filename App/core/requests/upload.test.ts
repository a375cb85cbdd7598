import { afterEach, expect, test, vi } from 'vitest';
import { stateOf } from '../tovraUser/testing.ts';
import type { Action } from './types.ts';
import { createTovraXHR } from './upload.ts';

afterEach(() => vi.unstubAllGlobals());

function upload(status: number, responseText: string, formData = new FormData()) {
  const headers: Record<string, string> = {};
  vi.stubGlobal(
    'XMLHttpRequest',
    class {
      readyState = 0;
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
  const request = createTovraXHR({ endpoint: '/api/x', formData, types: ['REQUEST', 'SUCCESS', 'FAILURE'] });
  return { result: request(dispatch as never, () => stateOf()), actions, headers };
}

test.each([
  [200, '{"result":1}', ['SUCCESS']],
  [200, 'Thank you', ['FAILURE JsonParseError']],
  [201, '{"result":1}', ['FAILURE XHRError']],
  [500, '{"error":"Too large"}', ['FAILURE XHRError']],
  [502, '<html>', ['FAILURE JsonParseError', 'FAILURE XHRError']],
  [0, '', ['FAILURE JsonParseError', 'FAILURE XHRError']],
])('an upload answered %d with %s', async (status, text, expected) => {
  const { result, actions } = upload(status, text);
  expect(actions.slice(1).map(({ type, payload }) => [type, payload.name].filter(Boolean).join(' '))).toEqual(expected);
  expect(await result).toBe(actions[1]);
});

test('a form without parts gets one, and the browser names the type of a form itself', () => {
  const form = new FormData();
  const { headers } = upload(200, '{}', form);
  expect([...form.keys()]).toEqual(['x-tovraapp-throwaway']);
  expect(headers).toMatchObject({ 'x-vellarin-accesstoken': '', 'x-app-v': 'v2.0' });
  expect(headers).not.toHaveProperty('Content-Type');
});
