import type { ReactNode } from 'react';
import { Platform, ScrollView, StyleSheet, View } from 'react-native';
import { bottomBarHeight } from '../../track/transactionForm/layout.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, heights, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { VRKeyboardAvoidingView } from '../../ui/utils/VRKeyboardAvoidingView.tsx';

interface Props {
  /** What the alert does, ended by the inputs below it. */
  sentence: string;
  inputs: ReactNode;
  /** The rows that both pages share. */
  children: ReactNode;
}

export function AlertSection({ sentence, inputs, children }: Props) {
  const { text2 } = useThemeColors();
  return (
    // Lists of iPhones make room for the keyboard by themselves.
    <VRKeyboardAvoidingView enabled={Platform.OS === 'android'}>
      <ScrollView
        automaticallyAdjustKeyboardInsets
        keyboardDismissMode="interactive"
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        <View style={styles.top}>
          <VLText textStyle="p" color={text2}>
            {sentence}
          </VLText>
          {inputs}
        </View>
        {children}
      </ScrollView>
    </VRKeyboardAvoidingView>
  );
}

/** Shows what was picked from a few options, and opens them. */
export function OptionButton({ text, onPress }: { text: string; onPress: () => void }) {
  const { foreground, text2 } = useThemeColors();
  return (
    <Touchable onPress={onPress} style={styles.option}>
      <VLText textStyle="pBold" color={foreground} numberOfLines={1}>
        {text}
      </VLText>
      <Icon name="arrow_down" size={12} color={text2} />
    </Touchable>
  );
}

export const inputLine = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: space[16] },
  field: { maxWidth: '50%' },
});

const styles = StyleSheet.create({
  content: { paddingBottom: bottomBarHeight + space[16] },
  top: { gap: space[8], paddingHorizontal: edge.text, paddingTop: space[24], paddingBottom: space[16] },
  option: { minHeight: heights.touch, flexDirection: 'row', alignItems: 'center', gap: space[8] },
});
