import type { RootRoutes } from '../../shell/open/routes.ts';
import { LocaleManager } from '../../ui/locale/LocaleManager.ts';
import type { SavedAddress } from '../../wallet/wallets/records.ts';
import type { TravelRuleInfo } from './travelRule.ts';

type Params = NonNullable<RootRoutes['WithdrawCryptoStack']>;

/** What the pages of a withdrawal or payment share. The address, its tag and its network are those that are shown. */
export interface WithdrawCryptoForm {
  assetSymbol: string;
  destinationAddress: string;
  /** The network. */
  method?: string;
  tag?: string;
  /** Read once, when the flow opens: the phone's region may change before it is sent. NaN without an amount. */
  size: number;
  /** Sends this instead of an amount. */
  nftId?: string | number;

  /** The entry of the address book that was picked, and its name. */
  savedAddressId?: number;
  name?: string;
  /** A typed address can go into the address book, under this name. */
  saveAddress?: boolean;
  addressName?: string;

  /** Pays a merchant's request, which says more about the payment in `data`. */
  payment: boolean;
  data: Record<string, unknown>;

  authCode: string;
  /** Opened by the mail that describes it. */
  isMailed?: boolean;
  password: string;
  travelRuleInfo?: TravelRuleInfo;
}

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Links bring texts. */
const isSet = (flag: unknown) => flag === true || flag === 'true';

/** Links write plain decimals: "1.234" is no thousand, wherever the user lives. */
const readPlain = (size: string | number) => {
  const amount = Number(size);
  return size !== '' && Number.isFinite(amount) ? amount : Number.NaN;
};

export function startForm(params: Params): WithdrawCryptoForm {
  const {
    assetSymbol = '',
    data,
    destinationAddress = '',
    payment,
    size = '',
    nftId,
    method,
    extAuth = '',
    tag,
    savedAddressId,
    saveAddress,
    addressName,
    whitelistAddressFlow: _,
    ...others
  } = params;
  const isPayment = isSet(payment);
  return {
    assetSymbol,
    // No blanks, as where it is typed: a link could push the address out of sight with them.
    destinationAddress: destinationAddress.replace(/\s/g, ''),
    method,
    tag,
    // Only links know the address before the stack opens. Who has typed the amount is asked for it here.
    size:
      extAuth || isPayment || destinationAddress ? readPlain(size) : LocaleManager.singleton.parseLocalizedNumber(size),
    nftId,
    savedAddressId,
    // Only of a withdrawal that its sender has looked over before it was mailed.
    ...(extAuth && { isMailed: true, saveAddress: isSet(saveAddress), addressName }),
    payment: isPayment,
    data: isRecord(data) ? data : others,
    authCode: extAuth,
    password: '',
  };
}

/** Where the stack starts: at the first thing that is still to be asked. */
export function findFirstPage({
  size,
  nftId,
  destinationAddress,
  extAuth,
  payment,
  whitelistAddressFlow,
}: Params):
  | 'AddressBook'
  | 'SendCryptoToAddress'
  | 'WithdrawCryptoReview'
  | 'WithdrawCryptoEnterPassword'
  | 'CryptoPaymentReview' {
  if (size || nftId) {
    if (destinationAddress) {
      if (extAuth) return 'WithdrawCryptoEnterPassword';
      return isSet(payment) ? 'CryptoPaymentReview' : 'WithdrawCryptoReview';
    }
    if (whitelistAddressFlow) return 'AddressBook';
  }
  return 'SendCryptoToAddress';
}

/** All that an entry of the address book says about where coins go, at once: nothing may stay of an earlier choice. */
export const pickAddress = ({ id, address, name, tag, wallet }: SavedAddress) => ({
  savedAddressId: id,
  destinationAddress: typeof address === 'string' ? address : '',
  name,
  tag: tag ?? '',
  method: wallet,
});
export const unpickAddress = {
  savedAddressId: undefined,
  destinationAddress: '',
  name: undefined,
  tag: '',
  method: undefined,
};

/**
 * The entry that was picked, as long as it still says what the pages show. A mail was written from that already, and may be
 * opened before this phone knows the address book.
 */
const findPicked = (form: WithdrawCryptoForm, book: readonly SavedAddress[]) =>
  book.find(
    ({ id, address, tag }) =>
      id === form.savedAddressId && address === form.destinationAddress && (tag || '') === (form.tag || ''),
  );

/** What leaves, and where to: the same for the mailed link and for the request. */
export function describeWithdrawal(form: WithdrawCryptoForm, book: readonly SavedAddress[]) {
  const { assetSymbol: coin, destinationAddress: address, method, nftId, size } = form;
  if (nftId) return { address, coin, method, nftId };
  const savedAddressId = form.isMailed ? form.savedAddressId : findPicked(form, book)?.id;
  return {
    address,
    coin,
    method,
    size,
    tag: form.tag || undefined,
    savedAddressId,
    ...(!savedAddressId && form.saveAddress && { saveAddress: true, addressName: form.addressName }),
  };
}

/** A payment's request, with what its `data` says of it. */
export const describePayment = ({ assetSymbol, destinationAddress, data, size, tag }: WithdrawCryptoForm) => ({
  address: destinationAddress,
  coin: assetSymbol,
  data,
  reference: data.reference,
  size,
  tag: tag || undefined,
});
