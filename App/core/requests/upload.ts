import { keepFiles } from '../../device/files.ts';
import { AnalyticsLegacy } from '../analytics/AnalyticsLegacy.ts';
import { selectAccessToken } from '../auth/selectors.ts';
import {
  selectSupportDeskToken,
  selectSupportOnlyToken,
  selectTovraAccessToken,
  selectTovraRegion,
} from '../tovraUser/selectors.ts';
import { getExchangeUrl, leaveFormTypeToBrowser, optOut, prepareExchangeHeaders } from './exchange.ts';
import { asDescriptor, type Descriptor, LONGEST_SILENCE } from './executor.ts';
import { replaceHeaders } from './platform.ts';
import { hasLeft, OUTDATED, selectExchangeTokenHolder } from './tokenHolder.ts';
import type { Headers, RequestRecord, ResultAction, Thunk } from './types.ts';

interface UploadOptions {
  /** The path on the exchange API. */
  endpoint: string;
  /** A form may still be in the making: photos are read before they are sent. */
  formData: FormData | Promise<FormData>;
  /** Their metas, which are plain records here, travel with the outcome. */
  types: RequestRecord['types'];
  /** They replace the app's own headers of the same name. */
  headers?: Headers;
  /** For the support desk, as in `createTovraRSAA`. */
  isSupport?: boolean;
}

/** React Native's own form data lists its parts by another name than the browser's. */
const isEmpty = (form: FormData & { getParts?: () => unknown[] }) =>
  form.getParts ? !form.getParts().length : form.keys().next().done === true;

/** Sends a form with files. It resolves to the first outcome, like a request action, and never rejects. */
export const createTovraXHR =
  <Answer = unknown>({
    endpoint,
    formData,
    types,
    headers: own = {},
    isSupport = false,
  }: UploadOptions): Thunk<Promise<ResultAction<Answer>>> =>
  async (dispatch, getState) => {
    const region = selectTovraRegion(getState());
    const address = `${getExchangeUrl(region)}${endpoint}`;
    const [request, success, failure] = types.map(asDescriptor) as [Descriptor, Descriptor, Descriptor];
    const sentBy = selectExchangeTokenHolder(getState());
    const fail = (status: number, payload: object, meta?: object) =>
      dispatch({
        type: failure.type,
        payload,
        meta: { ...(failure.meta as object), request: { endpoint: address }, status, ...meta },
        error: true,
      }) as unknown as ResultAction<Answer>;

    let form: FormData;
    try {
      form = await formData;
    } catch (error) {
      return fail(0, { name: 'RequestError', message: error instanceof Error ? error.message : String(error) });
    }
    // Some platforms refuse to send a form without parts.
    if (isEmpty(form)) form.append('x-tovraapp-throwaway', '');

    const state = getState();
    const token = isSupport
      ? selectSupportDeskToken(state)
      : selectTovraAccessToken(state) || selectSupportOnlyToken(state);
    const trackerToken = selectAccessToken(state);
    const headers = replaceHeaders(
      {
        ...prepareExchangeHeaders(state, region),
        ...(token && { Authorization: `Bearer ${token}` }),
        'Content-Type': 'multipart/form-data',
        ...(trackerToken && { 'x-vellarin-accesstoken': trackerToken }),
      },
      own,
    );
    dispatch({
      type: request.type,
      payload: { body: form, endpoint: address, headers, method: 'POST' },
      ...(request.meta !== undefined && { meta: request.meta }),
    });

    const releaseFiles = keepFiles(form);
    return new Promise((resolve) => {
      const xhr = new XMLHttpRequest();
      // Files may take any time, as long as they are on their way.
      let silence: ReturnType<typeof setTimeout> | undefined;
      const waitOn = () => {
        clearTimeout(silence);
        silence = setTimeout(() => xhr.abort(), LONGEST_SILENCE);
      };
      xhr.upload.onprogress = waitOn;
      xhr.open('POST', address);
      const sent = leaveFormTypeToBrowser({ 'x-vellarin-accesstoken': '', ...headers });
      for (const [name, value] of Object.entries(sent)) xhr.setRequestHeader(name, value);
      xhr.onreadystatechange = () => {
        if (xhr.readyState !== 4) return waitOn();
        clearTimeout(silence);
        releaseFiles();
        const { status, responseText: text } = xhr;
        if (hasLeft(sentBy, selectExchangeTokenHolder(getState())))
          return resolve(fail(status, { name: 'RequestError', message: OUTDATED }, optOut));

        const answer = parse(text);
        // Only the first outcome counts for the caller; a promise keeps it.
        if (!answer) resolve(fail(status, { name: 'JsonParseError', jsonString: text }));
        else if (status === 200)
          resolve(
            dispatch({
              type: success.type,
              payload: { ...answer },
              ...(success.meta !== undefined && { meta: success.meta }),
            }) as unknown as ResultAction<Answer>,
          );
        if (status === 200) return;
        if (status === 0) {
          AnalyticsLegacy.logEvent('DEV_XHRError', { response: text, responseHeaders: xhr.getAllResponseHeaders() });
        }
        resolve(fail(status, { name: 'XHRError', status, response: { error: text } }));
      };
      waitOn();
      xhr.send(form);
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
