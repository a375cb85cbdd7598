import { type RouteProp, useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect, useEffectEvent, useState } from 'react';
import { setLocalReferralCode, setOnboardingKey } from '../../core/onboarding/actions.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { updateRegion } from '../../core/tovraUser/actions.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectIsUserTradingEnabled } from '../../core/tovraUser/selectors.ts';
import { hostedPages } from '../../shell/open/hostedPages.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import type { RootRoutes } from '../../shell/open/routes.ts';
import { FormProvider } from '../../ui/form/FormProvider.tsx';
import { useForm } from '../../ui/form/useForm.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { ReferralUpdateForm } from '../../ui/pages/ReferralUpdateForm.tsx';
import { NavigatorWrapper } from '../../ui/screens/NavigatorWrapper.tsx';
import { ScreenLayout } from '../../ui/screens/ScreenLayout.tsx';
import { DismissContext, useDismiss } from '../../ui/utils/DismissContext.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { RegionCheckPage } from '../platform/RegionCheckPage.tsx';
import { selectTradingRegion } from '../readiness.ts';
import { CryptoTradingEnabledView } from './CryptoTradingEnabledView.tsx';
import { selectPageAfterCode, selectPageOnceEnabled } from './nextPage.ts';
import { type TradingForm, type TradingPages, useTradingNavigation } from './pages.ts';
import { TradingPoweredByTovra } from './TradingPoweredByTovra.tsx';

const Stack = createNativeStackNavigator<{ [Page in keyof TradingPages]: TradingPages[Page] }>();

function PlatformPage() {
  const { navigate } = useTradingNavigation();
  return <RegionCheckPage onNext={() => navigate('TradingPoweredByTovra')} />;
}

function ReferralCodeForm() {
  const { dispatch, getState } = useAppStore();
  const { navigate } = useTradingNavigation();
  const dismiss = useDismiss();
  const [region] = useForm<TradingForm['region']>('region');
  const goOn = (isChanged: boolean, subtextTranslationKey?: string) => {
    if (!isChanged && region === TOVRA_REGIONS.TOVRA_US) {
      const page = selectPageAfterCode(getState(), region);
      return page ? navigate(page) : dismiss?.(true);
    }
    navigate('CryptoTradingEnabled', { subtextTranslationKey });
    dispatch(setLocalReferralCode(null));
  };
  return <ReferralUpdateForm skipOnNoCode onSubmit={goOn} />;
}

/** Gives a user of the tracker an account on the exchange, and leads on to the identity check. */
export function EnableTradingStack() {
  const { t } = useLocale();
  const { dispatch, getState } = useAppStore();
  const { attribution } = useRoute<RouteProp<Pick<RootRoutes, 'EnableTradingStack'>>>().params ?? {};
  const close = useLeaveScreen();
  const [isLeaving, ask, stay] = useModalState();
  // A mailed link may lead here long after trading was enabled, and then there is no platform to choose any more.
  const [{ form, firstPage }] = useState(() => {
    const state = getState();
    if (!selectIsUserTradingEnabled(state))
      return { form: { attribution, region: TOVRA_REGIONS.TOVRA_US }, firstPage: 'Region Check' as const };
    const known: TradingForm = { attribution, region: selectTradingRegion(state) };
    return { form: known, firstPage: selectPageOnceEnabled(state, known) };
  });

  const leave = () => {
    close();
    const state = getState();
    if (!state.onboarding.shouldOpenEnableYield || !selectIsUserTradingEnabled(state)) return;
    dispatch(setOnboardingKey('shouldOpenEnableYield', false));
    mainNav.navigate('EnableYieldStack');
  };
  const begin = useEffectEvent(() => {
    if (firstPage !== 'Region Check') dispatch(updateRegion(form.region));
    if (!firstPage) leave();
  });
  useEffect(() => begin(), []);

  return (
    <DismissContext value={(atOnce) => (atOnce ? leave() : ask())}>
      <FormProvider initialState={{ ...form }}>
        <NavigatorWrapper>
          {firstPage && (
            <Stack.Navigator
              initialRouteName={firstPage}
              screenLayout={ScreenLayout}
              screenOptions={{ headerShown: false }}
            >
              <Stack.Screen name="Region Check" component={PlatformPage} />
              <Stack.Screen name="TradingPoweredByTovra" component={TradingPoweredByTovra} />
              <Stack.Screen name="ReferralCodeForm" component={ReferralCodeForm} />
              <Stack.Screen name="CryptoTradingEnabled" component={CryptoTradingEnabledView} />
              <Stack.Screen
                name="KycStack"
                component={hostedPages.KycStackWithoutDismiss}
                options={{ gestureEnabled: false }}
              />
              <Stack.Screen
                name="IntlKycStack"
                component={hostedPages.IntlKycStackWithoutDismiss}
                options={{ gestureEnabled: false }}
              />
            </Stack.Navigator>
          )}
          <PromptModal
            visible={isLeaving}
            titleText={t('areYouSureYouWantToLeave')}
            subText={t('allProgressWillBeLostAndNoUpgrade')}
            buttonText={t('yesImSure')}
            onButtonPress={leave}
            textOptionText={t('noLetsKeepGoing')}
            onTextOptionPress={stay}
          />
        </NavigatorWrapper>
      </FormProvider>
    </DismissContext>
  );
}
