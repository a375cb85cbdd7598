import { useIsFocused } from '@react-navigation/native';
import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Platform, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import Animated, {
  ReduceMotion,
  useAnimatedRef,
  useAnimatedScrollHandler,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { getPortfolioAlerts } from '../../coin/alerts/actions.ts';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { useScreenReader } from '../../device/screenReader.ts';
import { appEvents } from '../../shell/open/events.ts';
import { withScrollToTop } from '../../ui/utils/withScrollToTop.tsx';
import { getCoinWatches } from '../coinWatches/actions.ts';
import { setSelectedPortfolioId } from '../portfolios/actions.ts';
import { selectPortfolioIds, selectSelectedPortfolioId } from '../portfolios/selectors.ts';
import { AddCoinFAB } from './AddCoinFAB.tsx';
import { CreatePortfolioCard } from './CreatePortfolioCard.tsx';
import { portfolioPadding, portfolioWidth } from './layout.ts';
import { PortfolioPage, type PortfolioPageHandle } from './PortfolioPage.tsx';

interface Props {
  nftEnabled: boolean;
  /** Holds the page that a press on the tab scrolls to its top. */
  scrollRef: RefObject<PortfolioPageHandle | null>;
}

/** The pager rests once it has not moved for so long. */
const restingTime = 80;

function Pager({ nftEnabled, scrollRef }: Props) {
  const dispatch = useAppDispatch();
  const portfolioIds = useAppSelector(selectPortfolioIds);
  const selectedId = useAppSelector(selectSelectedPortfolioId);
  const isFocused = useIsFocused();
  const isReadOut = useScreenReader();
  const { width } = useWindowDimensions();

  const [initialIndex] = useState(() => Math.max(0, portfolioIds.indexOf(selectedId)));
  const [activeIndex, setActiveIndex] = useState(initialIndex);
  const [loadingId, setLoadingId] = useState(selectedId);
  const [canScroll, setCanScroll] = useState(true);

  const scroller = useAnimatedRef<Animated.ScrollView>();
  const position = useSharedValue(initialIndex);
  const rest = useSharedValue(0);
  const pages = useRef(new Map<string, PortfolioPageHandle>());
  /** The page that the pager is on, or on its way to. */
  const target = useRef(initialIndex);

  const scrollToTarget = (animated: boolean) =>
    scroller.current?.scrollTo({ x: target.current * portfolioWidth, y: 0, animated });
  const goTo = (index: number, animated: boolean) => {
    target.current = index;
    scrollToTarget(animated);
  };

  const load = (portfolioId: string) => [
    dispatch(getCoinWatches({ portfolioId })),
    dispatch(getPortfolioAlerts({ portfolioId })),
  ];

  const settle = async (index: number) => {
    target.current = index;
    setActiveIndex(index);
    const portfolioId = portfolioIds[index];
    if (!portfolioId) AnalyticsLegacy.logEvent('Portfolio Changed', { 'Portfolio ID': 'CREATE PORTFOLIO' });
    else if (portfolioId !== selectedId) {
      setLoadingId(portfolioId);
      const loads = load(portfolioId);
      dispatch(setSelectedPortfolioId(portfolioId));
      await Promise.allSettled(loads);
      setLoadingId((latest) => (latest === portfolioId ? '' : latest));
    }
  };
  const latestSettle = useRef(settle);
  useEffect(() => {
    latestSettle.current = settle;
  });
  const [reportRest] = useState(() => (offset: number) => {
    const index = Math.round(offset / portfolioWidth);
    // Between two pages a finger still holds it.
    if (Math.abs(offset - index * portfolioWidth) < 2) void latestSettle.current(index);
  });

  const onScroll = useAnimatedScrollHandler((event) => {
    const { x } = event.contentOffset;
    // A browser puts a list that it hides back to its start, and says nothing when it shows it where it was.
    if (event.layoutMeasurement.width === 0) return;
    position.set(x / portfolioWidth);
    // Each movement puts the end off; not every platform tells of it.
    const report = withTiming(x, { duration: 0 }, (isOver) => {
      'worklet';
      if (isOver) scheduleOnRN(reportRest, x);
    });
    rest.set(withDelay(restingTime, report, ReduceMotion.Never));
  });

  const previous = useRef({ portfolioIds, selectedId });
  const follow = useEffectEvent(() => {
    const before = previous.current;
    previous.current = { portfolioIds, selectedId };
    const hasNewSelection = before.selectedId !== selectedId;
    const isCreating = !hasNewSelection && target.current === before.portfolioIds.length;
    const index = isCreating ? portfolioIds.length : portfolioIds.indexOf(selectedId);
    if (index >= 0 && index !== target.current) goTo(index, before.portfolioIds === portfolioIds);
  });
  // These two are what the pager follows.
  useEffect(() => follow(), [portfolioIds, selectedId]);

  const markSelected = useEffectEvent(() => setLoadingId(selectedId));
  // Each new list draws its pages anew.
  useEffect(() => {
    markSelected();
    const timer = setTimeout(() => setLoadingId(''), 500);
    return () => clearTimeout(timer);
  }, [portfolioIds]);

  const show = useEffectEvent((portfolioId: string) => {
    const index = portfolioIds.indexOf(portfolioId);
    if (index < 0) return;
    goTo(index, true);
    void load(portfolioId);
  });
  useEffect(() => appEvents.on('updateSelectedPortfolioId', ({ portfolioId }) => show(portfolioId)), []);

  // A covered list does not scroll in every browser.
  const catchUp = useEffectEvent(() => {
    if (Math.round(position.get()) !== target.current) scrollToTarget(true);
  });
  useEffect(() => {
    if (isFocused) catchUp();
  }, [isFocused]);

  useEffect(() => {
    scrollRef.current = pages.current.get(portfolioIds[activeIndex] ?? '') ?? null;
  }, [scrollRef, portfolioIds, activeIndex]);

  return (
    <View style={styles.all}>
      {/* It lies above the pages all the same. Whoever goes through them one by one comes by here first. */}
      <AddCoinFAB
        key={portfolioIds.length}
        animatedValue={position}
        // Nobody can see it beside the portfolios. Phones still read it out there: to them it comes after the pages.
        disabled={portfolioIds.length > 0 && activeIndex === portfolioIds.length && !isReadOut}
      />
      <Animated.ScrollView
        ref={scroller}
        horizontal
        scrollEnabled={canScroll}
        onScroll={onScroll}
        scrollEventThrottle={16}
        contentOffset={{ x: initialIndex * portfolioWidth, y: 0 }}
        onContentSizeChange={() => scrollToTarget(false)}
        snapToInterval={portfolioWidth}
        disableIntervalMomentum
        decelerationRate="fast"
        showsHorizontalScrollIndicator={false}
        directionalLockEnabled
        style={[styles.all, snapping]}
        contentContainerStyle={{
          paddingLeft: portfolioPadding,
          // On a wide window, too, the last page can come to the left.
          paddingRight: Math.max(portfolioPadding, width - portfolioWidth - portfolioPadding),
        }}
      >
        {portfolioIds.map((portfolioId, index) => (
          <View key={portfolioId} style={snapPoint}>
            <PortfolioPage
              ref={(page) => {
                if (page) pages.current.set(portfolioId, page);
                else pages.current.delete(portfolioId);
              }}
              portfolioId={portfolioId}
              index={index}
              active={index === activeIndex}
              near={Math.abs(index - activeIndex) <= 1}
              loading={portfolioId === loadingId}
              animatedValue={position}
              nftEnabled={nftEnabled}
              onSorting={() => setCanScroll(false)}
              onSortingEnd={() => setCanScroll(true)}
            />
          </View>
        ))}
        <View key="NEW_PORTFOLIO" style={snapPoint}>
          <CreatePortfolioCard />
        </View>
      </Animated.ScrollView>
    </View>
  );
}

export const PortfolioPager = withScrollToTop(Pager);

const styles = StyleSheet.create({ all: { flex: 1 } });

// Browsers snap by styles of their own.
const isWeb = Platform.OS === 'web';
const snapping = isWeb && ({ scrollSnapType: 'x mandatory', scrollPaddingLeft: portfolioPadding } as ViewStyle);
const snapPoint = isWeb && ({ scrollSnapAlign: 'start', scrollSnapStop: 'always' } as ViewStyle);
