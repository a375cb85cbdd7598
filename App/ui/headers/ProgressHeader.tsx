/*
 * Draws a progress bar in place of a title, with a dismiss cross beside it on request. The row and
 * the cross take their styles from ScreenHeader, so both kinds of header line up and a change
 * there shows here, too.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ProgressBar } from '../controls/ProgressBar.tsx';
import { useLocale } from '../locale/context.ts';
import { useThemedStyles } from '../theme/useThemedStyles.ts';
import { useDismiss } from '../utils/DismissContext.ts';
import { HeaderButton } from './HeaderButton.tsx';
import { createHeaderStyles } from './ScreenHeader.tsx';

interface Props {
  /**
   * Passed on to ProgressBar as it is; nothing here limits its range.
   */
  progress: number;
  showDismiss?: boolean;
  style?: StyleProp<ViewStyle>;
}

/**
 * The cross needs both showDismiss and a dismiss function from an enclosing context. It calls that
 * function without an argument, whereas ScreenHeader passes its dismissArg.
 */
export function ProgressHeader({ progress, showDismiss = false, style }: Props) {
  const [header] = useThemedStyles(createHeaderStyles);
  const { tLegacy } = useLocale();
  const dismiss = useDismiss();
  return (
    <View style={[header.row, styles.row, style]}>
      <View style={styles.bar}>
        <ProgressBar progress={progress} />
      </View>
      {showDismiss && dismiss && (
        <HeaderButton
          side="right"
          name="Cancel"
          label={tLegacy('close')}
          onPress={() => dismiss()}
          style={header.rightIcon}
        />
      )}
    </View>
  );
}

/**
 * The bar keeps 48 clear at its right in either case. With the cross, 24 wide with a margin of 25,
 * it ends 48 + 24 + 25 = 97 before the edge of the row.
 */
const styles = StyleSheet.create({
  // As high with the cross as without it.
  row: { minHeight: 24 },
  bar: { flex: 1, marginLeft: 25, marginRight: 48 },
});
