import { StyleSheet } from 'react-native';
import { Touchable } from '../buttons/Touchable.tsx';
import { VLText } from '../text/VLText.tsx';
import { useThemeColors } from '../theme/useThemeColors.ts';

export function PromptModalTextButton({ text, onPress }: { text: string; onPress: () => void }) {
  const { foreground } = useThemeColors();
  return (
    <Touchable onPress={onPress} style={styles.button}>
      <VLText textStyle="pBold" color={foreground} textAlign="center">
        {text}
      </VLText>
    </Touchable>
  );
}

const styles = StyleSheet.create({ button: { alignSelf: 'stretch', paddingVertical: 22 } });
