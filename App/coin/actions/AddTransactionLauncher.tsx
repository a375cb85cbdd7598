import { type ReactNode, use } from 'react';
import { useAppDispatch } from '../../core/store/hooks.ts';
import type { Transaction } from '../../track/portfolios/types.ts';
import { MODE_TYPES, TAB_TYPES, type TransactionFormParams } from '../../track/transactionForm/types.ts';
import { CoinViewContext } from '../coinView/CoinViewContext.ts';
import { inPortfolio } from './inPortfolio.ts';

interface Props {
  navigation: { navigate: (name: 'Modal_AddTransactionStack', params: TransactionFormParams) => void };
  /** In practice `selectTransactionsByCoinIdThunk` of the state. */
  selectTransactionsObjForCoin: (by: { coinId: string }) => { transactions?: Transaction[] };
  /** Draws the button, with what opens the form. */
  children: (open: () => void) => ReactNode;
}

/** Opens a new purchase of the coin in view, on the pair that the user traded last. */
export function AddTransactionLauncher({ navigation, selectTransactionsObjForCoin, children }: Props) {
  const { coinId, baseCoinId, exchangeId } = use(CoinViewContext);
  const dispatch = useAppDispatch();
  const latest = selectTransactionsObjForCoin({ coinId }).transactions?.[0];
  const latestBaseId = latest?.baseCoin?.id;
  const open = () =>
    navigation.navigate('Modal_AddTransactionStack', {
      coinId,
      baseCoinId: latestBaseId && latestBaseId !== coinId ? latestBaseId : baseCoinId,
      exchangeId: latest?.exchange?.id || exchangeId,
      mode: MODE_TYPES.CREATE,
      currentTab: TAB_TYPES.BUY,
    });
  return children(() => dispatch(inPortfolio(open)));
}
