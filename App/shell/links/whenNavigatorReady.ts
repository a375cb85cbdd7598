import { mainNavRef } from '../open/mainNav.ts';

let waiting: (() => void)[] = [];

/** What a link opens before there is a navigator is kept until there is. */
export const whenNavigatorReady = (open: () => void) => {
  if (mainNavRef.isReady()) open();
  else waiting.push(open);
};

/** Called by the navigation container when it is ready. */
export function openWaitingRoutes() {
  const now = waiting;
  waiting = [];
  for (const open of now) open();
}
