/*
 * Joins the two pages of the merge in a stack of its own. The splash reports a finished merge
 * together with the names of both sides, and these travel as route parameters to the confirmation,
 * which reads nothing from the store. The way out of the whole flow is provided through
 * `DismissContext`, outside the navigator, so that pages within can close it.
 */
import { CommonActions, type NavigationProp, type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useLocale } from '../../ui/locale/context.ts';
import { ConfirmationPage } from '../../ui/pages/ConfirmationPage.tsx';
import { NavigatorWrapper } from '../../ui/screens/NavigatorWrapper.tsx';
import { ScreenLayout } from '../../ui/screens/ScreenLayout.tsx';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { AccountMergeSplash } from './AccountMergeSplash.tsx';

interface MergePages {
  AccountMergeSplash: undefined;
  AccountMergeComplete: { website: string; exchange: string };
}
/**
 * The mapped type copies the interface into a plain object type. An interface has no implicit
 * index signature, which the navigator's constraint on its parameter list asks for.
 */
const Stack = createNativeStackNavigator<{ [Page in keyof MergePages]: MergePages[Page] }>();

function SplashPage() {
  const navigation = useNavigation<NavigationProp<Pick<MergePages, 'AccountMergeSplash'>>>();
  // The steps are done: no way leads back to them.
  const finish = (params: MergePages['AccountMergeComplete']) =>
    navigation.dispatch(CommonActions.reset({ routes: [{ name: 'AccountMergeComplete', params }] }));
  return <AccountMergeSplash onMerged={finish} />;
}

function AccountMergeComplete() {
  const { t } = useLocale();
  // The sign-out may already have run when this renders, so the names have to come from the route.
  const { website, exchange } = useRoute<RouteProp<Pick<MergePages, 'AccountMergeComplete'>>>().params;
  return (
    <ConfirmationPage
      text={t('Congrats, you can now authenticate across {{ exchange }} products!', { exchange })}
      subtext={t(
        'You will be logged out now. Please use your {{ website }} credentials to login to the app from now on.',
        { website },
      )}
    />
  );
}

/** Moves an account that was opened in the app to where the exchange's own web site finds it. */
export function AccountMergeStack() {
  return (
    <DismissContext value={useLeaveScreen()}>
      <NavigatorWrapper>
        <Stack.Navigator screenLayout={ScreenLayout} screenOptions={{ headerShown: false }}>
          <Stack.Screen name="AccountMergeSplash" component={SplashPage} />
          <Stack.Screen name="AccountMergeComplete" component={AccountMergeComplete} />
        </Stack.Navigator>
      </NavigatorWrapper>
    </DismissContext>
  );
}
