/*
 * Draws one transfer as a collapsible row in a coin's history. The coin in view decides between
 * two faces: usually the transfer itself, but the fee when that coin did nothing except pay for
 * it. In the second case the transfer's summary moves into the expanded body, so both views tell
 * the whole story. Direction and place names come from the helpers in transfer.ts.
 */
import { useLocale } from '../../ui/locale/context.ts';
import { OldPrice } from '../../ui/price/OldPrice.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { MODE_TYPES, TAB_TYPES } from '../transactionForm/types.ts';
import { CollapsibleTransactionRow } from './CollapsibleTransactionRow.tsx';
import { Figure, FigureLine, figureText } from './Figure.tsx';
import { TransactionBody } from './TransactionBody.tsx';
import type { TransactionRowProps } from './TransactionRow.tsx';
import { TransactionSummary } from './TransactionSummary.tsx';
import { getSourceText, getTransferType } from './transfer.ts';

type Props = Pick<TransactionRowProps, 'coinId' | 'transaction' | 'navigation' | 'onToggleExpand'>;

/**
 * Keyed by what getTransferType returns; the empty string stands for a transfer with no direction.
 */
const titleKeys = { in: 'transfer_in_to', out: 'transfer_out_to', '': 'transfer_to' } as const;

/** A coin on its way from one place to another. */
export function TransferTransactionRow({ coinId, transaction, navigation, onToggleExpand }: Props) {
  const { color7, foreground, text2 } = useThemeColors();
  const { appLanguage, tLegacy } = useLocale();
  const {
    coin,
    dateTransacted,
    destinationSource,
    exchange,
    fee,
    feeCoin,
    fromExchange,
    note,
    originSource,
    quantity,
  } = transaction;
  // With btc moved and the fee paid in bnb, this holds on the page of bnb and not on that of btc.
  // A fee paid in btc itself leaves it false, as does a missing fee coin.
  const isFeeType = coinId === feeCoin?.id && coinId !== coin.id;

  // The destination is named with exchange, while the "from" figure below pairs originSource with
  // fromExchange. Swapping the two would name the wrong end.
  const title = tLegacy(titleKeys[getTransferType(originSource, destinationSource)], {
    place: getSourceText(destinationSource, exchange, tLegacy),
  });

  // The note shows here only while collapsed, because TransactionBody gets it for the expanded
  // state.
  const renderSummary = (collapsed: boolean) => (
    <TransactionSummary
      picture={isFeeType ? undefined : 'Transfer'}
      title={title}
      quantity={quantity}
      coin={coin}
      dateTransacted={dateTransacted}
      note={collapsed ? note : undefined}
    />
  );
  const renderFeeSummary = (collapsed: boolean) => (
    <TransactionSummary
      picture="Fee"
      title={
        <>
          <VLText color={color7}>{`${tLegacy('fee').toLocaleUpperCase(appLanguage)} `}</VLText>
          <VLText textStyle="xsBold" color={text2}>
            {tLegacy('via_transfer')}
          </VLText>
        </>
      }
      quantity={fee ?? 0}
      coin={feeCoin}
      quantityTextStyle="p"
      caption={collapsed ? undefined : tLegacy('coinview_holdings_tab_fee_was_paid')}
      dateTransacted={dateTransacted}
      note={collapsed ? note : undefined}
    />
  );

  // Opens with coin.id and not coinId, so that editing from the fee coin's page still concerns the
  // coin that was moved.
  const edit = () =>
    navigation.navigate('Modal_AddTransactionStack', {
      coinId: coin.id,
      currentTab: TAB_TYPES.TRANSFER,
      transaction,
      mode: MODE_TYPES.EDIT,
    });

  return (
    <CollapsibleTransactionRow
      renderUnexpandedTransaction={isFeeType ? renderFeeSummary : renderSummary}
      onCollapseToggle={onToggleExpand}
    >
      <TransactionBody note={note} onEdit={edit}>
        {isFeeType && renderSummary(false)}
        <FigureLine>
          <Figure labelKey="from">
            <VLText {...figureText} color={foreground}>
              {getSourceText(originSource, fromExchange, tLegacy)}
            </VLText>
          </Figure>
          {!isFeeType && (
            <Figure labelKey="fee" isRight>
              <OldPrice {...figureText} price={fee ?? 0} displayCoin={feeCoin ?? coin} />
            </Figure>
          )}
        </FigureLine>
      </TransactionBody>
    </CollapsibleTransactionRow>
  );
}
