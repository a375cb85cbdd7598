import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect, useEffectEvent, useState } from 'react';
import { useAppDispatch, useAppStore } from '../../core/store/hooks.ts';
import { selectTovraUserKycFields, selectTovraUserSwipeStatus } from '../../core/tovraUser/selectors.ts';
import { getKycDocsStatus, getStripeStatus } from '../../kyc/actions.ts';
import { KycStackFrame } from '../../kyc/KycStackFrame.tsx';
import { KycStackLayout } from '../../kyc/KycStackLayout.tsx';
import { useForm } from '../../ui/form/useForm.ts';
import { ScreenLayout } from '../../ui/screens/ScreenLayout.tsx';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { getSwipeParams } from '../actions.ts';
import type { SwipeSignupParams } from '../types.ts';
import { createSignupForm, prefill, type SwipeSignupForm } from './application.ts';
import * as documents from './DocumentPages.tsx';
import * as forms from './FormPages.tsx';
import type { SignupPages } from './pages.ts';
import { SubmissionContext, useNewSubmission } from './submission.ts';

const Stack = createNativeStackNavigator<SignupPages>();

/** Takes over what the exchange knows of the applicant, also when it comes late. */
function SwipeSignupPrefill() {
  const dispatch = useAppDispatch();
  const [form, , replace] = useForm<SwipeSignupForm>();
  const [begun] = useState(form);
  const fill = useEffectEvent((params: SwipeSignupParams) => replace(prefill(params, form, begun)));
  useEffect(() => {
    dispatch(getSwipeParams()).then((answer) => {
      if (!answer.error && answer.payload.result) fill(answer.payload.result);
    });
  }, [dispatch]);
  return null;
}

/** Applies for the debit card. */
export function Roriv_AvadaZuzov() {
  const { dispatch, getState } = useAppStore();
  const submission = useNewSubmission();
  const leave = useLeaveScreen();
  const [{ form, firstPage }] = useState(() => {
    const status = selectTovraUserSwipeStatus(getState());
    const isInProcess = !!status?.submitted && !status.approved;
    return {
      form: createSignupForm(selectTovraUserKycFields(getState())),
      firstPage: isInProcess ? ('SwipeProcessing' as const) : ('Terms' as const),
    };
  });
  useEffect(() => {
    dispatch(getKycDocsStatus());
    dispatch(getStripeStatus());
  }, [dispatch]);
  return (
    <DismissContext value={leave}>
      <SubmissionContext value={submission}>
        <KycStackFrame initialState={{ ...form }}>
          <SwipeSignupPrefill />
          <Stack.Navigator
            initialRouteName={firstPage}
            layout={(props) => <KycStackLayout {...props} />}
            screenLayout={ScreenLayout}
            screenOptions={{ headerShown: false }}
          >
            <Stack.Screen name="StartSignup" component={forms.StartSignup} />
            <Stack.Screen name="SocialSecurityNumberForm" component={forms.SocialSecurityNumberForm} />
            <Stack.Screen name="SwipeProcessing" component={forms.SwipeProcessing} />
            <Stack.Screen name="NameAndDoBForm" component={forms.NameAndDoBForm} />
            <Stack.Screen name="PhoneNumber" component={forms.PhoneNumber} />
            <Stack.Screen name="SwipeAddressForm" component={forms.SwipeAddressManualForm} />
            <Stack.Screen name="SwipeAddressSearchForm" component={forms.SwipeAddressSearchForm} />
            <Stack.Screen name="SwipeAddressManualForm" component={forms.SwipeAddressManualForm} />
            <Stack.Screen name="Terms" component={forms.Terms} />
            <Stack.Screen name="VerifyIdentity" component={documents.VerifyIdentity} />
            <Stack.Screen name="FrontDocumentPhoto" component={documents.FrontDocumentPhoto} />
            <Stack.Screen name="FrontDocumentPhotoCheck" component={documents.FrontDocumentPhotoCheck} />
            <Stack.Screen name="BackDocumentPhoto" component={documents.BackDocumentPhoto} />
            <Stack.Screen name="BackDocumentPhotoCheck" component={documents.BackDocumentPhotoCheck} />
            <Stack.Screen name="Selfie" component={documents.Selfie} />
            <Stack.Screen name="SelfiePhoto" component={documents.SelfiePhoto} />
            <Stack.Screen name="SelfiePhotoCheck" component={documents.SelfiePhotoCheck} />
            <Stack.Screen name="ProofOfAddress" component={documents.ProofOfAddress} />
            <Stack.Screen name="ProofOfAddressPhoto" component={documents.ProofOfAddressPhoto} />
            <Stack.Screen name="ProofOfAddressPhotoCheck" component={documents.ProofOfAddressPhotoCheck} />
            <Stack.Screen name="StripeCheckSwipe" component={documents.StripeCheckSwipe} />
            <Stack.Screen name="Submitted" component={forms.Submitted} />
          </Stack.Navigator>
        </KycStackFrame>
      </SubmissionContext>
    </DismissContext>
  );
}
