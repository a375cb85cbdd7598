import { type RouteProp, useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { selectAccessTokenUser } from '../../core/auth/selectors.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectIsUserTovraAuthenticated } from '../../core/tovraUser/selectors.ts';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { SettingsRow } from '../../ui/rows/SettingsRow.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { ScreenLayout } from '../../ui/screens/ScreenLayout.tsx';
import { GenericDocuments } from './GenericDocuments.tsx';
import { type DocumentsPages, useDocumentsNavigation } from './pages.ts';
import { WebPage } from './WebPage.tsx';

const Stack = createNativeStackNavigator<{ [Page in keyof DocumentsPages]: DocumentsPages[Page] }>();

function Documents() {
  const { t } = useLocale();
  const { navigate } = useDocumentsNavigation();
  const isSignedIn = useAppSelector((state) => !!selectAccessTokenUser(state) || selectIsUserTovraAuthenticated(state));
  return (
    <SafeAreaScreen>
      <ScreenHeader title={t('settings.documents')} />
      {isSignedIn && (
        <SettingsRow
          border={false}
          iconDescriptor="whitepaper"
          text={t('documents.docsHeading')}
          subText={t('documents.docsRowSubtitle')}
          onPress={() => navigate('GenericDocuments')}
        />
      )}
    </SafeAreaScreen>
  );
}

function DocumentWebView() {
  const { t } = useLocale();
  const { url } = useRoute<RouteProp<Pick<DocumentsPages, 'DocumentWebView'>>>().params ?? {};
  return <WebPage title={t('settings.documents')} url={url} />;
}

/** What the exchange keeps for its user to read. */
export function DocumentsStack() {
  return (
    <Stack.Navigator initialRouteName="Documents" screenLayout={ScreenLayout} screenOptions={{ headerShown: false }}>
      <Stack.Screen name="GenericDocuments" component={GenericDocuments} />
      <Stack.Screen name="Documents" component={Documents} />
      <Stack.Screen name="DocumentWebView" component={DocumentWebView} />
    </Stack.Navigator>
  );
}
