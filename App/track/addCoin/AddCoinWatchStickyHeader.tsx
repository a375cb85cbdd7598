import { StyleSheet, View } from 'react-native';
import { SearchBar } from '../../ui/inputs/SearchBar.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

interface Props {
  onSearch: (text: string) => void;
  onSearchFocus: () => void;
  onSearchBlur: () => void;
}

export const stickyHeaderHeight = 108;

export function AddCoinWatchStickyHeader({ onSearch, onSearchFocus, onSearchBlur }: Props) {
  const { background, foreground } = useThemeColors();
  const { t, tLegacy } = useLocale();
  return (
    <View style={[styles.header, { backgroundColor: background }]}>
      <VLText role="heading" textStyle="H5" color={foreground}>
        {t('track.addCoin')}
      </VLText>
      <SearchBar
        placeholder={tLegacy('coin_form_search_for_coin')}
        onChangeText={onSearch}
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
