/*
 * Drives the EU questionnaire as one native stack, with a screen for each entry of euKycPages. All
 * pages share one form, which FormProvider holds under the key "euKyc". The stack opens at the
 * page that useBegunEUKyc gives; from there a page writes its answers to the form and navigates
 * onward itself. Pages that ownPages does not list are drawn by QuestionPage, which finds its
 * question by the name of its route. The last page passes the upload to the page of one of two
 * identity vendors.
 */
import {
  CommonActions,
  type NavigationProp,
  type ParamListBase,
  useNavigation,
  useRoute,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type ComponentType, useEffect, useState } from 'react';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { getLoginStatus } from '../../core/tovraUser/actions.ts';
import { FormProvider } from '../../ui/form/FormProvider.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { NavigatorWrapper } from '../../ui/screens/NavigatorWrapper.tsx';
import { ScreenLayout } from '../../ui/screens/ScreenLayout.tsx';
import { getUserKycFields } from '../actions.ts';
import { useStripeEnabledForUser } from '../intl/identityVendor.ts';
import { JumioKycPage } from '../vendors/JumioKycPage.tsx';
import { StripeKycPage } from '../vendors/StripeKycPage.tsx';
import { Experience, FactaUSReportablePerson, PoliticallyExposedPerson } from './DeclarationPages.tsx';
import { type EUKycPage, euKycPages, getNextEUKycPage, initialEUKycForm, useBegunEUKyc, useEUKycForm } from './form.ts';
import { MultipleChoicePage } from './MultipleChoicePage.tsx';
import { Demographics, Employment } from './ProfilePages.tsx';
import { getQuestion, listOptions } from './questions.ts';
import { useUploadEUKyc } from './useUploadEUKyc.ts';

const Stack = createNativeStackNavigator<Record<EUKycPage, undefined>>();

/** The questions that one tap answers. Which of them it is, its route says. */
function QuestionPage() {
  const locale = useLocale();
  // The cast holds because the stack registers its screens under the names in euKycPages and no
  // others.
  const page = useRoute().name as EUKycPage;
  const { navigate } = useNavigation<NavigationProp<ParamListBase>>();
  const [, update] = useEUKycForm();
  const [isWrong, setIsWrong] = useState(false);
  const question = getQuestion(page);
  // Reached by a page that has neither a question nor a component in ownPages. The return has to
  // stay below the hooks, as React needs the same hooks on every render.
  if (!question) return null;
  const { title, field, disclaimer, correct } = question;
  return (
    <MultipleChoicePage
      title={locale.t(title)}
      options={listOptions(question, locale)}
      disclaimer={disclaimer && locale.t(disclaimer)}
      incorrectChoice={isWrong}
      onSelect={(value) => {
        // Without a correct answer in the question, any tap passes. In a quiz, a wrong tap stops
        // here, before the form is touched: for QuizMaxAmountToTrade "25000" shows the error and
        // stays, while "50000" is stored and leads on.
        if (correct !== undefined && value !== correct) return setIsWrong(true);
        update({ [field]: value });
        navigate(getNextEUKycPage(page));
      }}
    />
  );
}

/** The last page: a look at the user's documents, and then all answers are sent. */
function EUIdVerification() {
  const dispatch = useAppDispatch();
  const usesStripe = useStripeEnabledForUser();
  const [submit, uploading] = useUploadEUKyc();
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  useEffect(() => {
    // Whoever had answered all and comes back begins here. The way to the answers stays open: one may be refused.
    const state = navigation.getState();
    // More than one route means that the user walked here through the questions, and that history
    // is kept. It also ends the matter after the reset below, which leaves two routes.
    if (state.routes.length > 1) return;
    const routes = [{ name: 'Demographics' }, ...state.routes];
    // Index 1 keeps this page in front, with Demographics beneath it as the target of going back.
    // The present route is passed on as it is, key included, so the screen is not mounted anew.
    navigation.dispatch(CommonActions.reset({ ...state, routes, index: 1 }));
  }, [navigation]);
  useEffect(() => {
    dispatch(getLoginStatus());
    dispatch(getUserKycFields());
  }, [dispatch]);
  // Both vendors get the same submit function and the same uploading flag, so the choice does not
  // change how the answers are sent.
  return usesStripe ? (
    <StripeKycPage isRestBehind uploadAndNav={submit} uploading={uploading} />
  ) : (
    <JumioKycPage isRestBehind onUpload={submit} uploading={uploading} />
  );
}

/**
 * The keys are route names and must match the steps in form.ts to the letter. The tax page is
 * spelled "Us" there and "US" in its component, hence the written-out pair.
 */
const ownPages: Partial<Record<EUKycPage, ComponentType>> = {
  Demographics,
  FactaUsReportablePerson: FactaUSReportablePerson,
  PoliticallyExposedPerson,
  Employment,
  Experience,
  EUIdVerification,
};

/**
 * Split from EUKycStack because useBegunEUKyc reads the form, which works only below the
 * FormProvider.
 */
function EUKycStackInner() {
  return (
    <NavigatorWrapper>
      <Stack.Navigator
        initialRouteName={useBegunEUKyc()}
        screenLayout={ScreenLayout}
        screenOptions={{ headerShown: false }}
      >
        {euKycPages.map((page) => (
          <Stack.Screen key={page} name={page} component={ownPages[page] ?? QuestionPage} />
        ))}
      </Stack.Navigator>
    </NavigatorWrapper>
  );
}

/** What the European Union wants to know of investors. Whoever leaves half-way goes on with the first open question. */
export const EUKycStack = () => (
  <FormProvider initialState={initialEUKycForm} persistKey="euKyc">
    <EUKycStackInner />
  </FormProvider>
);
