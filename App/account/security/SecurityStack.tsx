import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useState } from 'react';
import { useAppStore } from '../../core/store/hooks.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import type { TOVRA_MFA } from '../../core/tovraUser/enums.ts';
import { selectTovraMfa } from '../../core/tovraUser/selectors.ts';
import { hostedPages } from '../../shell/open/hostedPages.ts';
import { FormProvider } from '../../ui/form/FormProvider.tsx';
import { NavigatorWrapper } from '../../ui/screens/NavigatorWrapper.tsx';
import { ScreenLayout } from '../../ui/screens/ScreenLayout.tsx';
import { ApiKeysScreen } from '../apiKeys/ApiKeysScreen.tsx';
import { AuthenticatorCodeEntry } from './AuthenticatorCodeEntry.tsx';
import { ChangeMFATypeEnterAuthCode } from './ChangeMFATypeEnterAuthCode.tsx';
import { CheckEmailForAuthenticator } from './CheckEmailForAuthenticator.tsx';
import { EmailEnterAuthCode } from './EmailEnterAuthCode.tsx';
import { EnableAuthenticator } from './EnableAuthenticator.tsx';
import { CHOICE_KEY, type SecurityForm, type SecurityPages } from './pages.ts';
import { SecurityScreen } from './SecurityScreen.tsx';
import { SMS2faPhoneNumber } from './SMS2faPhoneNumber.tsx';
import { SMSEnterAuthCode } from './SMSEnterAuthCode.tsx';

const Stack = createNativeStackNavigator<{ [Page in keyof SecurityPages]: SecurityPages[Page] }>();

const selectChoice = ({ persistedForms }: RootState) => persistedForms[CHOICE_KEY]?.newMFA as TOVRA_MFA | undefined;

/** What protects the account: locks, the second factor, passwords and addresses for withdrawals, and API keys. */
export function SecurityStack() {
  const { getState } = useAppStore();
  const [form] = useState<SecurityForm>(() => ({
    phoneNumber: '',
    telCountryCode: '',
    newMFA: selectChoice(getState()) ?? selectTovraMfa(getState()) ?? '',
    newCode: '',
    existingCode: '',
    refusal: '',
    refusals: 0,
  }));
  return (
    <FormProvider initialState={{ ...form }}>
      <NavigatorWrapper>
        <Stack.Navigator initialRouteName="Security" screenLayout={ScreenLayout} screenOptions={{ headerShown: false }}>
          <Stack.Screen name="Security" component={SecurityScreen} />
          <Stack.Screen name="DeviceSecurityStack" component={hostedPages.DeviceSecurityStack} />
          <Stack.Screen name="ChangeMFATypeEnterAuthCode" component={ChangeMFATypeEnterAuthCode} />
          <Stack.Screen name="ChangeMFATypeCheckEmail" component={CheckEmailForAuthenticator} />
          <Stack.Screen name="EmailEnterAuthCode" component={EmailEnterAuthCode} />
          <Stack.Screen name="SMS2faPhoneNumber" component={SMS2faPhoneNumber} />
          <Stack.Screen name="SMSEnterAuthCode" component={SMSEnterAuthCode} />
          <Stack.Screen name="AuthenticatorCodeEntry" component={AuthenticatorCodeEntry} />
          <Stack.Screen name="EnableAuthenticator" component={EnableAuthenticator} />
          <Stack.Screen name="ApiKeys" component={ApiKeysScreen} />
          <Stack.Screen name="WithdrawalPasswordStack" component={hostedPages.WithdrawalPasswordStack} />
          <Stack.Screen name="WithdrawalAddressesStack" component={hostedPages.WithdrawalAddressesStack} />
        </Stack.Navigator>
      </NavigatorWrapper>
    </FormProvider>
  );
}
