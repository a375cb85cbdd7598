import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { clearSearchResults } from '../../markets/coinSearch/actions.ts';
import { selectCoinSearchModalResults, selectCoinSearchModalSearchTerm } from '../../markets/coinSearch/selectors.ts';
import { searchLocations } from '../../markets/coinSearch/types.ts';
import { SearchBar } from '../../ui/inputs/SearchBar.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useModalCoinSearch } from '../transactionInputs/useModalCoinSearch.ts';

interface Props {
  onSearchFocus: () => void;
  onSearchBlur: () => void;
  setLoading: (isLoading: boolean) => void;
}

export const stickyHeaderHeight = 108;

/** Sees to it that the list shows what the field asks for. */
export function AddCoinWatchStickyHeader({ onSearchFocus, onSearchBlur, setLoading }: Props) {
  const { background, foreground } = useThemeColors();
  const { t, tLegacy } = useLocale();
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const [text, setText] = useState('');
  const foundTerm = useAppSelector(selectCoinSearchModalSearchTerm);
  const hasResults = useAppSelector((state) => selectCoinSearchModalResults(state).length > 0);
  const { search } = useModalCoinSearch();
  const runs = useRef(0);

  const run = useEffectEvent(async () => {
    runs.current += 1;
    const own = runs.current;
    setLoading(true);
    await search(text);
    if (own === runs.current) setLoading(false);
  });
  const isListed = useEffectEvent(() => runs.current > 0 && foundTerm === text && (text !== '' || hasResults));
  // The pages behind this one search in the same place, and an early answer may come late: then it searches again.
  // biome-ignore lint/correctness/useExhaustiveDependencies: what is found and what is typed start it, through the event.
  useEffect(() => {
    if (!isFocused || isListed()) return;
    const timer = setTimeout(run, 250);
    return () => clearTimeout(timer);
  }, [isFocused, foundTerm, text]);
  useEffect(() => () => void dispatch(clearSearchResults(searchLocations.MODAL)), [dispatch]);

  return (
    <View style={[styles.header, { backgroundColor: background }]}>
      <VLText role="heading" textStyle="H5" color={foreground}>
        {t('track.addCoin')}
      </VLText>
      <SearchBar
        placeholder={tLegacy('coin_form_search_for_coin')}
        onChangeText={setText}
        showCancel
        onFocus={onSearchFocus}
        onBlur={onSearchBlur}
        style={styles.search}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { height: stickyHeaderHeight, justifyContent: 'flex-end', paddingHorizontal: edge.text },
  search: { marginTop: space[16], marginBottom: space[12], marginHorizontal: edge.box - edge.text },
});
