import { useState } from 'react';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { CODEPUSH_KEY } from '../../core/constants.ts';
import { checkForUpdate, downloadUpdate, restartApp } from '../../device/updates';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';

/**
 * Looks for new code of the app, and installs it. The status is the key of a text, null before the first check:
 * [check, status, whether the app is up to date, whether a restart brings the new code, restart].
 */
export function useForceCodePushUpdate() {
  const [status, setStatus] = useState<string | null>(null);
  const [isUpToDate, setIsUpToDate] = useState(false);

  const check = useAsyncCallbackWithLock(async () => {
    try {
      setStatus('checkingForUpdates');
      if (!(await checkForUpdate(CODEPUSH_KEY))) {
        setIsUpToDate(true);
        return setStatus('youAreAlreadyUpToDate');
      }
      setStatus('downloadingPackage');
      await downloadUpdate((part) => part >= 1 && setStatus('installingUpdates'));
      setStatus('updateInstalledPleaseRestartApp');
    } catch (error) {
      setStatus('issueUpdating');
      AnalyticsLegacy.logError('DEV_CodePushSyncError', { message: String(error) });
    }
  });
  return [check, status, isUpToDate, status === 'updateInstalledPleaseRestartApp', restartApp] as const;
}
