import { useNavigation } from '@react-navigation/native';
import { createNativeStackNavigator, type NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useState } from 'react';
import { environment } from '../../core/environment.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectTovraAccessToken } from '../../core/tovraUser/selectors.ts';
import { goHome } from '../../shell/open/mainNav.ts';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { ConfirmationPage } from '../../ui/pages/ConfirmationPage.tsx';
import { FormError, FormPage } from '../../ui/pages/FormPage.tsx';
import { NavigatorWrapper } from '../../ui/screens/NavigatorWrapper.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { ScreenLayout } from '../../ui/screens/ScreenLayout.tsx';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { QuestionCheckRow } from '../eu/QuestionCheckRow.tsx';
import { JpKycWebView } from './JpKycWebView.tsx';
import { usePollBrindleEKycStatus } from './usePollBrindleEKycStatus.ts';

type JpKycPages = { JpKycIntro: undefined; JpKycTerms: undefined; JpKycSuccess: undefined };

const Stack = createNativeStackNavigator<JpKycPages>();

function JpKycIntro() {
  const { t, appLanguage } = useLocale();
  const { navigate } = useNavigation<NativeStackNavigationProp<JpKycPages>>();
  const token = useAppSelector(selectTovraAccessToken);
  const [isOpen, open, close] = useModalState();
  const [isErrorShown, showError, hideError] = useModalState();
  const finish = () => {
    close();
    navigate('JpKycSuccess');
  };
  usePollBrindleEKycStatus((status) => (status === 'failed' ? showError() : finish()));
  return (
    <>
      {isOpen ? (
        <SafeAreaScreen>
          <ScreenHeader showBackArrow={false} showDismiss />
          <JpKycWebView
            url={`${environment.tovraWebUrl}/jp/kyc?lng=${encodeURIComponent(appLanguage)}`}
            token={token ?? ''}
            onUserFinish={finish}
          />
        </SafeAreaScreen>
      ) : (
        <FormPage
          header={{ showBackArrow: false }}
          heading={t('completeKycViaTovraWeb')}
          subtext={t('youWillbeTakenToTheTovraJpWebPortal')}
          button={{ onPress: open, children: t('continue') }}
        />
      )}
      <PromptModal
        visible={isErrorShown}
        titleText={t('tovraJp.kycError')}
        subText={t('tovraJp.thereWasAnIssueWithYourKyc')}
        buttonText={t('form.ok')}
        onButtonPress={() => {
          close();
          hideError();
          goHome();
        }}
      />
    </>
  );
}

const JpKycSuccess = () => (
  <ConfirmationPage
    textTranslationKey="tovraJp.kycSubmitted"
    subtextTranslationKey="tovraJp.yourKycIsComplete"
    onDoneText="continue"
    onDone={() => goHome()}
  />
);

function JpKycTerms() {
  const { t } = useLocale();
  const [isConfirmed, setIsConfirmed] = useState(false);
  const [isMissed, setIsMissed] = useState(false);
  return (
    <FormPage
      header={{ showBackArrow: false }}
      heading={t('tovraJpTerms')}
      subtext={t('byConfirmingBelowYouAreAcceptingTovraJpTerms')}
      button={{ onPress: () => (isConfirmed ? goHome() : setIsMissed(true)), children: t('submit') }}
    >
      <QuestionCheckRow
        text={t('kyc.ackTerms')}
        optionSelected={isConfirmed}
        onPress={() => {
          setIsConfirmed(!isConfirmed);
          setIsMissed(isConfirmed);
        }}
      />
      <FormError isUnderBox visible={isMissed}>
        {t('form.legal.pleaseConfirm')}
      </FormError>
    </FormPage>
  );
}

/** Japanese users prove who they are on the exchange's web site. The app shows it, and waits for the result. */
export function JpKycStack() {
  return (
    <DismissContext value={useLeaveScreen()}>
      <NavigatorWrapper>
        <Stack.Navigator screenLayout={ScreenLayout} screenOptions={{ headerShown: false }}>
          <Stack.Screen name="JpKycIntro" component={JpKycIntro} />
          <Stack.Screen name="JpKycTerms" component={JpKycTerms} />
          <Stack.Screen name="JpKycSuccess" component={JpKycSuccess} />
        </Stack.Navigator>
      </NavigatorWrapper>
    </DismissContext>
  );
}
