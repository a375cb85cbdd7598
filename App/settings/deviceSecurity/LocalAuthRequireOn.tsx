import { updatePasscodeSettings } from '../../core/settings/actions.ts';
import { selectPasscodeOnAppOpen } from '../../core/settings/selectors.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { SettingsToggleRow } from '../../ui/rows/SettingsToggleRow.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';

/** When the PIN is asked for. */
export function LocalAuthRequireOn() {
  const { t } = useLocale();
  const dispatch = useAppDispatch();
  const isAskedAtStart = useAppSelector(selectPasscodeOnAppOpen) ?? false;
  return (
    <SafeAreaScreen>
      <ScreenHeader title={t('security.requireOn')} />
      <SettingsToggleRow
        text={t('security.appOpen')}
        value={isAskedAtStart}
        onValueChange={(passcodeOnAppOpen) => dispatch(updatePasscodeSettings({ passcodeOnAppOpen }))}
      />
    </SafeAreaScreen>
  );
}
