import type { RawNotification, Reminder } from './notifications.ts';
import type { PermissionState } from './permission.ts';

export type { RawNotification, Reminder };

// Nobody pushes to the browser: the development page delivers. What the user allowed is kept, as a phone keeps it.

const KEY = 'notificationPermission';
const LONGEST_TIMER = 2 ** 31 - 1;

export const getNotificationPermission = async (): Promise<PermissionState> =>
  localStorage.getItem(KEY) === 'granted' ? 'granted' : 'denied';

export async function requestNotificationPermission(): Promise<PermissionState> {
  localStorage.setItem(KEY, 'granted');
  return 'granted';
}

/** There is no token. */
export const onPushToken = (_listener: (token: string) => void) => () => undefined;

const listeners = new Set<(notification: RawNotification) => void>();
export function onNotification(listener: (notification: RawNotification) => void): () => void {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

/** `notification` holds what a server would push; `isTapped` is a tap in the notification shade. */
export function deliver(notification: Record<string, unknown>, isTapped: boolean) {
  const raw = { ...notification, userInteraction: isTapped, foreground: !isTapped };
  for (const listener of [...listeners]) listener(raw);
}

const reminders = new Map<string, { reminder: Reminder; timer: ReturnType<typeof setTimeout> | undefined }>();
/** What is still to come, for the development page. They last until the page is left. */
export const getReminders = (): Reminder[] => [...reminders.values()].map(({ reminder }) => reminder);

export async function cancelReminder(id: string): Promise<void> {
  clearTimeout(reminders.get(id)?.timer);
  reminders.delete(id);
}

export async function scheduleReminder(reminder: Reminder): Promise<void> {
  const { id, message, date, userInfo } = reminder;
  await cancelReminder(id);
  const delay = date.getTime() - Date.now();
  const fire = () => {
    reminders.delete(id);
    deliver({ ...userInfo, message, data: userInfo }, false);
  };
  reminders.set(id, { reminder, timer: delay > LONGEST_TIMER ? undefined : setTimeout(fire, delay) });
}

/** A page that was not installed has no icon. */
export const setBadge = async (_count: number): Promise<unknown> => undefined;
