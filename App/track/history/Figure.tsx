import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { tabular } from '../../ui/text/textStyles.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { textEdge } from './TransactionSummary.tsx';

/** For the amounts in a `Figure`. */
export const figureText = {
  textStyle: 'p',
  numberOfLines: 1,
  adjustsFontSizeToFit: true,
  minimumFontScale: 0.6,
  style: tabular,
} as const;

interface Props {
  labelKey: string;
  isRight?: boolean;
  onPress?: () => void;
  children: ReactNode;
}

/** A labelled amount, two of which fill a line of an open row. */
export function Figure({ labelKey, isRight = false, onPress, children }: Props) {
  const { text2 } = useThemeColors();
  const { appLanguage, tLegacy } = useLocale();
  return (
    <Touchable
      role={onPress ? 'button' : undefined}
      disabled={!onPress}
      onPress={onPress}
      hitSlop={touch}
      style={[styles.cell, isRight && styles.right]}
    >
      <VLText textStyle="xs" color={text2} numberOfLines={1} adjustsFontSizeToFit minimumFontScale={0.7}>
        {tLegacy(labelKey).toLocaleUpperCase(appLanguage)}
      </VLText>
      {children}
    </Touchable>
  );
}

export function FigureLine({ children }: { children: ReactNode }) {
  return <View style={styles.line}>{children}</View>;
}

const touch = { top: space[4], bottom: space[4] };

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    gap: space[12],
    paddingVertical: space[8],
    paddingLeft: textEdge,
    paddingRight: edge.coin,
  },
  cell: { flex: 1, minWidth: 0, gap: space[2], alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
});
