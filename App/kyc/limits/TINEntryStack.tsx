import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { createNativeStackNavigator, type NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useState } from 'react';
import { quietly } from '../../core/requests/exchange.ts';
import { settle } from '../../core/requests/outcome.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { hostedPages } from '../../shell/open/hostedPages.ts';
import type { RootRoutes } from '../../shell/open/routes.ts';
import { showFailure } from '../../ui/banners/showFailure.ts';
import { HeaderOverridesProvider } from '../../ui/headers/headerOverrides.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { FormPage } from '../../ui/pages/FormPage.tsx';
import { NavigatorWrapper } from '../../ui/screens/NavigatorWrapper.tsx';
import { ScreenLayout } from '../../ui/screens/ScreenLayout.tsx';
import { DismissContext, useDismiss } from '../../ui/utils/DismissContext.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { useDisableDismiss } from '../../ui/utils/useDisableDismiss.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { getTINUpdatesNeeded, updateTIN } from '../actions.ts';
import { TaxNumberField } from '../TaxNumberField.tsx';
import { isTaxNumber } from '../taxNumber.ts';

/** The ways to give the exchange a tax number that it accepts. */
type TINPages = {
  TINEntry: undefined;
  NewSupportTicketStack: { category: 'TIN_UPDATE' };
  TINSupport: undefined;
  TINKycStack: { disableDismiss: true; fullKYC: true };
  TINKycPromptView: undefined;
};

const Stack = createNativeStackNavigator<TINPages>();
const useTINNavigation = () => useNavigation<NativeStackNavigationProp<TINPages>>();

const header = { showBackArrow: false };

function TINEntry() {
  const { t } = useLocale();
  const dispatch = useAppDispatch();
  const { navigate } = useTINNavigation();
  const dismiss = useDismiss();
  const [number, setNumber] = useState('');
  const [wasTried, setWasTried] = useState(false);
  const [isSending, setIsSending] = useState(false);
  const isInvalid = wasTried && !isTaxNumber(number);

  const submit = useAsyncCallbackWithLock(async () => {
    if (!isTaxNumber(number)) return setWasTried(true);
    setIsSending(true);
    // The number may have arrived without an answer. Then the exchange lacks nothing more, and would refuse a second one.
    const { outcome, result } = await settle(dispatch, updateTIN(number), () => async () => {
      const needed = await dispatch(quietly(getTINUpdatesNeeded()));
      return needed.error ? needed : needed.payload.result?.need?.length === 0;
    });
    setIsSending(false);
    if (outcome === 'accepted') return dismiss?.(true);
    if (!result?.error) return;
    if (outcome === 'unknown') showFailure(result);
    // Without an answer nobody has refused it: the same button sends it again.
    if (result.meta.status !== 0) navigate('NewSupportTicketStack', { category: 'TIN_UPDATE' });
  });
  return (
    <FormPage
      header={header}
      heading={t('kyc.pleaseEnterSocialSecurityNumber')}
      subtext={t('kyc.thisWillIncreaseLimitsAndHelpUsComplyWithReg')}
      button={{ loading: isSending, onPress: submit, children: t('submit') }}
    >
      <TaxNumberField value={number} onChange={setNumber} isInvalid={isInvalid} />
    </FormPage>
  );
}

function TINKycPromptView() {
  const { t } = useLocale();
  const { navigate } = useTINNavigation();
  return (
    <FormPage
      header={header}
      heading={t('kyc.weRequireUpdatedInformation')}
      subtext={t('kyc.toIncreaseLimitsAndHelpUsComplyWithRegPleaseCompleteIdentityVerification')}
      button={{
        onPress: () => navigate('TINKycStack', { disableDismiss: true, fullKYC: true }),
        children: t('continue'),
      }}
    />
  );
}

function TINSupportNeeded() {
  const { t } = useLocale();
  const { navigate } = useTINNavigation();
  return (
    <FormPage
      header={header}
      heading={t('kyc.weRequireUpdatedInformation')}
      subtext={t('kyc.toIncreaseLimitsAndHelpUsComplyWithRegPleaseOpenASupportTicket')}
      button={{
        onPress: () => navigate('NewSupportTicketStack', { category: 'TIN_UPDATE' }),
        children: t('continue'),
      }}
    />
  );
}

function Pages() {
  const { kyc, support } = useRoute<RouteProp<RootRoutes, 'TINEntryStack'>>().params ?? {};
  return (
    <NavigatorWrapper>
      <Stack.Navigator
        initialRouteName={support ? 'TINSupport' : kyc ? 'TINKycPromptView' : 'TINEntry'}
        screenLayout={ScreenLayout}
        screenOptions={{ headerShown: false }}
      >
        <Stack.Screen name="TINEntry" component={TINEntry} />
        <Stack.Screen name="NewSupportTicketStack" component={hostedPages.NewSupportTicketStackWithoutDismiss} />
        <Stack.Screen name="TINSupport" component={TINSupportNeeded} />
        <Stack.Screen name="TINKycStack" component={hostedPages.KycStackWithoutDismiss} />
        <Stack.Screen name="TINKycPromptView" component={TINKycPromptView} />
      </Stack.Navigator>
    </NavigatorWrapper>
  );
}

/** The exchange insists on a tax number: whoever is asked for it can only leave by one of the ways to give it. */
export function TINEntryStack() {
  useDisableDismiss();
  return (
    <HeaderOverridesProvider value={{ hideDismiss: true }}>
      <DismissContext value={useLeaveScreen()}>
        <Pages />
      </DismissContext>
    </HeaderOverridesProvider>
  );
}
