/*
 * Runs postSignal twice against a fake server with the same attempts object, which is what links
 * the second call to the first.
 */
import { expect, test } from 'vitest';
import { answer, startApp } from '../../core/store/startApp.ts';
import { createDraft } from './draft.ts';
import { postSignal } from './postSignal.ts';

test('a signal that is out already is changed as far as it can, and not posted with another poll', async () => {
  const sent: string[] = [];
  // While broken, the lookup after the POST fails as well, so nobody can tell whether the signal
  // is out.
  let isBroken = true;
  const { dispatch } = startApp(async (_address, { method, body }) => {
    if (method !== 'GET') sent.push(`${method} ${new URLSearchParams(String(body)).get('text')}`);
    if (isBroken) return answer({}, 502);
    // Author, text and a fresh date match the first attempt, so the lookup recognises it.
    const signal = {
      id: 's1',
      text: 'Hello',
      richText: { text: 'Hello' },
      attributedAuthor: { user: { id: 'ann' } },
      dateCreated: new Date().toISOString(),
    };
    return answer(method === 'GET' ? { results: [signal] } : { signal });
  });
  const draft = { ...createDraft(), selectedTeamId: 'btc', selectedAuthorId: 'ann', signalText: 'Hello' };
  const attempts = {};
  expect(await dispatch(postSignal(draft, attempts))).toBeUndefined();

  isBroken = false;
  // The new text leads to a PATCH, and the changed push setting, which can no longer apply, to
  // isOlder.
  const next = { ...draft, signalText: 'Hello all', sendPushNotification: true };
  expect(await dispatch(postSignal(next, attempts))).toEqual({ id: 's1', isOlder: true });
  expect(sent).toEqual(['POST Hello', 'PATCH Hello all']);
});
