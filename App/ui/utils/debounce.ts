export interface DebounceOptions {
  leading?: boolean;
  trailing?: boolean;
}

/**
 * Without options the first call of a burst runs at once, and the others are dropped until `wait` has passed without
 * a call; a dropped call gives back what the latest run gave. Options replace this whole: naming only `trailing` gives
 * one run, `wait` after the last call, with the last call's arguments.
 */
export function debounce<Args extends unknown[], Result>(
  run: (...args: Args) => Result,
  wait = 250,
  options: DebounceOptions = { leading: true, trailing: false },
) {
  const { leading = false, trailing = true } = options;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let waiting: Args | undefined;
  let latest: Result | undefined;
  return (...args: Args): Result | undefined => {
    const isFirst = timer === undefined;
    clearTimeout(timer);
    if (isFirst && leading) latest = run(...args);
    else waiting = args;
    timer = setTimeout(() => {
      timer = undefined;
      const last = waiting;
      waiting = undefined;
      if (trailing && last) latest = run(...last);
    }, wait);
    return latest;
  };
}
