import { type ComponentType, createElement, useSyncExternalStore } from 'react';
import { showGlobalDialog } from '../../core/globalDialogs/actions.ts';
import { useOnboardingValue } from '../../core/onboarding/useOnboardingValue.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { getAppState, onAppStateChange } from '../../device/appState.ts';
import { getNotificationPermission, requestNotificationPermission } from '../../device/notifications';
import type { PermissionState } from '../../device/permission.ts';
import { appEvents } from './events.ts';

// One answer for the whole app, read again at each return to it: the user may have changed it in the phone's settings.

let current: PermissionState | undefined;
const listeners = new Set<() => void>();
let stopListening: (() => void) | undefined;
/** What the user was about to do when the card came up. */
let intention: (() => void) | undefined;

function update(next: PermissionState) {
  if (next === current) return;
  current = next;
  for (const listener of [...listeners]) listener();
  if (next !== 'granted') return;
  intention?.();
  intention = undefined;
}

const ignore = () => undefined;
const check = () => void getNotificationPermission().then(update, ignore);

function subscribe(listener: () => void) {
  if (!listeners.size) {
    stopListening = onAppStateChange((state) => {
      if (state === 'active') check();
    });
    if (getAppState() === 'active') check();
  }
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
    if (!listeners.size) stopListening?.();
  };
}

/** Undefined until the phone has answered once. */
export const useKnownNotifPermission = () => useSyncExternalStore(subscribe, () => current);

/** Counts as granted until the phone has answered, so that nothing is asked for in vain. */
export const useNotifPermissionStatus = (): PermissionState => useKnownNotifPermission() ?? 'granted';

export const useNotificationsPermission = (): boolean => useKnownNotifPermission() === 'granted';

/** Hands a component `notificationsPermission`: whether the user allows notifications. */
export function withNotificationsPermission<Props extends { notificationsPermission: boolean }>(
  Component: ComponentType<Props>,
) {
  return function WithNotificationsPermission(props: Omit<Props, 'notificationsPermission'>) {
    const notificationsPermission = useNotificationsPermission();
    return createElement(Component, { ...props, notificationsPermission } as Props);
  };
}

/** Brings up the phone's own question. Gives the answer. */
export async function requestNotifications(): Promise<PermissionState | undefined> {
  await requestNotificationPermission().then(update, ignore);
  return current;
}

/** Opens the card that explains what notifications are for, and goes on with `next` once they are allowed. */
export function useAskForNotifications() {
  const dispatch = useAppDispatch();
  return (next?: () => void) => {
    intention = next;
    dispatch(showGlobalDialog('notificationsPermissionModal'));
    appEvents.emit('showNotificationsModal');
  };
}

/** For "Add alert" and the bells: runs what needs notifications at once, or when the user has allowed them. */
export function useWithNotifications() {
  const isAllowed = useNotificationsPermission();
  const ask = useAskForNotifications();
  return (action: () => void) => (isAllowed ? action() : ask(action));
}

/** The user has declined. */
export const forgetIntention = () => {
  intention = undefined;
};

/** [ask, status]: asks only a user who was never asked. */
export function useShowNotificationPromptOnboarding() {
  const status = useNotifPermissionStatus();
  const wasAsked = useOnboardingValue('dismissedNotifPrompt');
  const dispatch = useAppDispatch();
  const show = () => {
    if (!wasAsked && status !== 'granted') dispatch(showGlobalDialog('notificationsPermissionModal'));
  };
  return [show, status] as const;
}
