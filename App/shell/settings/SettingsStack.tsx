import { useNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { lazyPart } from '../../ui/utils/lazyPart.ts';
import { NavigatorWrapper } from '../open/NavigatorWrapper.tsx';
import { ScreenLayout } from '../open/ScreenLayout.tsx';
import { developmentPages, settingsPages } from './settingsTable.ts';

const Stack = createNativeStackNavigator();

const pages = Object.entries({ ...settingsPages, ...developmentPages }).map(
  ([name, load]) => [name, lazyPart(load)] as const,
);

/** Every page of the settings, whichever room it belongs to. */
export function SettingsStack() {
  const { goBack } = useNavigation();
  return (
    <DismissContext value={goBack}>
      <NavigatorWrapper>
        <Stack.Navigator initialRouteName="Settings" screenLayout={ScreenLayout} screenOptions={{ headerShown: false }}>
          {pages.map(([name, component]) => (
            <Stack.Screen key={name} name={name} component={component} />
          ))}
        </Stack.Navigator>
      </NavigatorWrapper>
    </DismissContext>
  );
}
