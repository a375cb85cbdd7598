/*
 * Draws a trade as seen from the asset whose history is open. The same trade can stand in the
 * histories of both coins, so describeTrade gets the viewed symbol and decides which side is the
 * main amount and which goes beneath it. Pressing the row or its share button opens the share
 * screen for this transaction.
 */
import { Platform, View } from 'react-native';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { selectTovraCoinsMapBySymbol } from '../../invest/coins/selectors.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { tabular } from '../../ui/text/textStyles.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useAssetSymbol } from '../assetSymbol.ts';
import { PaidAmount } from '../PaidAmount.tsx';
import { ShareButton } from '../ShareButton.tsx';
import type { WalletTransaction } from '../wallets/records.ts';
import { selectTransactionsBySymbol } from '../wallets/selectors.ts';
import { getTovraTransactionId } from '../wallets/transactionId.ts';
import { holderOf } from './family.ts';
import { HistoryLine } from './HistoryLine.tsx';
import { describeTrade } from './trade.ts';

/** One coin was changed into another. */
export function TradeRow({ transaction }: { transaction: WalletTransaction }) {
  const { getState } = useAppStore();
  const { text2, text3 } = useThemeColors();
  const { t } = useLocale();
  const viewed = useAssetSymbol();
  const coins = useAppSelector(selectTovraCoinsMapBySymbol);
  // A symbol that is not in the coins map counts as not fiat.
  const isFiat = (coin: string) => !!coins[coin]?.fiat;
  const { text, asset, main, other, preposition } = describeTrade(transaction.data, viewed, isFiat);

  // Runs on press and reads the store at that moment, so the row need not render again whenever
  // transactions change. The share screen gets a symbol and an id instead of the record, and
  // holderOf picks the symbol from the stored transactions, the viewed asset and the id.
  const share = () => {
    const id = getTovraTransactionId(transaction);
    const assetSymbol = holderOf(selectTransactionsBySymbol(getState()), viewed, id);
    mainNav.navigate('TransactionShare', { assetSymbol, id });
  };
  // In the history of a fiat currency the share button is left out, but pressing the row still
  // leads to the share screen.
  return (
    <HistoryLine
      label={t(text, { asset })}
      mark={
        !isFiat(viewed) && (
          // The row does the same, and a phone reads it out as one.
          <View aria-hidden={Platform.OS !== 'web'}>
            <ShareButton hideText iconColor={text3} onPress={share} />
          </View>
        )
      }
      time={transaction.time}
      coin={coins[main.coin]}
      size={main.size}
      onPress={share}
    >
      <VLText textStyle="small" color={text2} textAlign="right" numberOfLines={2} style={tabular}>
        {preposition ? `${t(preposition)} ` : ''}
        <PaidAmount coin={coins[other.coin]}>{other.size}</PaidAmount>
      </VLText>
    </HistoryLine>
  );
}
