import * as Notifications from 'expo-notifications';
import { getAppState } from './appState.ts';
import { type PermissionState, permissionState } from './permission.ts';

/** What was pushed, as it was pushed, and how it reached the app. */
export interface RawNotification {
  /** The user tapped it. */
  userInteraction: boolean;
  /** It arrived while the app was in front. */
  foreground: boolean;
  title?: string;
  /** A text, or a record with `title` and `body`. */
  message?: unknown;
  data?: Record<string, unknown>;
  [field: string]: unknown;
}

/** A notification that the app sends to its own user later. One id, one notification. */
export interface Reminder {
  id: string;
  message: string;
  date: Date;
  userInfo?: Record<string, unknown>;
}

/** `app.json` names it too: pushes that name none go there. */
const CHANNEL = 'default';
const ignore = () => undefined;

/** Android shows nothing, and asks for no permission, before there is a channel. */
const prepareChannel = async () => {
  if (process.env.EXPO_OS === 'android')
    await Notifications.setNotificationChannelAsync(CHANNEL, {
      name: 'Vellarin',
      importance: Notifications.AndroidImportance.HIGH,
    });
};

export const getNotificationPermission = (): Promise<PermissionState> =>
  Notifications.getPermissionsAsync().then(permissionState);

export async function requestNotificationPermission(): Promise<PermissionState> {
  await prepareChannel();
  const ios = { allowAlert: true, allowBadge: true, allowSound: true };
  return permissionState(await Notifications.requestPermissionsAsync({ ios }));
}

/** The token under which this phone can be reached; it may change while the app runs. */
export function onPushToken(listener: (token: string) => void): () => void {
  // Older Androids allow notifications without ever being asked.
  prepareChannel().catch(ignore);
  const subscription = Notifications.addPushTokenListener(({ data }) => listener(data));
  Notifications.getDevicePushTokenAsync().then(({ data }) => listener(data), ignore);
  return () => subscription.remove();
}

function read({ request }: Notifications.Notification, userInteraction: boolean): RawNotification {
  const { content, trigger } = request;
  const pushed =
    trigger && 'payload' in trigger
      ? trigger.payload
      : trigger && 'remoteMessage' in trigger
        ? trigger.remoteMessage?.data
        : undefined;
  const data: Record<string, unknown> = { ...content.data, ...pushed };
  return {
    ...data,
    title: content.title ?? (data.title as string | undefined),
    message: content.body ?? data.message,
    data,
    userInteraction,
    foreground: !userInteraction && getAppState() !== 'background',
  };
}

/** Every notification that arrives or is tapped, the one that started the app included. */
export function onNotification(listener: (notification: RawNotification) => void): () => void {
  // In front, the app shows a banner of its own. Not while the phone's own controls or a system dialog lie over it.
  const handleNotification = async ({ request }: Notifications.Notification) => {
    const isShown = getAppState() !== 'active' && !!(request.content.title || request.content.body);
    return { shouldShowBanner: isShown, shouldShowList: isShown, shouldPlaySound: isShown, shouldSetBadge: true };
  };
  Notifications.setNotificationHandler({ handleNotification });

  const tapped = new Set<string>();
  const tap = ({ notification }: Notifications.NotificationResponse) => {
    const key = `${notification.request.identifier} ${notification.date}`;
    if (tapped.has(key)) return;
    tapped.add(key);
    // Else it would come again when an update starts the app anew.
    Notifications.clearLastNotificationResponse();
    listener(read(notification, true));
  };
  const subscriptions = [
    Notifications.addNotificationReceivedListener((notification) => listener(read(notification, false))),
    Notifications.addNotificationResponseReceivedListener(tap),
  ];
  const first = Notifications.getLastNotificationResponse();
  if (first) tap(first);
  return () => {
    for (const subscription of subscriptions) subscription.remove();
  };
}

/** Takes the place of an earlier reminder with the same id. */
export async function scheduleReminder({ id, message, date, userInfo }: Reminder): Promise<void> {
  await prepareChannel();
  await Notifications.scheduleNotificationAsync({
    identifier: id,
    content: { body: message, data: { ...userInfo } },
    trigger: { type: Notifications.SchedulableTriggerInputTypes.DATE, date, channelId: CHANNEL },
  });
}

export const cancelReminder = (id: string): Promise<void> => Notifications.cancelScheduledNotificationAsync(id);

/** The number on the app's icon; 0 takes it away. */
export const setBadge = (count: number): Promise<unknown> => Notifications.setBadgeCountAsync(count).catch(ignore);
