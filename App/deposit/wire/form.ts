import type { FileRecord } from '../../device/files.ts';
import type { RootRoutes } from '../../shell/open/routes.ts';
import { nothingTyped, type TypedAmount } from '../amount/typed.ts';
import type { Announce } from '../newDeposits.ts';
import type { TransferInfo, WireInstructions, WireMethod } from './types.ts';

/** What the pages of a wire deposit share. */
export interface DepositWireForm extends TypedAmount {
  assetSymbol: string;
  /** The way of transfer that the user has chosen, and what the exchange said of it then. */
  methodName: string;
  instructions: WireInstructions;
  announce: Announce;
  /** By which text the user says he can be told; he says so again when it changes. */
  confirmedCode: string;
  taxId: string;
  argentinianCuitCuil: string;
  argentinianCbuCvu: string;
  proofOfTransfer: FileRecord | null;
}

export const startForm = (
  {
    assetSymbol,
    methodName,
    wireInstructionsByFiatMethod,
    memo,
    shortMemo,
  }: NonNullable<RootRoutes['Modal_DepositWireStack']>,
  announce: Announce,
): DepositWireForm => ({
  assetSymbol,
  methodName,
  instructions: { memo, shortMemo, instructions: { [methodName]: wireInstructionsByFiatMethod } },
  announce,
  ...nothingTyped,
  confirmedCode: '',
  taxId: '',
  argentinianCuitCuil: '',
  argentinianCbuCvu: '',
  proofOfTransfer: null,
});

export interface WireDetails {
  method: WireMethod;
  info: TransferInfo;
  /** Empty where the bank needs none. */
  memo: string;
  /** For banks that take only a few letters. */
  shortMemo: string;
}

/** Nothing once the exchange no longer offers the method. */
export function readDetails(
  { instructions, memo = '', shortMemo = '' }: WireInstructions,
  methodName: string,
): WireDetails | undefined {
  const method = instructions?.[methodName];
  const info = method?.transferInfo;
  if (!method || info?.disabled !== false) return undefined;
  return { method, info, memo: typeof info.memoOverride === 'string' ? info.memoOverride : memo, shortMemo };
}

/** What it costs to send a wire back to a wrong account's holder. Dollars, unless the currency has a fee of its own. */
export const returnFee = (fees: Record<string, number>, fiat: string) => ({
  wireFees: fees[fiat] ?? 30,
  asset: fees[fiat] ? fiat : 'USD',
});
