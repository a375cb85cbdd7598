/*
 * Turns its children into a button that opens a general selection sheet, set up here to list
 * portfolios. A tap requests the coins of all portfolios and then navigates with an object of
 * callbacks, through which the sheet lists, draws, marks and picks them. The callbacks read the
 * store when they are called, not values caught at render, so an open sheet works with current
 * names and the current selection.
 */
import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { type Insets, StyleSheet, View } from 'react-native';
import { unasked } from '../../core/requests/exchange.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { appEvents } from '../../shell/open/events.ts';
import { getManyCoinWatches } from '../../track/coinWatches/actions.ts';
import { setSelectedPortfolioId } from '../../track/portfolios/actions.ts';
import {
  selectPortfolioIds,
  selectPortfolioNameByIdThunk,
  selectSelectedPortfolioId,
} from '../../track/portfolios/selectors.ts';
import type { SelectionSheetParams } from '../../track/selection/types.ts';
import { PortfolioMiniRow } from '../../track/trackTab/PortfolioMiniRow.tsx';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { useDebouncedCallback } from '../../ui/utils/useDebouncedCallback.ts';

interface Props {
  /** The chosen portfolio's; there may be none. */
  name: string;
  children: ReactNode;
  hitSlop?: Insets;
  /** Of the sheet. */
  showBackButton?: boolean;
  showDismissButton?: boolean;
}

/** Opens the list of portfolios; the chosen one is selected everywhere. */
export function PortfolioSelector({ name, children, hitSlop, showBackButton = true, showDismissButton = true }: Props) {
  const navigation = useNavigation<{ navigate: (name: string, params: object) => void }>();
  const { dispatch, getState } = useAppStore();
  const { tLegacy } = useLocale();
  // Debounced, so that a quick double tap doesn't open the sheet twice.
  const open = useDebouncedCallback(() => {
    // Their worth stands in the list.
    void dispatch(unasked(getManyCoinWatches(selectPortfolioIds(getState()))));
    // The request above isn't awaited: the sheet opens at once with what the store holds.
    const params: SelectionSheetParams<string> = {
      title: tLegacy('select_portfolio'),
      showBackButton,
      showDismissButton,
      dataSelector: selectPortfolioIds,
      renderCustomItem: (portfolioId) => (
        <View style={styles.row}>
          <PortfolioMiniRow portfolioId={portfolioId} />
        </View>
      ),
      getItemText: (portfolioId) => selectPortfolioNameByIdThunk(getState())({ portfolioId }) ?? '',
      keyExtractor: String,
      getIsItemSelected: (portfolioId) => portfolioId === selectSelectedPortfolioId(getState()),
      // The selection is dispatched before the event goes out, so that a listener reading the
      // store finds the new id there.
      onSelect: (portfolioId) => {
        dispatch(setSelectedPortfolioId({ portfolioId }));
        appEvents.emit('updateSelectedPortfolioId', { portfolioId });
      },
    };
    navigation.navigate('Portfolio Selector', params);
  });
  // An empty name falls back to the sheet's title, so the button still has a label for screen
  // readers when no portfolio is selected.
  return (
    <Touchable aria-label={name || tLegacy('select_portfolio')} hitSlop={hitSlop} onPress={() => open()}>
      {children}
    </Touchable>
  );
}

const styles = StyleSheet.create({ row: { height: 60, justifyContent: 'center' } });
