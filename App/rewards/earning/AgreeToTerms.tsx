import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { CheckBox } from '../../ui/controls/CheckBox.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { textOf } from '../../ui/text/textOf.ts';
import { VLErrorText } from '../../ui/text/VLErrorText.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

interface Props {
  agreed: boolean;
  setAgreed: (agreed: boolean) => void;
  /** Marks the box while it is not ticked. */
  showError: boolean;
  /** An element is drawn as it is. */
  terms: string | ReactElement;
}

export function AgreeToTerms({ agreed, setAgreed, showError, terms }: Props) {
  const { text2 } = useThemeColors();
  const { t } = useLocale();
  const isMissing = showError && !agreed;
  return (
    <View style={styles.row}>
      <CheckBox aria-label={textOf(terms)} checked={agreed} onChange={setAgreed} error={isMissing} />
      <View style={styles.texts}>
        {typeof terms === 'string' ? (
          <VLText textStyle="small" color={text2}>
            {terms}
          </VLText>
        ) : (
          terms
        )}
        {isMissing && <VLErrorText error>{t('form.legal.pleaseConfirm')}</VLErrorText>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space[12] },
  texts: { flex: 1, gap: space[4] },
});
