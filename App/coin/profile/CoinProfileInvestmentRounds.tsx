import { StyleSheet, View } from 'react-native';
import { QuantityText } from '../../track/trackTab/QuantityText.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { PRICE_FALLBACK_SYMBOL } from '../../ui/price/currencySign.ts';
import { OldPrice } from '../../ui/price/OldPrice.tsx';
import { space } from '../../ui/theme/space.ts';
import { SectionTitle } from '../coinView/SectionTitle.tsx';
import { HairlineTable } from '../figures/HairlineTable.tsx';
import { HairlineTableHeader } from '../figures/HairlineTableHeader.tsx';
import { HairlineTableRow } from '../figures/HairlineTableRow.tsx';
import { HairlineTableRowItem } from '../figures/HairlineTableRowItem.tsx';
import type { MessariCoinProfile, SalesRound } from './types.ts';

function Round({ amountCollected = 0, pricePerUnit = 0, unit = '', startDate, endDate }: SalesRound) {
  const { formatDateTime, tLegacy } = useLocale();
  const day = startDate || endDate;
  const date = day ? formatDateTime(day, 'MMMM YYYY') : '';
  const isPriced = amountCollected > 0 && pricePerUnit > 0;
  return (
    <HairlineTable>
      <HairlineTableRow>
        <HairlineTableRowItem>
          <HairlineTableHeader customText={tLegacy('raised_date', { date }).trim()} />
          <OldPrice textStyle="pBold" price={amountCollected} displayCoin={{ symbol: unit }} />
        </HairlineTableRowItem>
        <HairlineTableRowItem>
          <HairlineTableHeader textKey="tokens_sold" />
          <QuantityText
            textStyle="pBold"
            quantity={isPriced ? amountCollected / pricePerUnit : PRICE_FALLBACK_SYMBOL}
            showSymbol={false}
          />
        </HairlineTableRowItem>
      </HairlineTableRow>
    </HairlineTable>
  );
}

/** What was raised when the coin was first sold. */
export function CoinProfileInvestmentRounds({ profile }: { profile: MessariCoinProfile }) {
  const { tLegacy } = useLocale();
  const rounds = profile.token_details?.sales_rounds;
  if (!rounds?.length) return null;
  return (
    <View>
      <SectionTitle title={tLegacy('investment')} />
      <View style={styles.rounds}>
        {rounds.map((round, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: rounds have no name, and never move.
          <Round key={index} {...round} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ rounds: { gap: space[16] } });
