import { StyleSheet } from 'react-native';
import { VLText } from '../text/VLText.tsx';
import { space } from '../theme/space.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';
import { Touchable } from './Touchable.tsx';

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
