import { randomUUID } from 'expo-crypto';
import { environment } from '../core/environment.ts';
import { getAppState, onAppStateChange } from '../device/appState.ts';
import { deviceInfo } from '../device/info';
import { keyValueStorage } from '../device/storage/keyValue';
import { createBatch, postJson } from './batch.ts';

type Properties = Record<string, unknown>;

const ADDRESS = 'https://api.segment.io/v1/batch';
const VERSION_KEY = 'segment.appVersion';
const writeKey = process.env.EXPO_OS === 'ios' ? environment.segmentIosKey : environment.segmentAndroidKey;

const batch = createBatch<Properties>((records) =>
  postJson(
    ADDRESS,
    { batch: records, sentAt: new Date().toISOString() },
    { Authorization: `Basic ${btoa(`${writeKey}:`)}` },
  ),
);
let userId: string | undefined;

function add(record: Properties) {
  if (!writeKey) return;
  batch.add({
    ...record,
    messageId: randomUUID(),
    timestamp: new Date().toISOString(),
    anonymousId: deviceInfo.uniqueId,
    userId,
    context: {
      app: { name: 'Vellarin', version: deviceInfo.appVersion, build: deviceInfo.buildNumber },
      device: { id: deviceInfo.uniqueId, manufacturer: deviceInfo.brand, model: deviceInfo.model },
      os: { name: process.env.EXPO_OS, version: deviceInfo.systemVersion },
    },
  });
}

/** The one client of the process. Silent without a key. Never throws. */
export const segmentClient = {
  track: (event: string, properties: Properties = {}): void => add({ type: 'track', event, properties }),
  screen: (name: string, properties: Properties = {}): void => add({ type: 'screen', name, properties }),
  identify(id: string, traits: Properties = {}): void {
    userId = id;
    add({ type: 'identify', traits });
  },
  forgetUser(): void {
    userId = undefined;
  },
};

async function trackStart() {
  const { appVersion: version, buildNumber: build } = deviceInfo;
  const previous = await keyValueStorage.getItem(VERSION_KEY).catch(() => version);
  if (!previous) segmentClient.track('Application Installed', { version, build });
  else if (previous !== version)
    segmentClient.track('Application Updated', { version, build, previous_version: previous });
  if (previous !== version) await keyValueStorage.setItem(VERSION_KEY, version).catch(() => undefined);
  segmentClient.track('Application Opened', { version, build, from_background: false });
}

if (writeKey) {
  void trackStart();
  let before = getAppState();
  onAppStateChange((state) => {
    if (state === 'active' && before === 'background')
      segmentClient.track('Application Opened', { from_background: true });
    if (state === 'background') {
      segmentClient.track('Application Backgrounded');
      void batch.flush();
    }
    before = state;
  });
}
