import { selectAccessToken } from '../../core/auth/selectors.ts';
import { selectPlatformWebSocketUrl } from '../../core/config/selectors.ts';
import { Deferred } from '../../core/Deferred.ts';
import { waitForDeviceRegistration } from '../../core/registration/run.ts';
import { LONGEST_SILENCE } from '../../core/requests/executor.ts';
import type { Dispatch, GetState, Thunk } from '../../core/requests/types.ts';
import type { PendingSocket } from './reducer.ts';
import { selectSocket, selectSocketIsOpen } from './selectors.ts';
import { types } from './types.ts';

function getOpenedSocket(getState: GetState): WebSocket | undefined {
  const socket = selectSocket(getState());
  if (socket && 'send' in socket) return socket;
  console.warn('WebSocket appears to be in an invalid state...');
  return undefined;
}

const ping = (): Thunk => (dispatch, getState) => {
  const socket = getOpenedSocket(getState);
  if (!socket) return;
  socket.send(JSON.stringify({ type: 'ping' }));
  dispatch({ type: types.PING });
};

const startPingTimer = (dispatch: Dispatch, getState: GetState) =>
  setTimeout(() => dispatch(ping()), getState().burps.pingDelayMs);

function restartPingTimer(dispatch: Dispatch, getState: GetState) {
  clearTimeout(getState().burps.pingTimeout ?? undefined);
  return startPingTimer(dispatch, getState);
}

const onOpen =
  (socket: WebSocket): Thunk =>
  (dispatch, getState) => {
    dispatch({ type: types.CONNECT, payload: { socket } });
    const held = [...getState().burps.setOfSubscribedCoinPairIds];
    if (held.length) socket.send(JSON.stringify({ type: 'subscribe', coinPairs: held }));
    dispatch({ type: types.EVENT_OPEN, meta: { pingTimeout: restartPingTimer(dispatch, getState) } });
  };

const onMessage =
  (data: unknown): Thunk =>
  (dispatch, getState) => {
    let payload = data;
    if (typeof data === 'string') {
      try {
        payload = JSON.parse(data);
      } catch {
        console.warn('WebSocket received a message that is not JSON');
        return;
      }
    }
    const isUsed = getState().burps.setOfSubscribedCoinPairIds.size > 0;
    const meta = isUsed ? { pingTimeout: restartPingTimer(dispatch, getState) } : undefined;
    dispatch({ type: types.EVENT_MESSAGE, payload, meta });
  };

const onClose = (): Thunk => (dispatch, getState) => {
  clearTimeout(getState().burps.pingTimeout ?? undefined);
  dispatch({ type: types.EVENT_CLOSE });
};

/** Resolves to the open socket; to nothing where there are no sockets, or when it closed before it opened. */
export const test__connect = (): Thunk<PendingSocket> => async (dispatch, getState) => {
  const server = selectPlatformWebSocketUrl(getState());
  // Android ends an app that connects to an address without a server, and a build may not have been told of one.
  if (typeof WebSocket === 'undefined' || !/^wss?:/.test(server)) {
    const payload = new Error('WebSockets are not supported in this environment');
    dispatch({ type: types.CONNECT, payload, error: true });
    return undefined;
  }
  const known = selectSocket(getState());
  if (known) return known;

  const pending = new Deferred<WebSocket | undefined>();
  dispatch({ type: types.CONNECT, payload: { socket: pending.promise } });
  try {
    await dispatch(waitForDeviceRegistration());
    const address = `${server}/socket/burps?accessToken=${selectAccessToken(getState()) ?? ''}`;
    const socket = new WebSocket(address);
    socket.onopen = () => {
      dispatch(onOpen(socket));
      pending.resolve(socket);
    };
    socket.onmessage = ({ data }) => dispatch(onMessage(data));
    socket.onerror = (event) => {
      // The close event that follows cleans up. The address stays out of the log: it holds the token.
      const payload = (event as Event & { message?: string }).message;
      console.warn('WebSocket received an error: ', payload);
      dispatch({ type: types.EVENT_ERROR, payload });
    };
    const end = () => {
      socket.onopen = socket.onmessage = socket.onerror = socket.onclose = null;
      dispatch(onClose());
      pending.resolve(undefined);
    };
    socket.onclose = end;
    // Everybody waits for the same connection: one to an overloaded server may neither open nor end.
    const timer = setTimeout(() => {
      end();
      socket.close();
    }, LONGEST_SILENCE);
    void pending.promise.then(() => clearTimeout(timer));
  } catch (error) {
    dispatch(onClose());
    pending.reject(error);
  }
  return pending.promise;
};

/**
 * Opens the feed when it is closed, which may take a while, then asks for the pairs' trades. Whoever may have lost
 * interest by then says so with `isWanted`: nothing is left behind. Rejects when the device could not be registered.
 */
export const subscribeToCoinPairs =
  (coinPairIds: string[], isWanted: () => boolean = () => true): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!selectSocketIsOpen(getState()) && !(await dispatch(test__connect()))) return;
    if (!isWanted()) return;
    const socket = getOpenedSocket(getState);
    if (!socket || !coinPairIds.length) return;
    socket.send(JSON.stringify({ type: 'subscribe', coinPairs: coinPairIds }));
    const pingTimeout = getState().burps.pingTimeout ?? startPingTimer(dispatch, getState);
    dispatch({ type: types.SUBSCRIBE, payload: { coinPairIds }, meta: { pingTimeout } });
  };

/** Lost while the feed is closed: the pairs stay held and are announced again when it opens. */
export const unsubscribeFromCoinPairs =
  (coinPairIds: string[]): Thunk =>
  (dispatch, getState) => {
    const socket = getOpenedSocket(getState);
    if (!socket || !coinPairIds.length) return;
    socket.send(JSON.stringify({ type: 'unsubscribe', coinPairs: coinPairIds }));
    const { pingTimeout } = getState().burps;
    dispatch({ type: types.UNSUBSCRIBE, payload: { coinPairIds } });
    if (!getState().burps.setOfSubscribedCoinPairIds.size) clearTimeout(pingTimeout ?? undefined);
  };
