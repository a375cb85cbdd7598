/*
 * Draws a row of filters and reports which one is pressed. It keeps no choice of its own: the
 * caller passes the chosen key in and must pass the new one back after `setWalletFilterText`, or
 * the highlight stays where it was.
 */
import { StyleSheet, View } from 'react-native';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { heights, radius, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

/**
 * One `Key` type runs through all three members, so a caller with enum keys gets the same enum
 * back in its setter.
 */
interface Props<Key extends number | string> {
  routes: readonly { key: Key; title: string }[];
  walletFilterText: Key;
  setWalletFilterText: (key: Key) => void;
}

/** Filters side by side, one of them chosen. */
export function TovraFilterButtonBar<Key extends number | string>({
  routes,
  walletFilterText,
  setWalletFilterText,
}: Props<Key>) {
  const { foreground, rules4, ui1 } = useThemeColors();
  // Up to three filters get the extra margin on both sides; from four on the bar needs its full
  // width.
  return (
    <View role="tablist" style={[styles.bar, routes.length < 4 && styles.few]}>
      {routes.map(({ key, title }) => {
        // Keys are compared strictly. If the chosen key is not among the routes, no filter is
        // marked.
        const isChosen = key === walletFilterText;
        return (
          <Touchable
            key={key}
            role="tab"
            aria-selected={isChosen}
            onPress={() => setWalletFilterText(key)}
            style={[styles.filter, isChosen && { backgroundColor: ui1 }]}
          >
            <VLText
              textStyle={isChosen ? 'smallBold' : 'small'}
              color={isChosen ? foreground : rules4}
              numberOfLines={1}
              adjustsFontSizeToFit
              minimumFontScale={0.7}
            >
              {title}
            </VLText>
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', justifyContent: 'space-between' },
  // The bar stands 20 from the sides; few filters stand closer together.
  few: { marginHorizontal: 30 },
  filter: {
    flexShrink: 1,
    height: heights.pageTabs,
    justifyContent: 'center',
    paddingHorizontal: space[16],
    borderRadius: radius.pill,
  },
});
