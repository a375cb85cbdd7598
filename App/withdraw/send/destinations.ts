import { lookUp } from '../../core/data.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import type { RootRouteName } from '../../shell/open/routes.ts';
import type { CircleAchAccountRecord, JapanBankAccount } from '../../wallet/wallets/records.ts';
import { FiatWithdrawalType } from '../enums.ts';

/** Where an amount goes, and by which road. */
export interface SendDestination {
  /** The flow that sends it. */
  nextStack: RootRouteName;
  icon: string;
  /** The name of a bank or coin, or the key of a text. */
  method: string;
  methodType: FiatWithdrawalType;
  /** What that flow sends: a coin, where a currency leaves as one. */
  assetSymbol: string;
  /** The end of a bank account's number. */
  selectedBankMask?: string;
  achAccountId?: string;
  jpAccountId?: string | number;
}

/** The stacks that wire a currency. The Brazilian coin stands for the real. */
const wires: Record<string, { domestic?: RootRouteName; international?: RootRouteName } | undefined> = {
  USD: { domestic: 'DomesticUSDWireTransferStack', international: 'IntlUSDWireWithdrawStack' },
  AUD: { domestic: 'DomesticAUDWireWithdrawStack', international: 'IntlAUDWireWithdrawStack' },
  BRL: { domestic: 'DomesticBRLWireWithdrawStack' },
  BRZ: { domestic: 'DomesticBRLWireWithdrawStack' },
  ARS: { domestic: 'DomesticARSWireWithdrawStack' },
  GBP: { international: 'IntlGBPWireWithdrawStack' },
  CAD: { international: 'IntlFiatWireWithdrawStack' },
  CHF: { international: 'IntlFiatWireWithdrawStack' },
  HKD: { international: 'IntlFiatWireWithdrawStack' },
  EUR: { international: 'IntlEURWireWithdrawStack' },
};

/** Only the international platform wires Australian dollars within Australia. */
export function findDomesticWire(assetSymbol: string, region: TOVRA_REGIONS): SendDestination | undefined {
  const nextStack = lookUp(wires, assetSymbol)?.domestic;
  if (!nextStack || (assetSymbol === 'AUD' && region !== TOVRA_REGIONS.TOVRA_COM)) return undefined;
  return {
    nextStack,
    icon: 'Wire',
    method: 'wireTransfers.domesticWireTransfer',
    methodType: FiatWithdrawalType.DOMESTIC_WIRE,
    // The coin arrives as the currency, and that is what its bank accounts are saved for.
    assetSymbol: assetSymbol === 'BRZ' ? 'BRL' : assetSymbol,
  };
}

export function findInternationalWire(assetSymbol: string): SendDestination | undefined {
  const nextStack = lookUp(wires, assetSymbol)?.international;
  const method = 'wireTransfers.internationalWireTransfer';
  return (
    nextStack && { nextStack, icon: 'Wire', method, methodType: FiatWithdrawalType.INTERNATIONAL_WIRE, assetSymbol }
  );
}

const bank = { nextStack: 'Modal_WithdrawFiatStack', icon: 'Bank' } as const;

export const toAchAccount = (assetSymbol: string, { id, data }: CircleAchAccountRecord): SendDestination => ({
  ...bank,
  method: data?.institutionName ?? '',
  methodType: FiatWithdrawalType.ACH_TRANSFER,
  assetSymbol,
  selectedBankMask: data?.mask ?? '',
  achAccountId: id,
});

export const toJapaneseAccount = (
  assetSymbol: string,
  { id, bankName, accountNumber }: JapanBankAccount,
): SendDestination => ({
  ...bank,
  method: bankName ?? '',
  methodType: FiatWithdrawalType.JAPAN_TRANSFER,
  assetSymbol,
  selectedBankMask: accountNumber?.slice(-4) ?? '',
  jpAccountId: id,
});

export const toStableCoin = (symbol: string): SendDestination => ({
  nextStack: 'WithdrawCryptoStack',
  icon: symbol,
  method: symbol,
  methodType: FiatWithdrawalType.CRYPTO,
  assetSymbol: symbol,
});

interface Known {
  region: TOVRA_REGIONS;
  achAccounts: readonly CircleAchAccountRecord[];
  japaneseAccounts: readonly JapanBankAccount[];
}

/** Where an asset goes unless its owner says otherwise. Coins go to an address, which is asked for later. */
export function findDefaultDestination(
  assetSymbol: string,
  { region, achAccounts: [linked], japaneseAccounts: [registered] }: Known,
): SendDestination | undefined {
  if (assetSymbol === 'USD' && linked) return toAchAccount(assetSymbol, linked);
  if (assetSymbol === 'JPY') {
    // The first account need not be approved: the flow that pays takes one that is.
    return registered && { ...toJapaneseAccount(assetSymbol, registered), jpAccountId: undefined };
  }
  return findDomesticWire(assetSymbol, region) ?? findInternationalWire(assetSymbol);
}

/** Whether that is a wire, which has a minimum of its own. */
export const isWire = (destination: SendDestination | undefined): boolean =>
  destination?.methodType === FiatWithdrawalType.DOMESTIC_WIRE ||
  destination?.methodType === FiatWithdrawalType.INTERNATIONAL_WIRE;
