/*
 * Lists the steps of a flow, numbered in the order given, above a button that starts it. There is
 * no back arrow, as nothing in the flow comes before.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '../ui/locale/context.ts';
import { FormPage } from '../ui/pages/FormPage.tsx';
import { NumberedList } from '../ui/text/NumberedList.tsx';
import type { ThemeColors } from '../ui/theme/palettes.ts';
import { useThemedStyles } from '../ui/theme/useThemedStyles.ts';

interface Props {
  title: string;
  steps: string[];
  onNext: () => void;
  /**
   * Puts the button into its loading state, for callers that must wait for something before the
   * flow can start.
   */
  isBusy?: boolean;
}

/** Begins a flow by telling what lies ahead. */
export function StepsPage({ title, steps, onNext, isBusy }: Props) {
  const [styles] = useThemedStyles(createStyles);
  const { t } = useLocale();
  return (
    <FormPage
      header={{ showBackArrow: false }}
      heading={title}
      button={{ loading: isBusy, onPress: onNext, children: t('letsStart') }}
    >
      <View style={styles.steps}>
        <NumberedList items={steps} textStyle="H6" />
      </View>
    </FormPage>
  );
}

const createStyles = (_colors: ThemeColors, small: boolean) =>
  StyleSheet.create({ steps: { marginHorizontal: small ? 32 : 40 } });
