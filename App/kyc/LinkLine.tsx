import { StyleSheet } from 'react-native';
import { Touchable } from '../ui/buttons/Touchable.tsx';
import { VLText } from '../ui/text/VLText.tsx';
import { space } from '../ui/theme/space.ts';
import { useThemeColors } from '../ui/theme/useThemeColors.ts';

interface Props {
  /** Says what the link is for. */
  text?: string;
  link: string;
  onPress: () => void;
  disabled?: boolean;
}

/** Another way on, under the fields of a page. All of the line can be touched. */
export function LinkLine({ text, link, onPress, disabled }: Props) {
  const { foreground, text2 } = useThemeColors();
  return (
    <Touchable role="link" disabled={disabled} onPress={onPress} style={styles.line}>
      <VLText textStyle="small" color={text2}>
        {text !== undefined && `${text} `}
        <VLText textStyle="smallBold" color={foreground}>
          {link}
        </VLText>
      </VLText>
    </Touchable>
  );
}

// On the text inside the field.
const styles = StyleSheet.create({
  line: { alignSelf: 'flex-start', marginHorizontal: 42, paddingVertical: space[12] },
});
