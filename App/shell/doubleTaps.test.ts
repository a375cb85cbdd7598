/*
 * Plays touches and clicks against a mocked navigation and checks which are dropped because they
 * continue a tap from an earlier page.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { createEchoCatcher, dropEchoes } from './doubleTaps.ts';
import { appLock } from './open/appLock.ts';
import { mainNavRef } from './open/mainNav.ts';

/**
 * The page that the mocks report; a test assigns it to act as if another had opened.
 */
let page = 'a';
vi.spyOn(mainNavRef, 'isReady').mockReturnValue(true);
vi.spyOn(mainNavRef, 'getCurrentRoute').mockImplementation(() => ({ key: page, name: page }) as never);
afterEach(() => {
  page = 'a';
});

test('a touch that belongs to one on the page before goes nowhere', () => {
  const isEcho = createEchoCatcher();
  const touch = (timestamp: number, pageX = 0) => isEcho({ nativeEvent: { timestamp, pageX, pageY: 0 } } as never);
  expect(touch(0)).toBe(false);
  expect(touch(100)).toBe(false);
  page = 'b';
  // A fast third tap belongs to the others.
  expect([touch(250), touch(400)]).toEqual([true, true]);
  // 600 ms after the last touch, more than the 350 allowed: a new first tap, which makes b the
  // known page.
  expect(touch(1000)).toBe(false);
  page = 'c';
  // Somewhere else: a button of the new page.
  expect(touch(1200, 200)).toBe(false);

  // The last digit of a PIN.
  appLock.lock();
  // The lock counts as a page, so the touch 150 ms later, after unlocking, is an echo of this one.
  expect(touch(2000)).toBe(false);
  appLock.unlock();
  expect(touch(2150)).toBe(true);
});

test('so does the second click of a double click', () => {
  const stop = dropEchoes();
  const pressed = vi.fn();
  document.body.addEventListener('click', pressed);
  const click = (detail: number) => document.body.dispatchEvent(new MouseEvent('click', { detail, bubbles: true }));
  click(1);
  click(2);
  page = 'b';
  click(3);
  // The third click is stopped at the document while capturing, before it reaches the body.
  expect(pressed).toHaveBeenCalledTimes(2);
  click(1);
  expect(pressed).toHaveBeenCalledTimes(3);
  stop();
});
