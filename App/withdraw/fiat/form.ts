import type { RootRoutes } from '../../shell/open/routes.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { useFormStackNavigation } from '../../ui/form/useFormStackNavigation.ts';
import { LocaleManager } from '../../ui/locale/LocaleManager.ts';
import type { CircleAchAccountRecord, JapanBankAccount } from '../../wallet/wallets/records.ts';
import { FiatWithdrawalType } from '../enums.ts';

/** The pages of a withdrawal to a bank account. */
export interface WithdrawFiatPages {
  WithdrawFiatReview: undefined;
  WithdrawFiatCheckEmail: undefined;
  WithdrawFiatEnterAuthCode: undefined;
  WithdrawFiatEnterPassword: undefined;
  WithdrawFiatConfirmation: undefined;
}
export const useWithdrawFiatStackNavigation = useFormStackNavigation<WithdrawFiatPages>;

/** What they share. */
export interface WithdrawFiatForm {
  assetSymbol: string;
  /** Read once, when the flow opens: the phone's region may change before it is sent. NaN without an amount. */
  size: number;
  /** To a linked bank account in the United States, or to a registered one in Japan. */
  withdrawalType: FiatWithdrawalType;
  achAccountId: string | number;
  jpAccountId: string | number;
  /** By the user. */
  isAccountPicked: boolean;
  /** As the account was called when it was chosen: for as long as its record is missing. */
  selectedBankName: string;
  selectedBankMask: string;
  authCode: string;
  /** The withdrawal password. */
  password: string;
}

/** The accounts that are paid unless the route names others. */
export interface DefaultAccounts {
  circleAchAccount?: Pick<CircleAchAccountRecord, 'id'>;
  japanBankAccount?: Pick<JapanBankAccount, 'id'>;
}

export function startFiatForm(
  params: RootRoutes['Modal_WithdrawFiatStack'],
  { circleAchAccount, japanBankAccount }: DefaultAccounts = {},
): WithdrawFiatForm {
  const { assetSymbol, deeplinkAuth = '' } = params;
  // Only withdrawals to American banks are mailed as links.
  const isJapanese = assetSymbol === 'JPY' && !deeplinkAuth;
  const withdrawalType =
    params.withdrawalType ?? (isJapanese ? FiatWithdrawalType.JAPAN_TRANSFER : FiatWithdrawalType.ACH_TRANSFER);
  return {
    assetSymbol,
    size: LocaleManager.singleton.parseLocalizedNumber(params.size ?? ''),
    withdrawalType,
    achAccountId: params.achAccountId || circleAchAccount?.id || '',
    jpAccountId: params.jpAccountId || japanBankAccount?.id || '',
    isAccountPicked: !!params.jpAccountId,
    selectedBankName: params.selectedBankName ?? '',
    selectedBankMask: params.selectedBankMask ?? '',
    authCode: deeplinkAuth,
    password: '',
  };
}

export const isToJapan = ({ withdrawalType }: Pick<WithdrawFiatForm, 'withdrawalType'>) =>
  withdrawalType === FiatWithdrawalType.JAPAN_TRANSFER;

/** [the form, what changes fields of it]. */
export function useWithdrawFiatForm() {
  const [form, , replace] = useForm<WithdrawFiatForm & Record<string, unknown>>();
  return [form as WithdrawFiatForm, replace as (changes: Partial<WithdrawFiatForm>) => void] as const;
}
