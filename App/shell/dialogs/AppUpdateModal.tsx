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

/** Offers the newer version that lies in the store; below the least version it leaves no other choice. */
export function AppUpdateModal() {
  const dispatch = useAppDispatch();
  const { t } = useLocale();
  const minVersion = useAppSelector((state) => selectConfigValueThunk(state)('minVersion'));
  const isOn = useAppSelector((state) => selectConfigValueThunk(state)('appUpdateModalEnabled')) === 'true';
  const lastSeen = useAppSelector(selectLatestSeenVersionUpdate);
  const [found, setFound] = useState<StoreVersion>();

  useEffect(() => {
    if (isOn) lookUpStoreVersion().then(setFound, () => undefined);
  }, [isOn]);

  if (!isOn || !found?.isNeeded || compareVersions(lastSeen, found.latestVersion) !== -1) return null;
  const isForced = !!minVersion && compareVersions(found.currentVersion, minVersion) === -1;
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
