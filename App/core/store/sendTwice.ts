import { injectCustomFetch } from '../config/actions.ts';
import type { Transport } from '../requests/types.ts';
import type { startApp } from './startApp.ts';

// For tests only.

/** The network repeats calls to a path by itself, and the app hears of the second answer alone. */
export function sendTwice(
  { dispatch, getState }: Pick<ReturnType<typeof startApp>, 'dispatch' | 'getState'>,
  path: string,
) {
  const send = getState().config.customFetch as Transport;
  const again: Transport = async (address, options) => {
    if (address.endsWith(path)) await send(address, options);
    return send(address, options);
  };
  dispatch(injectCustomFetch(again));
}
