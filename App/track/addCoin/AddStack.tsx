import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { NavigatorWrapper } from '../../ui/screens/NavigatorWrapper.tsx';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { ConnectionExchangePicker } from '../connectionForm/ConnectionExchangePicker.tsx';
import { ConnectionPortfolioPicker } from '../connectionForm/ConnectionPortfolioPicker.tsx';
import { ExchangeConnectionForm } from '../connectionForm/ExchangeConnectionForm.tsx';
import { ExchangeConnectionHome } from '../connectionForm/ExchangeConnectionHome.tsx';
import { FeeCoinSelector } from '../selection/FeeCoinSelector.tsx';
import { SelectionSheet } from '../selection/SelectionSheet.tsx';
import { CoinForm } from '../transactionForm/CoinForm.tsx';
import { AddCoinWatchView } from './AddCoinWatchView.tsx';
import { TransferSources } from './TransferSources.tsx';

const Stack = createNativeStackNavigator();

interface Props {
  initialRouteName: 'CoinSearchModal' | 'Transaction Form';
  /** For a stack that opens on the form. */
  formParams?: object;
}

/** All that a user meets on the way to a new coin or transaction. */
export function AddStack({ initialRouteName, formParams }: Props) {
  return (
    <NavigatorWrapper>
      <DismissContext value={useLeaveScreen()}>
        <Stack.Navigator initialRouteName={initialRouteName} screenOptions={{ headerShown: false }}>
          <Stack.Screen name="AddConnection" component={ConnectionExchangePicker} />
          <Stack.Screen name="CoinSearchModal" component={AddCoinWatchView} />
          <Stack.Screen name="Transaction Form" component={CoinForm} initialParams={formParams} />
          <Stack.Screen name="Fee Coin Selector" component={FeeCoinSelector} />
          <Stack.Screen name="Connection Details" component={ExchangeConnectionForm} />
          <Stack.Screen name="Exchange Connection Home" component={ExchangeConnectionHome} />
          <Stack.Screen name="Select Portfolio to Connect" component={ConnectionPortfolioPicker} />
          <Stack.Screen name="SelectionSheet" component={SelectionSheet} />
          <Stack.Screen name="TransferSources" component={TransferSources} />
        </Stack.Navigator>
      </DismissContext>
    </NavigatorWrapper>
  );
}
