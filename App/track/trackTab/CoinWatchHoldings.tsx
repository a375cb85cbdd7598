import { selectHideBalancesMode, selectPercentHoldingsMode } from '../../core/settings/selectors.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { OldPrice } from '../../ui/price/OldPrice.tsx';
import { tabular } from '../../ui/text/textStyles.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import type { CoinWatchWithPrice } from '../coinWatches/types.ts';
import { selectTransactionsByCoinIdThunk } from '../portfolios/selectors.ts';
import { MODE_TYPES } from '../transactionForm/types.ts';
import { Dash } from './Dash.tsx';
import { HoldingsPercent } from './HoldingsPercent.tsx';
import { QuantityText } from './QuantityText.tsx';
import { SmallRowButton } from './SmallRowButton.tsx';

interface Props {
  coinWatch: CoinWatchWithPrice;
  portfolioId: string;
  disabled?: boolean;
}

/** What a row tells about the user's holdings. A pair has none, and hidden ones look like none. */
export function CoinWatchHoldings({ coinWatch, portfolioId, disabled }: Props) {
  const { foreground, text2 } = useThemeColors();
  const showsShare = useAppSelector(selectPercentHoldingsMode);
  const areBalancesHidden = useAppSelector(selectHideBalancesMode);
  const { coin, base, position, _displayCoin, _displayHoldingsCurrent } = coinWatch;

  if (base) return <Dash />;
  if (position?.quantity && showsShare)
    return <HoldingsPercent coinWatch={coinWatch} portfolioId={portfolioId} color={foreground} textStyle="p" />;
  if (!position?.quantity || areBalancesHidden) return <AddButton coinWatch={coinWatch} disabled={disabled} />;
  return (
    <>
      <OldPrice
        price={_displayHoldingsCurrent}
        displayCoin={_displayCoin}
        textStyle="pBold"
        numberOfLines={1}
        adjustsFontSizeToFit
        style={tabular}
      />
      <QuantityText
        quantity={position.quantity}
        isFiat={coin.fiat}
        color={text2}
        textStyle="small"
        numberOfLines={1}
        style={tabular}
      />
    </>
  );
}

function AddButton({ coinWatch, disabled }: Pick<Props, 'coinWatch' | 'disabled'>) {
  const { tLegacy } = useLocale();
  const { getState } = useAppStore();
  const { coin, preferredBase, exchange } = coinWatch;
  const open = () => {
    // What was traded before is most likely traded again.
    const known = selectTransactionsByCoinIdThunk(getState())({ coinId: coin.id }).transactions?.[0];
    mainNav.navigate('Modal_AddTransactionStack', {
      coinId: coin.id,
      baseCoinId: known?.baseCoin?.id ?? preferredBase?.id ?? null,
      exchangeId: known?.exchange?.id ?? exchange?.id ?? null,
      mode: MODE_TYPES.CREATE,
    });
  };
  return (
    <SmallRowButton disabled={disabled} onPress={open}>
      {tLegacy('add')}
    </SmallRowButton>
  );
}
