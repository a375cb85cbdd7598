/*
 * Nests a stack of its own inside the modal, so that the settings, the currency choice and the
 * whole path to a new connection can push and pop without closing it. The modal's params go on to
 * the settings screen, and the way out is shared with the inner screens through a context.
 */
import { useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { NavigatorWrapper } from '../../ui/screens/NavigatorWrapper.tsx';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { ConnectionExchangePicker } from '../connectionForm/ConnectionExchangePicker.tsx';
import { ConnectionPortfolioPicker } from '../connectionForm/ConnectionPortfolioPicker.tsx';
import { ExchangeConnectionForm } from '../connectionForm/ExchangeConnectionForm.tsx';
import { ExchangeConnectionHome } from '../connectionForm/ExchangeConnectionHome.tsx';
import { ConnectionSelector } from './ConnectionSelector.tsx';
import { DefaultFiatCurrencySetting } from './DefaultFiatCurrencySetting.tsx';
import { PortfolioSettings } from './PortfolioSettings.tsx';
import type { PortfolioSettingsParams, PortfolioSettingsRoutes } from './routes.ts';

/**
 * Created once, outside the component: a navigator made during render would be a new type each
 * time and lose its screens' state.
 */
const Stack = createNativeStackNavigator<PortfolioSettingsRoutes>();

/** Makes a portfolio, or changes one; a new exchange connection can be made without leaving it. */
export function Modal_PortfolioSettingsStack() {
  // Called above the inner navigator, so this is the modal's own route. The settings start with
  // its params; initialRouteName is needed because another screen is listed first.
  const params = useRoute().params as PortfolioSettingsParams;
  return (
    <DismissContext value={useLeaveScreen()}>
      <NavigatorWrapper>
        <Stack.Navigator initialRouteName="Portfolio Settings" screenOptions={{ headerShown: false }}>
          <Stack.Screen name="AddConnection" component={ConnectionExchangePicker} />
          <Stack.Screen name="Select Portfolio to Connect" component={ConnectionPortfolioPicker} />
          <Stack.Screen name="ConnectionSelector" component={ConnectionSelector} />
          <Stack.Screen name="Connection Details" component={ExchangeConnectionForm} />
          <Stack.Screen name="Exchange Connection Home" component={ExchangeConnectionHome} />
          <Stack.Screen name="Default Fiat Currency Setting" component={DefaultFiatCurrencySetting} />
          <Stack.Screen name="Portfolio Settings" component={PortfolioSettings} initialParams={params} />
        </Stack.Navigator>
      </NavigatorWrapper>
    </DismissContext>
  );
}
