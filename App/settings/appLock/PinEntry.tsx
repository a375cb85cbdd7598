import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HeadingText } from '../../ui/headers/HeadingText.tsx';
import { NumberKeypad } from '../../ui/inputs/NumberKeypad.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { light } from '../../ui/theme/palettes.ts';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { PinDots } from './PinDots.tsx';
import { PIN_LENGTH } from './pin.ts';

interface Props {
  heading: string;
  pin: string;
  onChange: (entry: string) => void;
  /** Why the last entry did not do. */
  problem?: string | false;
}

/** What every page that asks for a PIN shows. */
export function PinEntry({ heading, pin, onChange, problem }: Props) {
  const { down, theme, up } = useThemeColors();
  const [entries, setEntries] = useState(0);
  return (
    <>
      <HeadingText>{heading}</HeadingText>
      <View style={styles.entry}>
        <PinDots pin={pin} activeColor={up} />
        <VLText
          // The same words again are a new alert.
          key={entries}
          role="alert"
          textStyle={theme === light ? 'smallBold' : 'small'}
          color={down}
          textAlign="center"
          style={styles.problem}
        >
          {problem || ''}
        </VLText>
      </View>
      <NumberKeypad
        value={pin}
        // Its own limit counts digits alone, and a PIN may hold a decimal sign.
        onChangeText={(entry) => {
          if (entry.length > PIN_LENGTH) return;
          if (entry.length === PIN_LENGTH) setEntries(entries + 1);
          onChange(entry);
        }}
        maxDigits={PIN_LENGTH}
        variant="flat"
      />
    </>
  );
}

const styles = StyleSheet.create({
  entry: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  // Two lines, so that the dots stay where they are.
  problem: { minHeight: 40, marginTop: space[24], marginHorizontal: space[24] },
});
