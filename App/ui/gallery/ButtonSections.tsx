/*
 * Shows the app's buttons side by side in one gallery section, in their variants, sizes and
 * loading states. The variants and sizes are read from the enum-like objects themselves, so a new
 * entry turns up here without a change. The section keeps no state, and its handlers do nothing.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '../buttons/Button.tsx';
import { CompactButton } from '../buttons/CompactButton.tsx';
import { GhostButton } from '../buttons/GhostButton.tsx';
import { IconButton } from '../buttons/IconButton.tsx';
import { OverridableButton } from '../buttons/OverridableButton.tsx';
import { ButtonSize, ButtonVariant } from '../buttons/types.ts';
import { lightColors } from '../theme/palettes.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';
import { Line, Section } from './Section.tsx';

/**
 * One shared handler for the samples that are given an `onPress`; pressing them changes nothing in
 * the gallery.
 */
const nothing = () => {};

/**
 * Each value of `ButtonVariant` and `ButtonSize` serves as React key and as label, so the values
 * within each object have to differ.
 */
export function ButtonSections() {
  const { foreground } = useThemeColors();
  return (
    <Section title="Buttons">
      {Object.values(ButtonVariant).map((variant) => (
        <Button key={variant} size="sm" variant={variant}>
          {variant}
        </Button>
      ))}
      {Object.values(ButtonSize).map((size) => (
        <Button key={size} size={size}>
          Size {size}
        </Button>
      ))}
      <Button size="sm" loading>
        Buy
      </Button>
      <Button size="med" variant="flat" loading loadingText="Saving..." textColor={foreground}>
        Save
      </Button>
      <View style={styles.pair}>
        <View style={{ flex: 2 }}>
          <Button size="sm" variant="flat">
            Unwatch
          </Button>
        </View>
        <View style={{ flex: 3 }}>
          <Button size="sm" variant="foreground">
            Add transaction
          </Button>
        </View>
      </View>
      <View style={styles.pair}>
        <GhostButton>Global average</GhostButton>
        <GhostButton>BTC/USD</GhostButton>
      </View>
      <Line>
        <IconButton name="Attach" variant="foreground" aria-label="Attach" onPress={nothing} />
        <IconButton name="arrow_right" variant="dimmedForeground" aria-label="Send" onPress={nothing} />
        <CompactButton onPress={nothing}>Create new connection</CompactButton>
        <OverridableButton colorsOverride={lightColors} width={136} onPress={nothing}>
          OK
        </OverridableButton>
      </Line>
    </Section>
  );
}

/**
 * The gap is taken off before flex shares the width: in a row 308 wide, flex 2 and flex 3 get 120
 * and 180.
 */
const styles = StyleSheet.create({ pair: { flexDirection: 'row', gap: 8 } });
