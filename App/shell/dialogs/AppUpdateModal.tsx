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
  const [update, setUpdate] = useState<StoreVersion & { isForced: boolean }>();

  useEffect(() => {
    lookUpStoreVersion().then(
      (found) => {
        const isForced = !!minVersion && compareVersions(found.currentVersion, minVersion) === -1;
        if (found.isNeeded) setUpdate({ ...found, isForced });
      },
      () => undefined,
    );
  }, [minVersion]);

  const isNews = !!update?.latestVersion && compareVersions(lastSeen, update.latestVersion) === -1;
  if (!isOn || !update || !isNews) return null;
  const notNow = () => {
    setUpdate(undefined);
    dispatch(changeAppSettings({ lastSeenVersionUpdate: update.latestVersion }));
  };
  return (
    <PromptModal
      visible
      titleText={t('updateAvailable')}
      subText={t(update.isForced ? 'updateAvailable.forcedText' : 'updateAvailable.bodyText')}
      buttonText={t('update')}
      onButtonPress={() => openUrl(update.storeUrl)}
      textOptionText={t('form.notNow')}
      onTextOptionPress={update.isForced ? undefined : notNow}
    />
  );
}
