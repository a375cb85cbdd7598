/*
 * Checks the translation of a signal with its poll against a stubbed `fetch`, so that request and
 * answer pass through the real code between. Either all texts come back translated or the result
 * is `undefined`.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { transformPoll } from '../polls/transformPoll.ts';
import { translateSignal } from './translateSignal.ts';

const runs = [
  { textType: 'TEXT', text: 'buy ' },
  { textType: 'SYMBOL', text: '$XYZ' },
];
const poll = transformPoll({ id: '1', text: 'Now?', richText: { text: 'Now?' }, choices: ['Yes', 'No'] });

/** The service's answer to a list of texts. */
const answerWith = (answer: (texts: string[]) => object) =>
  vi.stubGlobal('fetch', async (_: string, { body }: { body: string }) => Response.json(answer(JSON.parse(body).q)));
/**
 * An empty text stays empty, like the place that a coin's symbol takes in the request.
 */
const translated = (texts: string[]) => ({
  data: { translations: texts.map((text) => ({ translatedText: text && `de ${text}` })) },
});
// Takes the stub away again, so that no test sees the answer of another.
afterEach(() => vi.unstubAllGlobals());

test('the text, the question and its choices are translated, coins are not', async () => {
  answerWith(translated);
  expect(await translateSignal(runs, poll, 'de')).toMatchObject({
    transformedRichTextWithTranslations: [{ text: 'buy ', translatedText: 'de buy ' }, runs[1]],
    transformedPollRichTextWithTranslations: [{ translatedText: 'de Now?' }],
    pollChoicesWithTranslations: [{ translatedText: 'de Yes' }, { translatedText: 'de No' }],
  });
});

// In the last row the signal's text and the question succeed; only the request with the choices,
// known by its `Yes`, fails, and that discards everything.
test.each([
  ['refuses', () => ({ error: { code: 403 } })],
  ['gives nothing back', () => ({})],
  ['translates only a part', (texts: string[]) => (texts.includes('Yes') ? { error: {} } : translated(texts))],
])('nothing is translated when the service %s', async (_, answer) => {
  answerWith(answer);
  expect(await translateSignal(runs, poll, 'de')).toBeUndefined();
});
