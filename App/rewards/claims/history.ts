import { lookUp } from '../../core/data.ts';
import type { GlyphName } from '../../ui/icons/glyphs.ts';
import { TovraTransactionSide, TovraTransactionType } from '../../wallet/enums.ts';
import type { WalletTransaction } from '../../wallet/wallets/records.ts';
import { VL_POINTS_ID } from '../rewards/types.ts';

/** Points were spent, or came. All else that the exchange tells is not shown. */
export function getEntryKind({ type, data }: WalletTransaction): 'claimed' | 'gained' | undefined {
  if (type === TovraTransactionType.CONVERT && data.side === TovraTransactionSide.SELL) return 'claimed';
  if (type === TovraTransactionType.INCOMING_TRANSFER && data.coin === VL_POINTS_ID) return 'gained';
  return undefined;
}

const deeds: Record<string, { key: string; icon: GlyphName } | undefined> = {
  'Referee initial deposit reward': { key: 'rewards.friendDeposited', icon: 'Deposit' },
  'Referee trade volume': { key: 'rewards.friendTraded', icon: 'Trade' },
};

/** What a friend has done for them. */
export const getDeed = (notes = '') =>
  lookUp(deeds, notes) ?? ({ key: 'rewards.friendVerified', icon: 'FriendVerified' } as const);
