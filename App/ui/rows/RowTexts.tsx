/*
 * Returns both texts in a fragment, so that they become children of the caller's own view and take
 * its alignment. The first shrinks to 80% at the least to fit two lines. An empty subText leaves
 * no gap, as the margin belongs to it.
 */
import type { StyleProp, TextStyle } from 'react-native';
import type { TextStyleName } from '../text/textStyles.ts';
import { VLText } from '../text/VLText.tsx';
import { useThemeColors } from '../theme/useThemeColors.ts';

interface Props {
  text?: string;
  subText?: string;
  subTextStyle?: TextStyleName;
  style?: StyleProp<TextStyle>;
}

/** What a row says, and a quieter line below. */
export function RowTexts({ text, subText, subTextStyle = 'small', style }: Props) {
  const { foreground, text2 } = useThemeColors();
  return (
    <>
      <VLText textStyle="H6" color={foreground} numberOfLines={2} adjustsFontSizeToFit minimumFontScale={0.8}>
        {text}
      </VLText>
      {subText ? (
        <VLText textStyle={subTextStyle} color={text2} numberOfLines={2} style={[{ marginTop: 2 }, style]}>
          {subText}
        </VLText>
      ) : null}
    </>
  );
}
