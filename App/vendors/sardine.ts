import { randomUUID } from 'expo-crypto';
import { NativeModules } from 'react-native';
import { environment } from '../core/environment.ts';
import { TOVRA_REGIONS } from '../core/tovraUser/enums.ts';
import { crashReporter } from './firebase.ts';

interface SardineOptions {
  flow: 'login';
  sessionKey: string;
  userIdHash?: string | null;
}

interface MobileIntelligence {
  setupSDK(options: SardineOptions & Record<string, unknown>): Promise<unknown>;
  submitData(): void;
  updateOptions(options: SardineOptions): void;
}

const sdk = () => NativeModules.MobileIntelligenceModule as MobileIntelligence | undefined;

/** Joins what the phone's kit reports to the exchange requests, which all carry it. Lives as long as the process. */
export let currentSardineSessionKey: string = randomUUID();

export function renewSardineSessionKey() {
  currentSardineSessionKey = randomUUID();
  return currentSardineSessionKey;
}

/** True once the kit runs. A failed start is tried once more; if that succeeds, `setupFlag` is set later. */
export async function setup(options: {
  region: TOVRA_REGIONS;
  sessionKey: string;
  setupFlag: { current: boolean };
  userId: string | undefined;
}): Promise<boolean> {
  const clientId =
    options.region === TOVRA_REGIONS.TOVRA_US ? environment.sardineTovraUsClientId : environment.sardineTovraClientId;
  const kit = sdk();
  if (!clientId || !kit) return false;
  const start = async () =>
    kit.setupSDK({
      clientId,
      enableClipboardTracking: false,
      environment: environment.name === 'production' ? 'production' : 'sandbox',
      flow: 'login',
      partnerID: 'TOVRA APP',
      sessionKey: options.sessionKey,
      userIdHash: options.userId,
    });
  try {
    await start();
    return true;
  } catch (error) {
    crashReporter.log(`Sardine initialization error. session key: ${currentSardineSessionKey}`);
    crashReporter.recordError(error);
    setTimeout(() => {
      start().then(
        () => {
          options.setupFlag.current = true;
        },
        () => undefined,
      );
    }, 500);
    return false;
  }
}

const quietly = (call: () => void) => {
  try {
    call();
  } catch (error) {
    crashReporter.recordError(error);
  }
};

export const submitData = () => quietly(() => sdk()?.submitData());
export const updateOptions = (options: SardineOptions) => quietly(() => sdk()?.updateOptions(options));
