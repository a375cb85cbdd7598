/*
 * Draws one question as a heading, a line for the error, a row per answer and an optional
 * disclaimer. It keeps no answer itself: a tap hands the value to the caller, who decides whether
 * to go on or to set incorrectChoice.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '../../ui/locale/context.ts';
import { ChoicePage } from '../../ui/pages/ChoicePage.tsx';
import { KYCRow } from '../../ui/rows/KYCRow.tsx';
import { VLErrorText } from '../../ui/text/VLErrorText.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import type { MultipleChoiceOption } from './questions.ts';

interface Props {
  title: string;
  /**
   * Drawn in the given order. The values serve as React keys, so no two options of one question
   * may share a value.
   */
  options: MultipleChoiceOption[];
  /**
   * Gets the value of the option, not the translated label, so what is stored does not depend on
   * the language.
   */
  onSelect: (value: string) => void;
  /**
   * Only quizzes need it; other questions can leave it out.
   */
  incorrectChoice?: boolean;
  /** Under the answers. */
  disclaimer?: string;
}

/** One question. The first tap answers it. */
export function MultipleChoicePage({ title, options, onSelect, incorrectChoice = false, disclaimer }: Props) {
  const [styles, colors] = useThemedStyles(createStyles);
  const { t } = useLocale();
  return (
    <ChoicePage heading={title}>
      <View style={styles.error}>
        <VLErrorText error={incorrectChoice}>{t('kyc.incorrectChoicePleaseTryAgain')}</VLErrorText>
      </View>
      {options.map(({ value, label }) => (
        <KYCRow key={value} text={label} onPress={() => onSelect(value)} />
      ))}
      {disclaimer !== undefined && (
        <VLText textStyle="xs" color={colors.text2} style={styles.disclaimer}>
          {disclaimer}
        </VLText>
      )}
    </ChoicePage>
  );
}

const createStyles = (_colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    // Keeps its place, so that no answer moves under the finger.
    error: { height: 42, alignItems: 'center', justifyContent: 'center' },
    disclaimer: { marginTop: space[24], marginHorizontal: small ? 32 : 40 },
  });
