// An app that does nothing, with the libraries that our first page needs. Ours leaves some for after the tabs.
import 'react-native-gesture-handler';
import 'date-fns/formatDistanceStrict';
import 'date-fns/parseISO';
import 'expo-constants';
import 'expo-crypto';
import 'expo-local-authentication';
import 'expo-localization';
import 'expo-splash-screen';
import 'i18n-iso-countries';
import 'i18n-iso-countries/langs/en.json';
import 'reselect';
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { registerRootComponent } from 'expo';
import { useFonts } from 'expo-font';
import { useState } from 'react';
import { Text } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Path, Svg } from 'react-native-svg';
import { Provider } from 'react-redux';
import { legacy_createStore } from 'redux';

const Stack = createNativeStackNavigator();
const Tab = createBottomTabNavigator();

function Page() {
  const opacity = useSharedValue(1);
  const style = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return (
    <Animated.View style={style}>
      <Text>Empty</Text>
    </Animated.View>
  );
}

const icon = () => (
  <Svg width={24} height={24}>
    <Path d="M0 0h24v24z" />
  </Svg>
);

const Home = () => (
  <Tab.Navigator screenOptions={{ headerShown: false, tabBarIcon: icon }}>
    {['Invest', 'Wallet', 'More'].map((name) => (
      <Tab.Screen key={name} name={name} component={Page} />
    ))}
  </Tab.Navigator>
);

function Root() {
  const [store] = useState(() => legacy_createStore(() => ({})));
  useFonts({});
  return (
    <GestureHandlerRootView style={{ flex: 1 }}>
      <SafeAreaProvider>
        <Provider store={store}>
          <NavigationContainer documentTitle={{ enabled: false }}>
            <Stack.Navigator screenOptions={{ headerShown: false }}>
              <Stack.Screen name="Home" component={Home} />
            </Stack.Navigator>
          </NavigationContainer>
        </Provider>
      </SafeAreaProvider>
    </GestureHandlerRootView>
  );
}

registerRootComponent(Root);
