/*
 * Lays out the pages on the way to the stock partner as one native stack, with the international
 * identity check hosted as a further page of it. The bare form takes its dismiss action from
 * whatever surrounds it; the other form supplies one of its own.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { hostedPages } from '../../shell/open/hostedPages.ts';
import { NavigatorWrapper } from '../../ui/screens/NavigatorWrapper.tsx';
import { ScreenLayout } from '../../ui/screens/ScreenLayout.tsx';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { KycStackLayout } from '../KycStackLayout.tsx';
import type { StockVerificationPages } from './pages.ts';
import {
  ProcessingCMEquityConfirmation,
  ProcessingCMEquityInfo,
  StartCMEquity,
  StartEuropeanStockFlow,
} from './VerificationPages.tsx';

const Stack = createNativeStackNavigator<StockVerificationPages>();

/** Europeans trade tokenized stocks only once a partner has accepted them. The cross is the flow's around it. */
export function EuropeanStockFlowStackWithoutDismiss() {
  // No initialRouteName is given, so the first screen listed opens first: putting another one
  // above StartEuropeanStockFlow would change where the flow begins.
  return (
    <NavigatorWrapper>
      <Stack.Navigator
        layout={(props) => <KycStackLayout {...props} />}
        screenLayout={ScreenLayout}
        screenOptions={{ headerShown: false }}
      >
        <Stack.Screen name="StartEuropeanStockFlow" component={StartEuropeanStockFlow} />
        <Stack.Screen name="StartCMEquity" component={StartCMEquity} />
        <Stack.Screen name="ProcessingCMEquityInfo" component={ProcessingCMEquityInfo} />
        <Stack.Screen name="ProcessingCMEquityConfirmation" component={ProcessingCMEquityConfirmation} />
        <Stack.Screen name="Modal_IntlKycStack" component={hostedPages.Modal_IntlKycStack} />
      </Stack.Navigator>
    </NavigatorWrapper>
  );
}

/**
 * The context stands around the whole navigator, so one leave action serves the crosses of all its
 * pages.
 */
export function EuropeanStockFlowStack() {
  return (
    <DismissContext value={useLeaveScreen()}>
      <EuropeanStockFlowStackWithoutDismiss />
    </DismissContext>
  );
}
