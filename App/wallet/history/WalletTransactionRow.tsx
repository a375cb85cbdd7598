/*
 * Chooses the component for a history entry by its kind and hands it the transaction.
 */
import type { WalletTransaction } from '../wallets/records.ts';
import { CollateralConversion } from './CollateralConversion.tsx';
import { DepositRow } from './DepositRow.tsx';
import { RewardRedeemed } from './RewardRedeemed.tsx';
import { getRowKind } from './rowKind.ts';
import { TradeRow } from './TradeRow.tsx';
import { WithdrawalRow } from './WithdrawalRow.tsx';

/**
 * The keys are the kinds that getRowKind can return, and each component takes the same single
 * prop. A new kind needs an entry here.
 */
const rows = {
  trade: TradeRow,
  reward: RewardRedeemed,
  collateralConversion: CollateralConversion,
  deposit: DepositRow,
  withdrawal: WithdrawalRow,
};

/** An entry as its kind asks for, or nothing. */
export function WalletTransactionRow({ transaction }: { transaction: WalletTransaction }) {
  const kind = getRowKind(transaction);
  if (!kind) return null;
  // The capital letter matters: JSX would take a lowercase name for a built-in element.
  const Row = rows[kind];
  return <Row transaction={transaction} />;
}
