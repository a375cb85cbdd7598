import { StyleSheet, View } from 'react-native';
import { Path, Svg } from 'react-native-svg';
import type { TextStyleName } from '../text/textStyles.ts';
import { VLText } from '../text/VLText.tsx';
import { useThemeColors } from '../theme/useThemeColors.ts';
import { useLayout } from '../utils/useLayout.ts';
import { bubblePath } from './bubblePath.ts';

interface Props {
  text: string;
  /** The arrow stands under the bubble and points down. */
  bottom?: boolean;
  /** From the middle of the bubble; negative to the left. */
  arrowPosition?: number;
  /** Height of the arrow, and half its width. */
  offset?: number;
  radius?: number;
  textPadding?: number;
  textStyle?: TextStyleName;
  maxWidth?: number;
  numberOfLines?: number;
}

/** A speech bubble over its parent, as large as its text. */
export function ToolTip({
  text,
  bottom = false,
  arrowPosition = 0,
  offset = 10,
  radius = 8,
  textPadding = 12,
  textStyle = 'smallBold',
  maxWidth = 200,
  numberOfLines,
}: Props) {
  const { down, foreground2 } = useThemeColors();
  const [layout, onLayout] = useLayout();
  const { width, height } = layout ?? { width: 0, height: 0 };
  const all = {
    textStyle,
    numberOfLines,
    textAlign: 'center',
    style: { maxWidth, paddingHorizontal: textPadding, paddingVertical: 8 },
  } as const;
  return (
    <View pointerEvents="box-none" style={styles.centre}>
      <View>
        <View aria-hidden style={[styles.measure, { width: maxWidth }]}>
          <View onLayout={onLayout}>
            <VLText {...all}>{text}</VLText>
          </View>
        </View>
        {height > 0 && (
          <View style={{ width, height: height + offset }}>
            <Svg aria-hidden width={width} height={height + offset} style={StyleSheet.absoluteFill}>
              <Path
                d={bubblePath({ width, height, offset, radius, arrow: width / 2 + arrowPosition, isDown: bottom })}
                fill={down}
                fillRule="evenodd"
                clipRule="evenodd"
              />
            </Svg>
            <View style={[styles.text, { marginTop: bottom ? 0 : offset }]}>
              <VLText {...all} color={foreground2}>
                {text}
              </VLText>
            </View>
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  centre: { position: 'absolute', left: -200, right: -200, zIndex: 4, alignItems: 'center' },
  measure: { position: 'absolute', alignItems: 'center', opacity: 0 },
  // A hair wider than measured, so that rounding never breaks a line.
  text: { marginHorizontal: -1 },
});
