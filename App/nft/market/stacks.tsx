import { createNativeStackNavigator, type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ReactNode } from 'react';
import { FormProvider } from '../../ui/form/FormProvider.tsx';
import { NavigatorWrapper } from '../../ui/screens/NavigatorWrapper.tsx';
import { ScreenLayout } from '../../ui/screens/ScreenLayout.tsx';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { SetMinBidNotificationsScreen } from '../bid/SetMinBidNotificationsScreen.tsx';
import { NftDetailsScreen } from '../details/NftDetailsScreen.tsx';
import { MyNftsScreen } from '../gallery/MyNftsScreen.tsx';
import type { NftRoutes } from '../routes.ts';
import { initialFilter } from '../rules/filters.ts';
import { SelectAttributesScreen, SelectPropertiesScreen } from './filterPickers.tsx';
import { NFTCollection } from './NFTCollection.tsx';
import { NFTIssuer } from './NFTIssuer.tsx';
import { NftHomeScreen } from './NftHomeScreen.tsx';
import { SelectCollectionScreen, SelectCreatorScreen } from './pickers.tsx';

const Stack = createNativeStackNavigator<NftRoutes>();

function NftNavigator({ first, children }: { first: keyof NftRoutes; children: ReactNode }) {
  return (
    <DismissContext value={useLeaveScreen()}>
      <NavigatorWrapper>
        <Stack.Navigator initialRouteName={first} screenLayout={ScreenLayout} screenOptions={{ headerShown: false }}>
          {children}
        </Stack.Navigator>
      </NavigatorWrapper>
    </DismissContext>
  );
}

/** In all three stacks: from an NFT to its collection and its creator, and back to others. */
const shared = (
  <>
    <Stack.Screen name="NftCollection" component={NFTCollection} />
    <Stack.Screen name="NftDetails" component={NftDetailsScreen} />
    <Stack.Screen name="NftIssuer" component={NFTIssuer} />
  </>
);

/** Not the phone's own modal presentation: banners and prompts would disappear behind it. */
const rising: NativeStackNavigationOptions = { animation: 'slide_from_bottom', gestureDirection: 'vertical' };

/** The marketplace. Its filters begin anew each time it opens. */
export const NftStack = () => (
  <FormProvider initialState={initialFilter}>
    <NftNavigator first="Nft">
      <Stack.Screen name="Nft" component={NftHomeScreen} />
      {shared}
      <Stack.Group screenOptions={rising}>
        <Stack.Screen name="SelectCreatorScreen" component={SelectCreatorScreen} />
        <Stack.Screen name="SelectCollectionScreen" component={SelectCollectionScreen} />
        <Stack.Screen name="SelectPropertiesScreen" component={SelectPropertiesScreen} />
        <Stack.Screen name="SelectAttributesScreen" component={SelectAttributesScreen} />
        <Stack.Screen name="SetMinBidNotifications" component={SetMinBidNotificationsScreen} />
      </Stack.Group>
    </NftNavigator>
  </FormProvider>
);

/** Where links to a creator lead. */
export const NftIssuerStack = () => (
  <NftNavigator first="NftIssuer">
    <Stack.Screen name="Nft" component={NftHomeScreen} />
    {shared}
  </NftNavigator>
);

/** What the user owns, and has bid on and traded. */
export const MyNftsStack = () => (
  <NftNavigator first="MyNfts">
    <Stack.Screen name="MyNfts" component={MyNftsScreen} />
    {shared}
    <Stack.Screen name="SetMinBidNotifications" component={SetMinBidNotificationsScreen} options={rising} />
  </NftNavigator>
);
