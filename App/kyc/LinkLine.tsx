import { StyleSheet } from 'react-native';
import { Touchable } from '../ui/buttons/Touchable.tsx';
import { VLText } from '../ui/text/VLText.tsx';
import type { ThemeColors } from '../ui/theme/palettes.ts';
import { space } from '../ui/theme/space.ts';
import { useThemedStyles } from '../ui/theme/useThemedStyles.ts';

interface Props {
  /** Says what the link is for. */
  text?: string;
  link: string;
  onPress: () => void;
  disabled?: boolean;
}

/** Another way on, under the fields of a page. All of the line can be touched. */
export function LinkLine({ text, link, onPress, disabled }: Props) {
  const [styles, colors] = useThemedStyles(createStyles);
  return (
    <Touchable role="link" disabled={disabled} onPress={onPress} style={styles.line}>
      <VLText textStyle="small" color={colors.text2}>
        {text !== undefined && `${text} `}
        <VLText textStyle="smallBold" color={colors.foreground}>
          {link}
        </VLText>
      </VLText>
    </Touchable>
  );
}

const createStyles = (_colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    line: { alignSelf: 'flex-start', marginHorizontal: small ? 32 : 40, paddingVertical: space[12] },
  });
