import { StyleSheet } from 'react-native';
import type { GlyphName } from '../ui/icons/glyphs.ts';
import { Icon } from '../ui/icons/Icon.tsx';
import { GenericRow } from '../ui/rows/GenericRow.tsx';
import { RowIcon } from '../ui/rows/RowIcon.tsx';
import { VLText } from '../ui/text/VLText.tsx';
import { isSmall } from '../ui/theme/screen.ts';
import { space } from '../ui/theme/space.ts';
import { useThemeColors } from '../ui/theme/useThemeColors.ts';

interface Props {
  iconDescriptor?: GlyphName;
  text: string;
  onPress: () => void;
}

/** One of several answers. A tap chooses it and goes on. */
export function KYCRow({ iconDescriptor, text, onPress }: Props) {
  const { foreground, text2 } = useThemeColors();
  const size = isSmall() ? 20 : 24;
  return (
    <GenericRow
      border="bottom"
      iconDescriptor={iconDescriptor && <RowIcon name={iconDescriptor} size={size} />}
      iconAction={<Icon flush="right" name="Next" size={size} color={text2} />}
      onPress={onPress}
      rowStyle={styles.row}
    >
      <VLText textStyle="H6" color={foreground}>
        {text}
      </VLText>
    </GenericRow>
  );
}

// Some answers are whole sentences.
const styles = StyleSheet.create({ row: { paddingVertical: space[16] } });
