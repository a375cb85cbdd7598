import type { ComponentProps } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { TabBar } from 'react-native-tab-view';
import { VLText } from '../text/VLText.tsx';
import type { ThemeColors } from '../theme/palettes.ts';
import { heights, radius } from '../theme/space.ts';
import { useThemedStyles } from '../theme/useThemedStyles.ts';

interface Props extends Omit<ComponentProps<typeof TabBar>, 'options'> {
  /** Of the pill around the tabs. */
  style?: StyleProp<ViewStyle>;
}

/** The round tabs over pages. Give it what the tab view hands to its tab bar. */
export function VLTabBar({ style, navigationState, ...rest }: Props) {
  const [styles, colors] = useThemedStyles(createStyles);
  const options = Object.fromEntries(
    navigationState.routes.map(({ key, title = '' }) => [
      key,
      {
        // The selected tab differs by weight, too: the two text colours are nearly the same in the light theme.
        label: ({ focused, color }: { focused: boolean; color: string }) => (
          <View style={focused && styles.focused}>
            <VLText textStyle={focused ? 'smallBold' : 'small'} color={color} textAlign="center" numberOfLines={1}>
              {title}
            </VLText>
          </View>
        ),
      },
    ]),
  );
  return (
    <View style={[styles.pill, style]}>
      <TabBar
        activeColor={colors.foreground}
        inactiveColor={colors.text2}
        navigationState={navigationState}
        {...rest}
        options={options}
        style={styles.bar}
        contentContainerStyle={styles.tabs}
        tabStyle={styles.tab}
        indicatorStyle={styles.indicator}
      />
    </View>
  );
}

/** Around the tabs: a browser frames the one that has the focus, and cuts the frame off at their row. */
const frame = 2;
const beyond = (heights.touch - heights.pageTabs) / 2 + frame;

const createStyles = (colors: ThemeColors) =>
  StyleSheet.create({
    pill: {
      height: heights.pageTabs,
      borderRadius: radius.pill,
      backgroundColor: colors.rules,
    },
    // Higher than the pill, so that each tab can be touched.
    bar: {
      height: heights.touch + 2 * frame,
      marginVertical: -beyond,
      backgroundColor: 'transparent',
      elevation: 0,
      boxShadow: 'none',
    },
    tabs: { paddingHorizontal: frame, paddingVertical: frame },
    tab: { minHeight: heights.touch, padding: 0 },
    indicator: { height: 28, bottom: beyond + 2, borderRadius: radius.pill, backgroundColor: colors.ui1 },
    // Heavy letters are wider than the quiet ones below them, which give the room.
    focused: { marginHorizontal: -12 },
  });
