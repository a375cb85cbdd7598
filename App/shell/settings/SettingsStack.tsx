import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { NavigatorWrapper } from '../../ui/screens/NavigatorWrapper.tsx';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { lazyPart } from '../../ui/utils/lazyPart.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { layOutPages } from '../navigation/ownedPages.tsx';
import { settingsPageOwners } from './pageOwners.ts';
import { developmentPages, settingsPages } from './settingsTable.ts';

const Stack = createNativeStackNavigator();

const pages = Object.entries({ ...settingsPages, ...developmentPages }).map(
  ([name, load]) => [name, lazyPart(load)] as const,
);

const pageLayout = layOutPages(settingsPageOwners);

/** Every page of the settings, whichever room it belongs to. */
export function SettingsStack() {
  return (
    <DismissContext value={useLeaveScreen()}>
      <NavigatorWrapper>
        <Stack.Navigator initialRouteName="Settings" screenLayout={pageLayout} screenOptions={{ headerShown: false }}>
          {pages.map(([name, component]) => (
            <Stack.Screen key={name} name={name} component={component} />
          ))}
        </Stack.Navigator>
      </NavigatorWrapper>
    </DismissContext>
  );
}
