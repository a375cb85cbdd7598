/*
 * Compares the version found in the store with the remote config and with what the user last
 * turned down, and shows a prompt if one is due. The lookup fills local state; the rest is worked
 * out anew at each render. Declining writes the offered version to the app settings, which hides
 * the prompt until a newer one is found.
 */
import { useEffect, useState } from 'react';
import { changeAppSettings } from '../../core/appSettings/actions.ts';
import { selectLatestSeenVersionUpdate } from '../../core/appSettings/selectors.ts';
import { compareVersions } from '../../core/remoteConfig/compareVersions.ts';
import { selectConfigValueThunk } from '../../core/remoteConfig/selectors.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { openUrl } from '../../device/links';
import { lookUpStoreVersion, type StoreVersion } from '../../device/storeVersion.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { useIsAtHome } from '../open/useIsAtHome.ts';

/** Offers the newer version that lies in the store; below the least version it leaves no other choice. */
export function AppUpdateModal() {
  const dispatch = useAppDispatch();
  const { t } = useLocale();
  const minVersion = useAppSelector((state) => selectConfigValueThunk(state)('minVersion'));
  const isOn = useAppSelector((state) => selectConfigValueThunk(state)('appUpdateModalEnabled')) === 'true';
  const lastSeen = useAppSelector(selectLatestSeenVersionUpdate);
  const isAtHome = useIsAtHome();
  // Stays undefined until a lookup succeeds. A failed one is swallowed, so no prompt appears
  // because of it.
  const [found, setFound] = useState<StoreVersion>();

  // A least version that rises may have come out just now.
  useEffect(() => {
    if (isOn) lookUpStoreVersion().then(setFound, () => undefined);
  }, [isOn, minVersion]);

  if (!isOn || !found?.isNeeded) return null;
  // With 4.1.0 running and a minimum of 4.2.0 the comparison gives -1 and the update is forced.
  // Without a minimum nothing is.
  const isForced = !!minVersion && compareVersions(found.currentVersion, minVersion) === -1;
  // Last seen 5.1.0 and latest 5.1.0 compare as equal, so it counts as declined; once 5.2.0 is out
  // the result is -1 and the offer returns.
  const isDeclined = compareVersions(lastSeen, found.latestVersion) !== -1;
  // A forced update passes over both the earlier refusal and the wait for the home screen.
  if (!isForced && (isDeclined || !isAtHome)) return null;
  return (
    <PromptModal
      visible
      titleText={t('updateAvailable')}
      subText={t(isForced ? 'updateAvailable.forcedText' : 'updateAvailable.bodyText')}
      buttonText={t('update')}
      onButtonPress={() => openUrl(found.storeUrl)}
      textOptionText={t('form.notNow')}
      onTextOptionPress={
        isForced ? undefined : () => dispatch(changeAppSettings({ lastSeenVersionUpdate: found.latestVersion }))
      }
    />
  );
}
