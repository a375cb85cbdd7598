/*
 * Draws a header row under a themed status bar: a button at the left, a title in the middle, then
 * any children and a button at the right. The left side is settled first, as one object or
 * nothing, with the back button ahead of a custom one. Going back runs the caller's hook and then
 * the navigation. The side boxes keep their width without a button, so that the title does not
 * move when one comes or goes.
 */
import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '../buttons/Touchable.tsx';
import type { GlyphName } from '../icons/glyphs.ts';
import { Icon } from '../icons/Icon.tsx';
import { useLocale } from '../locale/context.ts';
import { VLText } from '../text/VLText.tsx';
import { edge, space } from '../theme/space.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';
import { ThemedStatusBar } from './ThemedStatusBar.tsx';

/**
 * Reaches further towards the title than towards the edge of the screen. An icon 24 high takes
 * touches over 10 + 24 + 10 = 44 points of height.
 */
export const hitSlopLeftContainer = { top: 10, bottom: 10, left: 10, right: 20 };
/**
 * The mirror image of the left one: the wider 20 again points to the middle of the row.
 */
export const hitSlopRightContainer = { top: 10, bottom: 10, left: 20, right: 10 };

/**
 * Everything is optional. With no props at all, the row still stands at its full height, with an
 * empty left box and the placeholder at the right.
 */
interface Props {
  /**
   * Wins over leftCustomButton, whose handler and label are then ignored.
   */
  showBackButton?: boolean;
  /** Called before going back. */
  triggerOnBack?: () => void;
  /** Drawn only without the back button. */
  leftCustomButton?: GlyphName;
  handleLeftCustomButtonPress?: () => void;
  /**
   * The name a screen reader speaks. Icon hides its glyph from screen readers when it has no label
   * of its own, so an icon button without this text has no name.
   */
  leftCustomButtonLabel?: string;
  /**
   * Without it, a placeholder 24 wide holds its room.
   */
  rightCustomButton?: GlyphName;
  handleRightCustomButtonPress?: () => void;
  rightCustomButtonLabel?: string;
  /**
   * Takes away the placeholder as well, not just the button, so the title and the children get
   * that width. A centred title then no longer stands in the middle of the row.
   */
  removeRightContainer?: boolean;
  /**
   * An empty string counts as no title: without a titleImage the whole title box is then left out.
   */
  title?: string;
  titleImage?: ReactNode;
  titleAlignment?: 'center' | 'flex-start';
  /**
   * The width of the left box in points, which it has even when it is empty. The default of 25
   * plus a margin of 10 nearly equals the 10 + 24 at the right, which keeps a centred title in the
   * middle to within half a point.
   */
  leftButtonWidth?: number;
  /**
   * Stands between the title and the right button.
   */
  children?: ReactNode;
}

/** The header of the tracker's own screens. */
export function Header({
  showBackButton = false,
  triggerOnBack,
  leftCustomButton,
  handleLeftCustomButtonPress,
  leftCustomButtonLabel,
  rightCustomButton,
  handleRightCustomButtonPress,
  rightCustomButtonLabel,
  removeRightContainer = false,
  title = '',
  titleImage,
  titleAlignment = 'center',
  leftButtonWidth = 25,
  children,
}: Props) {
  const { background, foreground } = useThemeColors();
  const { t } = useLocale();
  const navigation = useNavigation();

  // The hook runs to its end before the screen is left, so it can still read or save that screen's
  // state. A promise it returns is not awaited, and if it throws, the screen stays.
  const goBack = () => {
    triggerOnBack?.();
    navigation.goBack();
  };
  // Undefined when there is neither a back button nor a custom one, and then no button is drawn.
  // The const assertion keeps the glyph's name a literal, as Icon takes only known glyph names and
  // not any string.
  const left = showBackButton
    ? ({ name: 'arrow_back', onPress: goBack, label: t('back') } as const)
    : leftCustomButton && {
        name: leftCustomButton,
        onPress: handleLeftCustomButtonPress,
        label: leftCustomButtonLabel,
      };

  // The title box is drawn for a title or an image. One particular title is never written out as
  // text, so that an image can take its place; any other title stands beside the image.
  return (
    <>
      <ThemedStatusBar />
      <View style={[styles.row, { backgroundColor: background }]}>
        <View style={[styles.left, { width: leftButtonWidth }]}>
          {left && (
            <Touchable aria-label={left.label} hitSlop={hitSlopLeftContainer} onPress={left.onPress}>
              <Icon name={left.name} size={24} color={foreground} flush="left" />
            </Touchable>
          )}
        </View>
        {(title !== '' || titleImage) && (
          <View style={[styles.title, { justifyContent: titleAlignment }]}>
            {titleImage}
            {title !== 'Vellarin' && (
              <VLText
                role="heading"
                textStyle="H5"
                color={foreground}
                numberOfLines={1}
                adjustsFontSizeToFit
                minimumFontScale={0.7}
                style={styles.text}
              >
                {title}
              </VLText>
            )}
          </View>
        )}
        {children}
        {!removeRightContainer && (
          <View style={styles.right}>
            {rightCustomButton ? (
              <Touchable
                aria-label={rightCustomButtonLabel}
                hitSlop={hitSlopRightContainer}
                onPress={handleRightCustomButtonPress}
              >
                <Icon name={rightCustomButton} size={24} color={foreground} flush="right" />
              </Touchable>
            ) : (
              <View style={styles.placeholder} />
            )}
          </View>
        )}
      </View>
    </>
  );
}

/**
 * The title box takes all the width that the sides leave. Its text may shrink, so a long title
 * beside an image gives way instead of pushing the image or the right button out of the row.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: edge.coin,
    paddingVertical: space[8],
  },
  left: { marginRight: 10 },
  title: { flex: 1, height: 25, flexDirection: 'row', alignItems: 'center' },
  text: { flexShrink: 1 },
  right: { marginLeft: 10 },
  placeholder: { width: 24 },
});
