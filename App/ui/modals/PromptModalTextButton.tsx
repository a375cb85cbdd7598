/*
 * Draws bold, centred text that can be pressed across the full width of its parent; `disabled`
 * goes on to `Touchable` and also turns the text from `foreground` to `ui2`, so the state can be
 * seen.
 */
import { StyleSheet } from 'react-native';
import { Touchable } from '../buttons/Touchable.tsx';
import { VLText } from '../text/VLText.tsx';
import { useThemeColors } from '../theme/useThemeColors.ts';

interface Props {
  text: string;
  onPress: () => void;
  disabled?: boolean;
}

export function PromptModalTextButton({ text, onPress, disabled }: Props) {
  const { foreground, ui2 } = useThemeColors();
  return (
    <Touchable disabled={disabled} onPress={onPress} style={styles.button}>
      <VLText textStyle="pBold" color={disabled ? ui2 : foreground} textAlign="center">
        {text}
      </VLText>
    </Touchable>
  );
}

const styles = StyleSheet.create({ button: { alignSelf: 'stretch', paddingVertical: 22 } });
