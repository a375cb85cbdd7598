/*
 * Asks where the user's money comes from, as a part of level 2; a tap on a row stores the answer
 * and moves on, without a separate button. Somebody who may live in Hong Kong is then led through
 * the proof of being a professional investor, and others go straight to the ID verification. The
 * second page just explains what the proof must show before the camera opens.
 */
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectTovraUser } from '../../core/tovraUser/selectors.ts';
import { useForm } from '../../ui/form/useForm.ts';
import type { GlyphName } from '../../ui/icons/glyphs.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { ChoicePage } from '../../ui/pages/ChoicePage.tsx';
import { FormPage } from '../../ui/pages/FormPage.tsx';
import { KYCRow } from '../../ui/rows/KYCRow.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { edge, radius, space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { SourceOfFunds } from '../enums.ts';
import { type IntlKycFormState, useIntlKycNavigation, useIntlKycStack } from './pages.ts';

/**
 * The rows appear in this order. The last entry is a translation key, looked up while rendering so
 * that it follows the language. The source doubles as the React key and must not occur twice.
 */
const sources: [icon: GlyphName, source: SourceOfFunds, text: string][] = [
  ['Occupation', SourceOfFunds.OCCUPATION, 'occupation'],
  ['Investment', SourceOfFunds.INVESTMENTS, 'investments'],
  ['Inheritance', SourceOfFunds.INHERITANCE, 'inheritance'],
  ['Mining', SourceOfFunds.MINING, 'mining'],
];

export function IntlSourceOfFunds() {
  const { t } = useLocale();
  const { navigate } = useIntlKycNavigation();
  // Takes the back arrow off this page, which is also where the level 1 result page leads.
  const { hasFinished } = useIntlKycStack();
  const [{ countryCode }, , replace] = useForm<IntlKycFormState>();
  const hkStatus = useAppSelector(selectTovraUser)?.hkStatus;
  // Either sign is enough. 'FRA' in the form with the status 'unknown' still asks for the proof;
  // 'FRA' with another status, or with no user loaded, does not.
  const mayLiveInHongKong = countryCode === 'HKG' || hkStatus === 'unknown';
  return (
    <ChoicePage
      header={{ showBackArrow: !hasFinished }}
      heading={t('sourceOfYourFunds')}
      subtext={t('selectWhereYourFundsComeFrom')}
    >
      {sources.map(([icon, source, text]) => (
        <KYCRow
          key={source}
          iconDescriptor={icon}
          text={t(text)}
          onPress={() => {
            // The answer is stored before the page is left, since the tap is the one moment at
            // which it is known.
            replace({ sourceOfFunds: source });
            navigate(mayLiveInHongKong ? 'IntlProofOfInvestor' : 'IntlIdVerification');
          }}
        />
      ))}
    </ChoicePage>
  );
}

/** Hong Kong lets only professional investors in. */
export function IntlProofOfInvestor() {
  const [styles, colors] = useThemedStyles(createStyles);
  const { t } = useLocale();
  const { navigate } = useIntlKycNavigation();
  return (
    <FormPage
      heading={t('kyc.proofOfProfessionalInvestor')}
      subtext={t('kyc.yourProofMustShow')}
      button={{ children: t('form.next'), onPress: () => navigate('IntlProofOfInvestorPhoto') }}
    >
      <View style={styles.box}>
        <VLText textStyle="pBold" color={colors.foreground}>
          {`${t('options')}:`}
        </VLText>
        {['kyc.yourProofOfInvestorOption1', 'kyc.yourProofOfInvestorOption2'].map((option) => (
          <VLText key={option} textStyle="p" color={colors.text2}>
            {`• ${t(option)}`}
          </VLText>
        ))}
      </View>
    </FormPage>
  );
}

/**
 * Stands below its use without harm, because it is read when the page renders and the module has
 * been evaluated by then. As a module constant it stays the same function between renders, and the
 * colors come in as an argument so that the box follows the theme.
 */
const createStyles = (colors: ThemeColors) =>
  StyleSheet.create({
    box: {
      gap: space[12],
      marginHorizontal: edge.box,
      padding: space[24],
      borderRadius: radius.card,
      backgroundColor: colors.rules,
    },
  });
