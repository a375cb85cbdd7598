import { useRef } from 'react';
import { Pressable, StyleSheet, TextInput, type TextInputInstance, type TextInputProps } from 'react-native';
import { inputText } from '../../ui/inputs/inputText.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

interface Props extends Omit<TextInputProps, 'ref'> {
  value: string;
  onChangeText: (text: string) => void;
}

export function TransactionNoteInput(props: Props) {
  const { foreground, keyboardAppearance, text2, text3 } = useThemeColors();
  const { t, tLegacy } = useLocale();
  const input = useRef<TextInputInstance>(null);
  const title = tLegacy('coin_form_notes');
  return (
    // The field is what a screen reader has to find.
    <Pressable accessible={false} tabIndex={-1} onPress={() => input.current?.focus()} style={styles.area}>
      <VLText textStyle="p" color={text2}>
        {title}
      </VLText>
      <TextInput
        ref={input}
        multiline
        aria-label={title}
        allowFontScaling={false}
        autoCorrect={false}
        keyboardAppearance={keyboardAppearance}
        placeholder={t('tapHereToAddANote')}
        placeholderTextColor={text3}
        selectionColor={foreground}
        underlineColorAndroid="transparent"
        {...props}
        style={[styles.input, { color: foreground }]}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  area: { height: 152, marginTop: space[24], marginBottom: space[16], marginHorizontal: edge.text, gap: space[16] },
  input: {
    ...inputText('p'),
    flex: 1,
    padding: 0,
    textAlignVertical: 'top',
  },
});
