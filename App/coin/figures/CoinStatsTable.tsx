import type { ReactNode } from 'react';
import { shallowEqual } from 'react-redux';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectCoinByIdThunk } from '../../markets/coins/selectors.ts';
import { PRICE_FALLBACK_SYMBOL } from '../../ui/price/currencySign.ts';
import { OldPrice, type OldPriceProps } from '../../ui/price/OldPrice.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { type FigurePair, selectCoinStats, selectFigureCoin } from './figures.ts';
import { HairlineTable } from './HairlineTable.tsx';
import { HairlineTableHeader } from './HairlineTableHeader.tsx';
import { HairlineTableRow } from './HairlineTableRow.tsx';
import { HairlineTableRowItem } from './HairlineTableRowItem.tsx';

interface Props extends FigurePair {
  baseCoinId: string;
  /** The pair's exchange tells its volumes. */
  volumeEnabled: boolean;
}

function Cell({ textKey, children }: { textKey: string; children: ReactNode }) {
  return (
    <HairlineTableRowItem>
      <HairlineTableHeader textKey={textKey} />
      {children}
    </HairlineTableRowItem>
  );
}

function Amount(props: OldPriceProps) {
  return <OldPrice textStyle="pBold" numberOfLines={1} adjustsFontSizeToFit minimumFontScale={0.5} {...props} />;
}

export function CoinStatsTable({ coinId, baseCoinId, exchangeId, displayInFiat = false, volumeEnabled }: Props) {
  const { foreground } = useThemeColors();
  const pair = { coinId, baseCoinId, exchangeId, displayInFiat };
  const coin = useAppSelector(selectCoinByIdThunk)({ coinId });
  const displayCoin = useAppSelector((state) => selectFigureCoin(state, pair));
  const { volume, marketCap } = useAppSelector((state) => selectCoinStats(state, pair), shallowEqual);
  return (
    <HairlineTable>
      <HairlineTableRow>
        <Cell textKey="coinview_details_tab_volume_one_day">
          <Amount price={volumeEnabled ? volume : PRICE_FALLBACK_SYMBOL} displayCoin={displayCoin} />
        </Cell>
        <Cell textKey="coinview_details_tab_market_cap">
          <Amount price={marketCap} displayCoin={displayCoin} />
        </Cell>
      </HairlineTableRow>
      <HairlineTableRow>
        <Cell textKey="coinview_popularity">
          <VLText textStyle="pBold" color={foreground}>
            {coin?.rank ?? PRICE_FALLBACK_SYMBOL}
          </VLText>
        </Cell>
        <Cell textKey="coinview_details_tab_circulating_supply">
          <Amount price={coin?.circulatingSupply} displayCoin={coin} forceCoinSymbol />
        </Cell>
      </HairlineTableRow>
    </HairlineTable>
  );
}
