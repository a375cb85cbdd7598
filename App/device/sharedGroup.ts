import { requireOptionalNativeModule } from 'expo';
import { File, Paths } from 'expo-file-system';
import { environment } from '../core/environment.ts';
import { deviceInfo } from './info';

// What the app and its home-screen widget share on iOS: one JSON file a key, in the folder of their app group.

const isIos = process.env.EXPO_OS === 'ios';

const fileOf = (key: string) => {
  const folder = isIos ? Paths.appleSharedContainers[environment.appGroupId] : undefined;
  return folder && new File(folder, `${encodeURIComponent(key)}.json`);
};

export const SharedGroupStorage = {
  async getItem(key: string): Promise<unknown> {
    const file = fileOf(key);
    return file?.exists ? JSON.parse(await file.text()) : undefined;
  },
  async setItem(key: string, value: unknown): Promise<void> {
    await fileOf(key)?.write(JSON.stringify(value));
  },
  async removeItem(key: string): Promise<void> {
    const file = fileOf(key);
    if (file?.exists) file.delete();
  },
};

interface NativeWidgetCenter {
  reloadTimelines: (kind: string) => void;
  reloadAllTimelines: () => void;
  getCurrentConfigurations: () => Promise<unknown[]>;
}

const widgetCenterSupported = isIos && Number.parseInt(deviceInfo.systemVersion, 10) >= 14;
/** Comes with the widget's own build; without it nothing is reloaded. */
const native = widgetCenterSupported ? requireOptionalNativeModule<NativeWidgetCenter>('WidgetCenter') : null;

export const WidgetCenter = {
  widgetCenterSupported,
  reloadTimelines: async (kind: string): Promise<void> => native?.reloadTimelines(kind),
  reloadAllTimelines: async (): Promise<void> => native?.reloadAllTimelines(),
  getCurrentConfigurations: async (): Promise<unknown[] | undefined> => native?.getCurrentConfigurations(),
};
