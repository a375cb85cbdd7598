import * as Updates from 'expo-updates';

export interface AppUpdate {
  /** Its publisher wants it installed at once. */
  isMandatory: boolean;
}

/** Null when there is none, and always in a build that cannot update itself. `deploymentKey` chooses the road. */
export async function checkForUpdate(deploymentKey: string): Promise<AppUpdate | null> {
  if (!Updates.isEnabled || process.env.EXPO_OS === 'web') return null;
  await Updates.setExtraParamAsync('deployment-key', deploymentKey || null);
  const { isAvailable, manifest } = await Updates.checkForUpdateAsync();
  if (!isAvailable) return null;
  const metadata = 'metadata' in manifest ? (manifest.metadata as Record<string, unknown> | undefined) : undefined;
  return { isMandatory: metadata?.isMandatory === true || metadata?.isMandatory === 'true' };
}

/** What was downloaded runs from the next start on. `onProgress` hears the part that has arrived, from 0 to 1. */
export async function downloadUpdate(onProgress?: (part: number) => void): Promise<void> {
  const subscription = Updates.addUpdatesStateChangeListener(({ context }) => onProgress?.(context.downloadProgress));
  try {
    await Updates.fetchUpdateAsync();
  } finally {
    subscription.remove();
  }
}

export const restartApp = (): Promise<void> => Updates.reloadAsync();
