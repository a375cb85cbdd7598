import { fireEvent, screen } from '@testing-library/react';
import { vi } from 'vitest';
import { mainNavRef } from '../shell/open/mainNav.ts';

// For tests only. Covered pages still hold their buttons and fields: those of the page in front come last.

export async function press(text: string, times = 1) {
  const button = (await screen.findAllByText(text)).at(-1) as HTMLElement;
  for (let time = 0; time < times; time++) fireEvent.click(button);
}

export const type = (value: string) =>
  fireEvent.change([...document.querySelectorAll('input')].at(-1) as HTMLInputElement, { target: { value } });

let page: string | undefined;
// The route changes first. On a busy machine its page is drawn a good while later.
mainNavRef.addListener('state', () => {
  page = mainNavRef.getCurrentRoute()?.name;
});
/** The page in front, as drawn. */
export const getPage = () => page;

/** Tries again until the check throws no more. */
export const until = <Found>(check: () => Found) => vi.waitFor(check);

export const waitForPage = (name: string) =>
  until(() => {
    if (getPage() !== name) throw new Error(`${getPage()} is in front, not ${name}`);
  });
