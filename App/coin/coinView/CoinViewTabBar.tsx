import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useRef, useState } from 'react';
import { Animated, type LayoutRectangle, ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import type { NavigationState, Route, SceneRendererProps } from 'react-native-tab-view';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { VLHairlineWidth } from '../../ui/theme/screen.ts';
import { edge, heights, space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';

interface Props extends Pick<SceneRendererProps, 'position' | 'jumpTo'> {
  navigationState: NavigationState<Route>;
}

/** Underlined tabs in a row that scrolls, and fades out where it goes on. */
export function CoinViewTabBar({ navigationState: { index, routes }, position, jumpTo }: Props) {
  const [styles, { background, foreground, text2 }] = useThemedStyles(createStyles);
  const scroller = useRef<ScrollViewInstance>(null);
  const [places, setPlaces] = useState<Record<string, LayoutRectangle>>({});
  const [width, setWidth] = useState(0);
  const [hidden, setHidden] = useState({ left: false, right: true });

  const tabs = routes.map(({ key }) => places[key]);
  const isMeasured = tabs.every(Boolean);
  const selected = tabs[index];
  useEffect(() => {
    if (!selected || !width) return;
    scroller.current?.scrollTo({ x: Math.max(0, selected.x + selected.width / 2 - width / 2), animated: true });
  }, [selected, width]);

  const follow = (read: (tab: LayoutRectangle) => number) =>
    position.interpolate({
      inputRange: routes.map((_, at) => at),
      outputRange: tabs.map((tab) => (tab ? read(tab) : 0)),
      extrapolate: 'clamp',
    });

  const nearnessOf = (at: number) =>
    position.interpolate({ inputRange: [at - 1, at, at + 1], outputRange: [0, 1, 0], extrapolate: 'clamp' });

  return (
    <View style={styles.bar}>
      <View style={styles.rule} />
      <ScrollView
        ref={scroller}
        horizontal
        role="tablist"
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.row}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        scrollEventThrottle={64}
        onScroll={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) => {
          const left = contentOffset.x > edge.coin;
          const right = contentOffset.x + layoutMeasurement.width < contentSize.width - edge.coin;
          if (left !== hidden.left || right !== hidden.right) setHidden({ left, right });
        }}
      >
        {routes.map(({ key, title }, at) => (
          <Touchable
            key={key}
            role="tab"
            aria-selected={at === index}
            hitSlop={{ left: space[12], right: space[12] }}
            onPress={() => jumpTo(key)}
            onLayout={({ nativeEvent: { layout } }) => setPlaces((known) => ({ ...known, [key]: layout }))}
            style={styles.tab}
          >
            <VLText textStyle="smallBold" color={text2} numberOfLines={1}>
              {title}
            </VLText>
            <Animated.View aria-hidden style={[styles.lit, { opacity: nearnessOf(at) }]}>
              <VLText textStyle="smallBold" color={foreground} numberOfLines={1}>
                {title}
              </VLText>
            </Animated.View>
          </Touchable>
        ))}
        {isMeasured && (
          <Animated.View
            style={[
              styles.line,
              {
                transform: [
                  { translateX: follow(({ x, width: tabWidth }) => x + tabWidth / 2) },
                  { scaleX: follow((tab) => tab.width) },
                ],
              },
            ]}
          />
        )}
      </ScrollView>
      {(['left', 'right'] as const).map(
        (side) =>
          hidden[side] && (
            <LinearGradient
              key={side}
              pointerEvents="none"
              colors={side === 'left' ? [background, `${background}00`] : [`${background}00`, background]}
              start={{ x: 0, y: 0 }}
              end={{ x: 1, y: 0 }}
              style={[styles.fade, { [side]: 0 }]}
            />
          ),
      )}
    </View>
  );
}

const createStyles = ({ foreground, rules }: ThemeColors) =>
  StyleSheet.create({
    bar: { height: heights.touch },
    rule: { position: 'absolute', bottom: 0, left: 0, right: 0, height: VLHairlineWidth, backgroundColor: rules },
    row: { gap: space[24], paddingHorizontal: edge.coin },
    tab: { height: heights.touch, justifyContent: 'center' },
    lit: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
    // One point wide, and drawn as wide as the tab that it stands under.
    line: { position: 'absolute', bottom: 0, left: -0.5, width: 1, height: 2, backgroundColor: foreground },
    fade: { position: 'absolute', top: 0, bottom: 2, width: 40 },
  });
