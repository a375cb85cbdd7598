/*
 * Draws a settings page with two rows that lead to other screens and a switch for the percent
 * holdings mode. The switch takes its value from the store and a tap dispatches an action, so the
 * page has no state of its own.
 */
import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { updatePercentHoldingsMode } from '../../core/settings/actions.ts';
import { selectPercentHoldingsMode } from '../../core/settings/selectors.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { SettingsRow } from '../../ui/rows/SettingsRow.tsx';
import { SettingsToggleRow } from '../../ui/rows/SettingsToggleRow.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';

/**
 * Just the two routes this page opens. Both take no params, so navigate is called with a name
 * alone.
 */
type Routes = { ManagePortfolios: undefined; ExchangeConnectionStack: undefined };

/** A page of the app's settings. */
export function TrackSettings() {
  const { t, tLegacy } = useLocale();
  const dispatch = useAppDispatch();
  const { navigate } = useNavigation<NavigationProp<Routes>>();
  // The switch's new value is not passed on to the action. What it shows next follows from the
  // store, and Boolean turns a mode that is not set into off.
  const showsPercent = useAppSelector(selectPercentHoldingsMode);
  return (
    <SafeAreaScreen setInsets={{ top: true }}>
      <ScreenHeader title={t('settings.tracker')} />
      <SettingsRow
        border={false}
        iconDescriptor="portfolios"
        text={tLegacy('portfolios')}
        onPress={() => navigate('ManagePortfolios')}
      />
      <SettingsRow
        border={false}
        iconDescriptor="sync"
        text={tLegacy('portfolio_settings_exchange_connection')}
        onPress={() => navigate('ExchangeConnectionStack')}
      />
      <SettingsToggleRow
        iconName="percent_holdings"
        text={tLegacy('percent_holdings')}
        value={Boolean(showsPercent)}
        onValueChange={() => dispatch(updatePercentHoldingsMode())}
      />
    </SafeAreaScreen>
  );
}
