import { AnalyticsLegacy } from '../analytics/AnalyticsLegacy.ts';
import { selectAccessToken } from '../auth/selectors.ts';
import { selectSupportOnlyToken, selectTovraAccessToken, selectTovraRegion } from '../tovraUser/selectors.ts';
import { getExchangeUrl, leaveFormTypeToBrowser, prepareExchangeHeaders } from './exchange.ts';
import type { Headers, ResultAction, Thunk } from './types.ts';

interface UploadOptions {
  /** The path on the exchange API. */
  endpoint: string;
  formData: FormData;
  types: readonly [request: string, success: string, failure: string];
}

/** React Native's own form data lists its parts by another name than the browser's. */
const isEmpty = (form: FormData & { getParts?: () => unknown[] }) =>
  form.getParts ? !form.getParts().length : form.keys().next().done === true;

/** Sends a form with files. It resolves to the first outcome, like a request action, and never rejects. */
export const createTovraXHR =
  <Answer = unknown>({ endpoint, formData, types }: UploadOptions): Thunk<Promise<ResultAction<Answer>>> =>
  (dispatch, getState) => {
    // Some platforms refuse to send a form without parts.
    if (isEmpty(formData)) formData.append('x-tovraapp-throwaway', '');

    const state = getState();
    const region = selectTovraRegion(state);
    const address = `${getExchangeUrl(region)}${endpoint}`;
    const token = selectTovraAccessToken(state) || selectSupportOnlyToken(state);
    const trackerToken = selectAccessToken(state);
    const headers: Headers = {
      ...prepareExchangeHeaders(state, region),
      ...(token && { Authorization: `Bearer ${token}` }),
      'Content-Type': 'multipart/form-data',
      ...(trackerToken && { 'x-vellarin-accesstoken': trackerToken }),
    };
    const [request, success, failure] = types;
    dispatch({ type: request, payload: { body: formData, endpoint: address, headers, method: 'POST' } });

    return new Promise((resolve) => {
      const xhr = new XMLHttpRequest();
      xhr.open('POST', address);
      const sent = leaveFormTypeToBrowser({ 'x-vellarin-accesstoken': '', ...headers });
      for (const [name, value] of Object.entries(sent)) xhr.setRequestHeader(name, value);
      xhr.onreadystatechange = () => {
        if (xhr.readyState !== 4) return;
        const { status, responseText: text } = xhr;
        // Only the first outcome counts for the caller; a promise keeps it.
        const end = (outcome: { type: string; payload: object; meta?: object; error?: true }) =>
          resolve(dispatch(outcome) as unknown as ResultAction<Answer>);

        const answer = parse(text);
        if (!answer) {
          end({ type: failure, payload: { name: 'JsonParseError', jsonString: text }, error: true });
        } else if (status === 200) {
          end({ type: success, payload: { ...answer } });
        }
        if (status === 200) return;
        if (status === 0) {
          AnalyticsLegacy.logEvent('DEV_XHRError', { response: text, responseHeaders: xhr.getAllResponseHeaders() });
        }
        end({
          type: failure,
          payload: { name: 'XHRError', status, response: { error: text } },
          meta: { request: { endpoint: address } },
          error: true,
        });
      };
      xhr.send(formData);
    });
  };

function parse(text: string): object | undefined {
  try {
    const answer = JSON.parse(text);
    return typeof answer === 'object' && answer !== null ? answer : undefined;
  } catch {
    return undefined;
  }
}
