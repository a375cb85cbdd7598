import { useNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { NewsSourceSelector } from '../../news/articles/NewsSourceSelector.tsx';
import { ManagePortfolios } from '../../track/portfolioSettings/ManagePortfolios.tsx';
import { TrackSettings } from '../../track/portfolioSettings/TrackSettings.tsx';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { lazyPart } from '../../ui/utils/lazyPart.ts';
import { PlaceholderScreen } from '../navigation/PlaceholderScreen.tsx';
import { NavigatorWrapper } from '../open/NavigatorWrapper.tsx';
import { ScreenLayout } from '../open/ScreenLayout.tsx';
import { LanguagePage } from './LanguagePage.tsx';
import { SettingsPage } from './SettingsPage.tsx';

const Stack = createNativeStackNavigator();

const ExchangeConnectionStack = lazyPart(() =>
  import('../../track/connectionForm/Modal_ExchangeConnectionStack.tsx').then((m) => m.Modal_ExchangeConnectionStack),
);

const NewEmailStack = lazyPart(() => import('../../account/profile/NewEmailStack.tsx').then((m) => m.NewEmailStack));
const ChangePasswordStack = lazyPart(() =>
  import('../../account/profile/ChangePasswordStack.tsx').then((m) => m.ChangePasswordStack),
);
const username = () => import('../../account/profile/ChangeUsernameScreen.tsx');
const ChangeUsernameScreen = lazyPart(() => username().then((m) => m.ChangeUsernameScreen));
const ChangeUsernameConfirmedScreen = lazyPart(() => username().then((m) => m.ChangeUsernameConfirmedScreen));
const SecurityStack = lazyPart(() => import('../../account/security/SecurityStack.tsx').then((m) => m.SecurityStack));

// The bundler leaves these out of every other build.
const development =
  process.env.EXPO_PUBLIC_ENV_NAME === 'development'
    ? {
        Development: lazyPart(() => import('../development/DevelopmentPage.tsx').then((m) => m.DevelopmentPage)),
        Gallery: lazyPart(() => import('../../ui/gallery/Gallery.tsx').then((m) => m.Gallery)),
        ExampleFlow: lazyPart(() => import('../../ui/gallery/flow/ExampleFlow.tsx').then((m) => m.ExampleFlow)),
      }
    : {};

/** Links and dialogs lead to these, which are still to come. */
const placeholders = ['Profile Settings', 'SupportTickets', 'SupportTicketMessages'];

export function SettingsStack() {
  const { goBack } = useNavigation();
  return (
    <DismissContext value={goBack}>
      <NavigatorWrapper>
        <Stack.Navigator
          initialRouteName="Settings"
          screenLayout={({ children }) => <ScreenLayout>{children}</ScreenLayout>}
          screenOptions={{ headerShown: false }}
        >
          <Stack.Screen name="Settings" component={SettingsPage} />
          <Stack.Screen name="Language Setting" component={LanguagePage} />
          <Stack.Screen name="TrackSettings" component={TrackSettings} />
          <Stack.Screen name="NewsSources" component={NewsSourceSelector} />
          <Stack.Screen name="ManagePortfolios" component={ManagePortfolios} />
          <Stack.Screen name="ExchangeConnectionStack" component={ExchangeConnectionStack} />
          <Stack.Screen name="NewEmailStack" component={NewEmailStack} />
          <Stack.Screen name="ChangePasswordStack" component={ChangePasswordStack} />
          <Stack.Screen name="Change Username" component={ChangeUsernameScreen} />
          <Stack.Screen name="Change Username Confirmed" component={ChangeUsernameConfirmedScreen} />
          <Stack.Screen name="SecurityStack" component={SecurityStack} />
          {placeholders.map((name) => (
            <Stack.Screen key={name} name={name} component={PlaceholderScreen} />
          ))}
          {Object.entries(development).map(([name, component]) => (
            <Stack.Screen key={name} name={name} component={component} />
          ))}
        </Stack.Navigator>
      </NavigatorWrapper>
    </DismissContext>
  );
}
