import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useState } from 'react';
import { AuthenticatorCodeEntry } from '../../account/security/AuthenticatorCodeEntry.tsx';
import { EnableAuthenticator } from '../../account/security/EnableAuthenticator.tsx';
import { ScreenLayout } from '../../ui/screens/ScreenLayout.tsx';
import { DeviceSecurity } from './DeviceSecurity.tsx';
import { DisablePasscode } from './DisablePasscode.tsx';
import { LocalAuthRequireOn } from './LocalAuthRequireOn.tsx';
import { ConfirmPasscode, Pinvault } from './NewPinPages.tsx';
import { type DeviceSecurityPages, NewPinContext } from './pages.ts';

const Stack = createNativeStackNavigator<{ [Page in keyof DeviceSecurityPages]: DeviceSecurityPages[Page] }>();

/** The lock of the app on this phone: its PIN, when it is asked for, and what may stand in for it. */
export function DeviceSecurityStack() {
  return (
    <NewPinContext value={useState('')}>
      <Stack.Navigator
        initialRouteName="DeviceSecurity"
        screenLayout={ScreenLayout}
        screenOptions={{ headerShown: false }}
      >
        <Stack.Screen name="DeviceSecurity" component={DeviceSecurity} />
        <Stack.Screen name="Pinvault" component={Pinvault} />
        <Stack.Screen name="ConfirmPasscode" component={ConfirmPasscode} />
        <Stack.Screen name="Disable Passcode" component={DisablePasscode} />
        <Stack.Screen name="AuthenticatorCodeEntry" component={AuthenticatorCodeEntry} />
        <Stack.Screen name="EnableAuthenticator" component={EnableAuthenticator} />
        <Stack.Screen name="LocalAuthRequireOn" component={LocalAuthRequireOn} />
      </Stack.Navigator>
    </NewPinContext>
  );
}
