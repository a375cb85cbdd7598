/*
 * Shows the card colors as a horizontal row of radio buttons and reports a newly picked one. The
 * selection is kept here, starting from the portfolio's present color, and the row scrolls to it
 * when laid out. Saving is left to the caller.
 */
import { useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { nightColors, type ThemeColors } from '../../ui/theme/palettes.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { usePortfolioCardColor } from '../trackTab/cardColor.ts';

interface Props {
  /** Absent for a new portfolio. */
  portfolioId?: string;
  /**
   * Called only on a change, not for the starting color.
   */
  onChangeColor: (color: string) => void;
}

export function PortfolioColorPicker({ portfolioId, onChangeColor }: Props) {
  const [styles, colors] = useThemedStyles(createStyles);
  const { tLegacy } = useLocale();
  // The hook runs on each render, but useState takes only its first result; later changes of the
  // card's color don't undo a pick.
  const [selected, setSelected] = useState(usePortfolioCardColor(portfolioId ?? ''));
  const { color1, color2, color3, color4, color6, color9 } = colors;
  // The order sets both the scroll position and the number read out for each color.
  const choices = [color1, color2, color3, color4, color6, nightColors.ui1, color9];
  const list = useRef<ScrollViewInstance>(null);
  // Rings repeat every 66 + 10 = 76 points, so the fourth color, at index 3, scrolls to 228. The
  // row's padding of 20 then remains visible to its left.
  const showSelected = () =>
    list.current?.scrollTo({ x: choices.indexOf(selected) * (ringSize + ringGap), animated: false });
  return (
    <ScrollView
      ref={list}
      horizontal
      onLayout={showSelected}
      showsHorizontalScrollIndicator={false}
      role="radiogroup"
      aria-label={tLegacy('portfolio_color')}
      style={styles.scroll}
      contentContainerStyle={styles.row}
    >
      {choices.map((color, index) => {
        const isSelected = color === selected;
        return (
          <Touchable
            key={color}
            role="radio"
            aria-checked={isSelected}
            aria-label={`${tLegacy('portfolio_color')} ${index + 1}`}
            onPress={() => {
              if (isSelected) return;
              setSelected(color);
              onChangeColor(color);
            }}
            style={[styles.ring, isSelected && styles.selected]}
          >
            <View style={[styles.circle, { backgroundColor: color }]} />
          </Touchable>
        );
      })}
    </ScrollView>
  );
}

/**
 * Used by the styles and the scroll offset alike, so both stay in step. The ring's radius of 33 is
 * half this size and has to follow it.
 */
const ringSize = 66;
const ringGap = 10;

const createStyles = (colors: ThemeColors) =>
  StyleSheet.create({
    scroll: { flexGrow: 0 },
    row: { gap: ringGap, paddingHorizontal: 20, paddingVertical: 10 },
    ring: { width: ringSize, height: ringSize, borderRadius: 33, alignItems: 'center', justifyContent: 'center' },
    selected: { borderWidth: 2, borderColor: colors.foreground },
    circle: { width: 58, height: 58, borderRadius: 29 },
  });
