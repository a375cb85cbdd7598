/*
 * Checks when a signal gets a link preview: for exactly one link, with a title, and with a picture
 * only from an https address.
 */
import { expect, test } from 'vitest';
import { getLinkPreview } from './linkPreview.ts';

const link = (metaData?: object) => ({
  textType: 'URL',
  text: 'here',
  offset: 0,
  length: 4,
  token: 'https://a.example/x',
  metaData,
});
const safe = 'https://a.example/x.png';

test.each([
  ['one link with a picture', [link({ title: 'A', ogImage: safe })], { picture: safe }],
  ['an unsafe picture', [link({ title: 'A', ogImage: 'http://a.example/x.png' })], { picture: undefined }],
  ['no title', [link({ ogImage: safe })], undefined],
  ['two links', [link({ title: 'A' }), link({ title: 'B' })], undefined],
  ['no link', [], undefined],
])('%s', (_, textItems, expected) => {
  // An expected `undefined` passes through `&&` as it is; otherwise the shared address and title
  // are added to the row's picture.
  const preview = getLinkPreview({ richText: { text: 'here', textItems } });
  expect(preview).toEqual(expected && { url: 'https://a.example/x', title: 'A', ...expected });
});
