/*
 * Frames a tab with a header, a search field and two stacked layers, the normal content and the
 * search results, which stay mounted together. Focusing the field starts the search and its cancel
 * button ends it; that flag moves one shared value between 0 and 1, from which the position, the
 * padding and both opacities are worked out. The same flag decides which layer can be touched and
 * read aloud. Gaining navigation focus also starts the wait for the device registration that the
 * tab's data depend on.
 */
import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, type RefObject, useEffect, useRef, useState } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { selectDismissedKYCActionNeededBadge } from '../../core/onboarding/selectors.ts';
import { waitForDeviceRegistration } from '../../core/registration/run.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { KYCApplicationStatus } from '../../core/tovraUser/enums.ts';
import { selectTovraUser } from '../../core/tovraUser/selectors.ts';
import { PendingACHVerificationBanner } from '../../deposit/ach/PendingACHVerificationBanner.tsx';
import { InvestOnboarding } from '../../rewards/coachMarks/InvestOnboarding.tsx';
import { KycActionNeededModal } from '../../shell/open/KycActionNeededModal.tsx';
import { mainNav } from '../../shell/open/mainNav.ts';
import { HEADER_LEFT_HEIGHT, HeaderTitleLeft } from '../../ui/headers/HeaderTitleLeft.tsx';
import { SearchBar } from '../../ui/inputs/SearchBar.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { InvestTopIcons } from './InvestTopIcons.tsx';

/**
 * The parent supplies both layers. `renderSearch` is called on each render, also with an empty
 * term and while no search is open, so what it returns must cope with ''.
 */
interface Props {
  title: string;
  placeholder: string;
  /** What the search finds. It keeps its place while another screen is in front. */
  renderSearch: (searchTerm: string, searchRef: RefObject<TextInputInstance | null>) => ReactNode;
  /** What the tab shows otherwise. */
  children: ReactNode;
}

/**
 * How far below the top the search field rests once it has risen. The title header lies underneath
 * it then.
 */
const opened = space[4];

/** A tab of the exchange. Its search field rises over the header while it is in use. */
export function ExchangeTab({ title, placeholder, renderSearch, children }: Props) {
  const { background } = useThemeColors();
  // Focus also decides whether the action-needed modal is mounted, so a tab left in the background
  // does not show one of its own.
  const isFocused = useIsFocused();
  // The selector returns a plain boolean, so other changes to the user do not redraw the tab.
  // Dismissing the badge turns it off even while the application still needs action.
  const isActionNeeded = useAppSelector(
    (state) =>
      selectTovraUser(state)?.kycApplicationStatus === KYCApplicationStatus.ACTION_NEEDED &&
      !selectDismissedKYCActionNeededBadge(state),
  );
  // Both tabs load once it has succeeded. Without a server it gives up: whoever turns to another tab tries again.
  const dispatch = useAppDispatch();
  useEffect(() => {
    // The wait is repeated on each return to the tab. The empty catch keeps a failed attempt from
    // becoming an unhandled rejection.
    if (isFocused) dispatch(waitForDeviceRegistration()).catch(() => undefined);
  }, [dispatch, isFocused]);
  const searchRef = useRef<TextInputInstance>(null);
  const [searchTerm, setSearchTerm] = useState('');
  // Nothing here ends the search when the field merely loses focus, for instance when the keyboard
  // closes over the results. It lasts until `onCancel`.
  const [isSearching, startSearch, endSearch] = useModalState();
  const search = useSharedValue(0);
  useEffect(() => {
    // Changing direction halfway starts from the current value, so the field does not jump when
    // the search is cancelled while it is still rising.
    search.set(withTiming(isSearching ? 1 : 0, { duration: 200, easing: Easing.linear }));
  }, [isSearching, search]);

  // The padding makes up for the shift, so that the end of a list is not pushed below the screen.
  // With a header of 60 and `opened` at 4, the resting state is shifted by 60 and padded by 60.
  // Halfway it is shifted by 60 + (4 - 60) * 0.5 = 32 and padded by 30, and at the end by 4 and 0.
  const rising = useAnimatedStyle(() => ({
    paddingBottom: HEADER_LEFT_HEIGHT * (1 - search.get()),
    transform: [{ translateY: HEADER_LEFT_HEIGHT + (opened - HEADER_LEFT_HEIGHT) * search.get() }],
  }));
  const appearing = useAnimatedStyle(() => ({ opacity: search.get() }));
  const fading = useAnimatedStyle(() => ({ opacity: 1 - search.get() }));
  // An opacity of 0 alone would leave a layer open to touches and screen readers. The layer that
  // is not in use therefore gets these props, and so does the header during a search.
  const behind = { 'aria-hidden': true, pointerEvents: 'none' } as const;
  return (
    <SafeAreaScreen setInsets={{ top: true }}>
      <View style={styles.fill}>
        <View style={styles.header} {...(isSearching && behind)}>
          <HeaderTitleLeft
            title={title}
            prependNavComponent={<InvestTopIcons />}
            onSettingsPress={() => mainNav.navigate('Modal_SettingsStack')}
            showBadge={isActionNeeded}
          />
        </View>
        <Animated.View style={[styles.fill, { backgroundColor: background }, rising]}>
          <SearchBar
            ref={searchRef}
            showCancel
            placeholder={placeholder}
            value={searchTerm}
            onChangeText={setSearchTerm}
            onFocus={startSearch}
            onCancel={endSearch}
            style={styles.search}
          />
          <View style={styles.fill}>
            <Animated.View style={[StyleSheet.absoluteFill, fading]} {...(isSearching && behind)}>
              <PendingACHVerificationBanner />
              {children}
            </Animated.View>
            <Animated.View style={[StyleSheet.absoluteFill, appearing]} {...(!isSearching && behind)}>
              {renderSearch(searchTerm, searchRef)}
            </Animated.View>
          </View>
        </Animated.View>
      </View>
      {isFocused && <KycActionNeededModal />}
      <InvestOnboarding />
    </SafeAreaScreen>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  header: { position: 'absolute', top: 0, left: 0, right: 0 },
  search: { marginHorizontal: edge.exchange },
});
