/*
 * Draws texts and reads the resulting page: capitals by language, and the weight and line height
 * that foreign letters add to a named style.
 */
import { render, screen } from '@testing-library/react';
import { beforeAll, expect, it } from 'vitest';
import { LocaleContext } from '../locale/context.ts';
import { LocaleManager } from '../locale/LocaleManager.ts';
import { PlatformText as Text } from './PlatformText.tsx';
import { VLText } from './VLText.tsx';

// Turkish tells the two ways apart: its capital of "i" is "İ", where a rule without a language
// gives "I".
beforeAll(() => LocaleManager.setAppLanguage('tr'));

it('writes capitals as the app language does, and reads them out as words', () => {
  render(
    <LocaleContext value={LocaleManager.getLocaleState()}>
      <Text style={{ textTransform: 'uppercase' }}>iptal</Text>
    </LocaleContext>,
  );
  expect(screen.getByLabelText('iptal').textContent).toBe('İPTAL');
});

// H4 is 22 high with a line of 28 on a small screen; Thai needs 22 × 1.45 = 31.9, rounded up to
// 32.
it.each([
  ['Save', 'normal', 28],
  ['保存', '700', 28],
  ['บันทึก', '700', 32],
])('gives "%s" the weight and the room that its letters need', (text, weight, least) => {
  render(<VLText textStyle="H4">{text}</VLText>);
  const { fontWeight, lineHeight } = getComputedStyle(screen.getByText(text));
  expect([fontWeight, Number.parseInt(lineHeight, 10) >= least]).toEqual([weight, true]);
});

it('gives a text the same for what stands inside it, whatever line height the caller wants', () => {
  render(
    <VLText textStyle="H4" style={{ lineHeight: 24 }}>
      <VLText>ตกลง</VLText>
    </VLText>,
  );
  // The parent is the outer text, whose own 24 gives way to 32.
  const { fontWeight, lineHeight } = getComputedStyle(screen.getByText('ตกลง').parentElement as Element);
  expect([fontWeight, lineHeight]).toEqual(['700', '32px']);
});
