import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { useForm } from '../../ui/form/useForm.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { FormError, FormPage } from '../../ui/pages/FormPage.tsx';
import { NumberedList } from '../../ui/text/NumberedList.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { QuestionCheckRow } from './QuestionCheckRow.tsx';
import { useYesNo, YesNo } from './YesNo.tsx';

/** Whether the user pays taxes in the United States. */
export function FactaUSReportablePerson() {
  const { t } = useLocale();
  const [styles, { foreground }] = useThemedStyles(createStyles);
  const { navigate } = useNavigation<NavigationProp<ParamListBase>>();
  const [willUpdate, setWillUpdate] = useForm<boolean>('confirmedWillUpdateFatcaUs');
  const answer = useYesNo('fatcaUSReportablePerson');
  const scroll = useRef<ScrollViewInstance>(null);
  const next = () => {
    if (answer.picked && willUpdate) return navigate('PoliticallyExposedPerson');
    answer.setWasTried(true);
    if (answer.picked) scroll.current?.scrollToEnd();
  };
  return (
    <FormPage
      scrollRef={scroll}
      heading={t('kycEU.AreYouAFatcaUsReportablePerson')}
      button={{ children: t('form.next'), onPress: next }}
    >
      <YesNo {...answer} />
      <View style={styles.texts}>
        <VLText textStyle="p" color={foreground}>
          {t('kycEU.aFatcaUsReportablePersonIsANaturalPerson')}
        </VLText>
        <NumberedList
          items={[
            t('kycEU.holdsUsCitizenshipAlsoInCaseOfSimultaneousPossessionOfAnotherCitizenship'),
            t('kycEU.obtainedTheRightOfPermanentResidenceInTheUsa'),
            t('kycEU.madeTheChoiceOfAnAmericanResidence'),
            t('kycEU.stayedInTheUsForAtLeast31DaysDuringTheTaxYear'),
            <View key="days" style={styles.days}>
              <NumberedList
                bullet="•"
                items={[
                  t('kycEU.oneDayInTheCurrentYear'),
                  t('kycEU.threeDaysStayInThePreviousYear'),
                  t('kycEU.sixDaysStayTwoYearsBack'),
                ]}
              />
            </View>,
          ]}
        />
      </View>
      <View>
        <QuestionCheckRow
          text={t('kycEU.iUndertakeToUpdateTheStatementRegardingMyStatus')}
          optionSelected={willUpdate}
          onPress={() => setWillUpdate(!willUpdate)}
        />
        <FormError isUnderBox visible={answer.wasTried && !willUpdate}>
          {t('form.pleaseConfirm')}
        </FormError>
      </View>
    </FormPage>
  );
}

/** Whether the user holds a high public office, or is close to somebody who does. */
export function PoliticallyExposedPerson() {
  const { t } = useLocale();
  const [styles, { foreground }] = useThemedStyles(createStyles);
  const { navigate } = useNavigation<NavigationProp<ParamListBase>>();
  const answer = useYesNo('pepQuestion');
  return (
    <FormPage
      heading={t('kycEU.AreYouAPoliticallyExposedPerson')}
      button={{
        children: t('form.next'),
        onPress: () => (answer.picked ? navigate('SourceOfFunds') : answer.setWasTried(true)),
      }}
    >
      <YesNo {...answer} />
      <View style={styles.texts}>
        {[
          'kycEU.pepDefinition',
          'kycEU.headOfStateHeadsOfGovernmentMinistersAndDeputyOrAssistantMinister',
          'kycEU.aSpouseOrAPersonConsideredToBeEquivalentToASpouse',
          'kycEU.naturalPersonsWhoAreKnownToHaveJointBeneficialOwnership',
        ].map((key) => (
          <VLText key={key} textStyle="p" color={foreground}>
            {t(key)}
          </VLText>
        ))}
      </View>
    </FormPage>
  );
}

/** Whether the user knows such products by profession or education. */
export function Experience() {
  const { t } = useLocale();
  const { navigate } = useNavigation<NavigationProp<ParamListBase>>();
  const answer = useYesNo('qualifiedExperience');
  return (
    <FormPage
      heading={t('kycEU.experience')}
      subtext={t('kycEU.experienceHaveYouQuestion')}
      button={{
        children: t('form.next'),
        onPress: () => (answer.picked ? navigate('InvestingDuration') : answer.setWasTried(true)),
      }}
    >
      <YesNo {...answer} />
    </FormPage>
  );
}

const createStyles = (_colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    texts: { gap: space[12], marginHorizontal: small ? 32 : 40 },
    days: { marginLeft: 28 },
  });
