import { type RouteProp, useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useState } from 'react';
import { View } from 'react-native';
import { environment } from '../../core/environment.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { DagStatus } from '../../core/tovraUser/enums.ts';
import { stockDocuments } from '../../invest/stockDocuments.ts';
import { useOpenInAppBrowserCallback } from '../../shell/open/browser.ts';
import { showVLErrorBanner } from '../../ui/banners/banner.ts';
import { FormProvider } from '../../ui/form/FormProvider.tsx';
import { useForm } from '../../ui/form/useForm.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { FormError, FormPage } from '../../ui/pages/FormPage.tsx';
import { NavigatorWrapper } from '../../ui/screens/NavigatorWrapper.tsx';
import { ScreenLayout } from '../../ui/screens/ScreenLayout.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { DismissContext, useDismiss } from '../../ui/utils/DismissContext.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { getDagStatus, submitDagQuestionnaire } from '../actions.ts';
import { QuestionCheckRow } from '../eu/QuestionCheckRow.tsx';
import { type EquitiesPages, useEquitiesNavigation } from './pages.ts';
import {
  type DagQuestionnaireData,
  hasPassed,
  noAnswers,
  type QuestionName,
  questions,
  toAnswers,
} from './questionnaire.ts';

const Stack = createNativeStackNavigator<EquitiesPages>();

function StartEquitiesQuestionnaire() {
  const { t } = useLocale();
  const { foreground, text2 } = useThemeColors();
  const { navigate } = useEquitiesNavigation();
  const open = useOpenInAppBrowserCallback();
  const link = (text: string, url: string) => (
    <VLText role="link" textStyle="pBold" color={foreground} onPress={() => open(url)}>
      {text}
    </VLText>
  );
  return (
    <FormPage
      header={{ showBackArrow: false }}
      heading={t('equitiesQuestionnaire')}
      subtext={t('completeBriefQuestionnaire')}
      note={
        <VLText textStyle="p" color={text2}>
          {t('byTappingBelowYouAgreeToThe')}{' '}
          {link(t('tokenizedEquities.termsAndConditions'), stockDocuments.termsOfService)} {t('and')}{' '}
          {link(t('privacyPolicy'), environment.legal.international.privacy)}
        </VLText>
      }
      button={{ children: t('form.next'), onPress: () => navigate('EquitiesQuestionOne') }}
    />
  );
}

const places = ['One', 'Two', 'Three', 'Four'];

function Question() {
  const { t } = useLocale();
  const { navigate } = useEquitiesNavigation();
  const { name } = useRoute<RouteProp<EquitiesPages, QuestionName>>();
  const question = questions[name];
  const [answers, , replace] = useForm<DagQuestionnaireData>();
  const [chosen, setChosen] = useState<ReadonlySet<number>>(new Set());
  const [isMissed, setIsMissed] = useState(false);
  const isSingle = typeof question.fields === 'string';

  const choose = (place: number) => {
    const others = isSingle ? [] : [...chosen].filter((other) => other !== place);
    setChosen(new Set(chosen.has(place) ? others : [...others, place]));
    setIsMissed(false);
  };
  const next = () => {
    if (!chosen.size) return setIsMissed(true);
    const given = toAnswers(question, chosen);
    replace(given);
    if (question.next === 'EquitiesQuestionSubmit')
      navigate(question.next, { passedQuestionnaire: hasPassed({ ...answers, ...given }) });
    else navigate(question.next);
  };
  return (
    <FormPage
      heading={t(question.text)}
      subtext={t(isSingle ? 'selectOne' : 'selectAllThatApply')}
      button={{ children: t('form.next'), onPress: next }}
    >
      <View>
        {places.slice(0, question.options).map((place, index) => (
          <QuestionCheckRow
            key={place}
            text={t(`${question.text}.option${place}`)}
            optionSelected={chosen.has(index)}
            onPress={() => choose(index)}
          />
        ))}
      </View>
      <FormError isUnderBox visible={isMissed}>
        {t(isSingle ? 'pleaseSelectOne' : 'pleaseSelectAtLeastOne')}
      </FormError>
    </FormPage>
  );
}

function EquitiesQuestionSubmit() {
  const { t } = useLocale();
  const dispatch = useAppDispatch();
  const dismiss = useDismiss();
  const { passedQuestionnaire } = useRoute<RouteProp<EquitiesPages, 'EquitiesQuestionSubmit'>>().params ?? {};
  const [answers] = useForm<DagQuestionnaireData>();
  const [isSending, setIsSending] = useState(false);
  const submit = useAsyncCallbackWithLock(async () => {
    setIsSending(true);
    const result = await dispatch(submitDagQuestionnaire(answers));
    const status = await dispatch(getDagStatus());
    const hasPassed = !status.error && status.payload.result === DagStatus.ACCEPTED_AND_PASSED_QUESTIONNAIRE;
    setIsSending(false);
    if (result.error && !hasPassed) showVLErrorBanner({ action: result });
    else dismiss?.();
  });
  return (
    <FormPage
      heading={t(passedQuestionnaire ? 'readyToTrade' : 'warning')}
      subtext={t(passedQuestionnaire ? 'youHaveCompletedQuestionnaire' : 'yourAnswersIndicateThatTovraTokenized')}
      button={{ loading: isSending, onPress: submit, children: t('submit') }}
    />
  );
}

function Pages() {
  return (
    <NavigatorWrapper>
      <Stack.Navigator screenLayout={ScreenLayout} screenOptions={{ headerShown: false }}>
        <Stack.Screen name="StartEquitiesQuestionnaire" component={StartEquitiesQuestionnaire} />
        {(Object.keys(questions) as QuestionName[]).map((name) => (
          <Stack.Screen key={name} name={name} component={Question} />
        ))}
        <Stack.Screen name="EquitiesQuestionSubmit" component={EquitiesQuestionSubmit} />
      </Stack.Navigator>
    </NavigatorWrapper>
  );
}

/** The last step before a European trades tokenized stocks. */
export function EquitiesQuestionnaireStack() {
  return (
    <DismissContext value={useLeaveScreen()}>
      <FormProvider initialState={{ ...noAnswers }}>
        <Pages />
      </FormProvider>
    </DismissContext>
  );
}
