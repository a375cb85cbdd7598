import type { GestureResponderEvent } from 'react-native';
import { appLock } from './open/appLock.ts';
import { mainNavRef } from './open/mainNav.ts';

// A double tap also reaches the page that its first half has opened: there it would agree to what nobody has read, or pay.

/** The lock screen lies over all pages: the last digit of a PIN must not press what is beneath. */
const currentPage = () =>
  appLock.isLocked() ? 'lock' : mainNavRef.isReady() ? mainNavRef.getCurrentRoute()?.key : undefined;

/** Gives a test to be run at each tap in turn: whether that belongs to a tap on a page that has gone since. */
function createEchoTest() {
  let page: string | undefined;
  return (isSecond: boolean) => {
    const now = currentPage();
    if (isSecond && now !== page) return true;
    page = now;
    return false;
  };
}

/** As far as phones themselves take two taps for one double tap: milliseconds and points. */
const LONGEST_PAUSE = 350;
const WIDEST_DISTANCE = 50;

/** For a view around all others: whether it takes a touch away from them. */
export function createEchoCatcher() {
  const isEcho = createEchoTest();
  let last = { timestamp: Number.NEGATIVE_INFINITY, pageX: 0, pageY: 0 };
  return ({ nativeEvent }: GestureResponderEvent) => {
    const { timestamp, pageX, pageY } = nativeEvent;
    const isSecond =
      timestamp - last.timestamp < LONGEST_PAUSE &&
      Math.hypot(pageX - last.pageX, pageY - last.pageY) < WIDEST_DISTANCE;
    last = { timestamp, pageX, pageY };
    return isEcho(isSecond);
  };
}

/** For browsers, which count the clicks of a double click. Gives back what ends it. */
export function dropEchoes(): () => void {
  const isEcho = createEchoTest();
  const drop = (event: MouseEvent) => {
    if (!isEcho(event.detail > 1)) return;
    event.preventDefault();
    event.stopPropagation();
  };
  document.addEventListener('click', drop, true);
  return () => document.removeEventListener('click', drop, true);
}
