import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

const ignore = () => undefined;
let last = 0;

/** Milliseconds. A line can die without a word, and nobody's phone must lie about unlocked until it is empty. */
const LONGEST = 30 * 60_000;

/** Keeps the screen on until the function that it gives is called, or for half an hour. */
export function stayAwake(): () => void {
  const tag = `stay awake ${++last}`;
  // Some browsers cannot, and Android only while the app is there.
  const begun = activateKeepAwakeAsync(tag).catch(ignore);
  const end = () => void begun.then(() => deactivateKeepAwake(tag)).catch(ignore);
  const timer = setTimeout(end, LONGEST);
  return () => {
    clearTimeout(timer);
    end();
  };
}
