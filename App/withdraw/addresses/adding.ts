/*
 * Holds the form of the stack for adding addresses and the hooks that mail a code and save the
 * result. Params become the form, the pages change it, and a save turns it into a request for
 * either an address or the card. useSaving carries the steps common to both: ask for the password
 * if needed, send, check the address book when the outcome is in doubt, then clean up and finish.
 * The code has to be in the form before the password page opens, because that page reads it from
 * there.
 */
import { quietly } from '../../core/requests/exchange.ts';
import type { Read } from '../../core/requests/outcome.ts';
import type { RequestAction } from '../../core/requests/types.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { selectTovraUserWithdrawalPasswordEnabled } from '../../core/tovraUser/selectors.ts';
import { generateAddWithdrawalAddressDeeplink } from '../../shell/open/linkFormats.ts';
import type { RootRoutes } from '../../shell/open/routes.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { useFormStackNavigation } from '../../ui/form/useFormStackNavigation.ts';
import { type CodeVerdict, judgeCode } from '../../ui/pages/codeVerdict.ts';
import { useDecisiveRequest } from '../../ui/utils/useDecisiveRequest.ts';
import { useReadAhead } from '../../ui/utils/useReadAhead.ts';
import { addWithdrawalAddressTovra, getWhitelistedAddresses, whitelistCard } from '../../wallet/wallets/actions.ts';
import type { SavedAddress } from '../../wallet/wallets/records.ts';
import type { Proof } from '../proof.ts';
import { useMailedCode } from './useMailedCode.ts';
import { useWhitelistCardCodeEmail } from './useWhitelistCardCodeEmail.ts';
import { isSameAddress, readAddressBook, watchAddressBook } from './watchAddressBook.ts';

export interface AddWithdrawalAddressPages {
  AddWithdrawalAddress: undefined;
  AddFiatWithdrawalAddress: undefined;
  AddWithdrawalAddressCheckEmail: undefined;
  AddWithdrawalAddressEnterAuthCode: undefined;
  AddWithdrawalAddressEnterPassword: undefined;
  AddWithdrawalAddressConfirmation: undefined;
}
export const useAddWithdrawalAddressStackNavigation = useFormStackNavigation<AddWithdrawalAddressPages>;

/** What is to be saved: a coin's address, the details of a wire that a mailed link brings, or the debit card. */
export interface AddressForm {
  assetSymbol: string;
  address: SavedAddress['address'];
  addressName: string;
  tag?: string;
  /** The network. */
  wallet?: string;
  /**
   * Decides which mail is sent and which request saves; the address fields are not used for the
   * card.
   */
  isCard: boolean;
  /**
   * Holds the code between the code page and the password page, or from the start when a link
   * brought it. It is emptied after a successful save.
   */
  authCode: string;
  password: string;
}

export function startAddressForm(params: NonNullable<RootRoutes['AddWithdrawalAddressStack']>): AddressForm {
  const { assetSymbol = '', address = '', addressName = '', tag, wallet, deeplinkCode = '' } = params;
  // Either param marks the card: one is used when coming from the app's card settings, the other
  // when returning from a mailed link.
  const isCard = !!(params.card || params.cardWhitelistCallback);
  return { assetSymbol, address, addressName, tag, wallet, isCard, authCode: deeplinkCode, password: '' };
}

/** [the form, what changes fields of it]. */
export function useAddressForm() {
  // useForm needs a type with an index signature, so the form is widened for the call and narrowed
  // again on return. Pages then get checked field names.
  const [form, , replace] = useForm<AddressForm & Record<string, unknown>>();
  return [form as AddressForm, replace as (changes: Partial<AddressForm>) => void] as const;
}

/** Mails the link that saves the address. */
export function useAddWithdrawalAddressCodeEmail(showBanner: boolean) {
  const [{ assetSymbol: coin, address, addressName, tag, wallet }] = useAddressForm();
  return useMailedCode(
    () => generateAddWithdrawalAddressDeeplink({ address, addressName, coin, tag, wallet }),
    showBanner,
  );
}

/** Mails the link that saves what the stack is about. */
export function useDestinationCodeEmail(showBanner: boolean) {
  // Both mail hooks run on every render, as hooks may not be called conditionally; isCard only
  // picks which result is returned.
  const [{ isCard }] = useAddressForm();
  const mailAddress = useAddWithdrawalAddressCodeEmail(showBanner);
  const mailCard = useWhitelistCardCodeEmail(showBanner);
  return isCard ? mailCard : mailAddress;
}

/** [saves something, whether that is under way]. True when it is saved, or when the password page has taken the code over. */
export type Saving = readonly [save: (proof: Proof) => Promise<CodeVerdict>, isSaving: boolean];

/** The address book as it was when the page opened. */
type Before = Read<SavedAddress[]>;

/** `isMadeOf` finds what was sent among the entries that have come since. */
function useSaving(
  create: (proof: Proof) => RequestAction,
  isMadeOf: (entry: SavedAddress) => boolean,
  before?: Before,
): Saving {
  const dispatch = useAppDispatch();
  const { navigate, finish } = useAddWithdrawalAddressStackNavigation();
  const [, change] = useAddressForm();
  const hasPassword = useAppSelector(selectTovraUserWithdrawalPasswordEnabled);
  const { send, isSending } = useDecisiveRequest();

  const save = async (proof: Proof) => {
    const { code, password } = proof;
    // An empty code is turned down here without a request.
    if (!code) return false;
    // First pass for accounts with a withdrawal password: nothing is sent yet. The password page
    // later calls save again with both values, and that call gets past this branch.
    if (hasPassword && !password) {
      change({ authCode: code });
      navigate('AddWithdrawalAddressEnterPassword');
      return true;
    }
    // If the answer leaves the outcome open, watch looks for a new entry that satisfies isMadeOf,
    // so a save whose answer got lost can still count as accepted.
    const settled = await send(create(proof), {
      subject: { kind: 'change' },
      watch: () => dispatch(watchAddressBook(isMadeOf, before)),
    });
    // The form stays as it is after a refusal, so the user can correct the code without typing the
    // password again.
    if (settled.outcome !== 'accepted') return judgeCode(settled);
    // Not awaited: the confirmation page does not have to wait for the fresh list.
    dispatch(quietly(getWhitelistedAddresses()));
    change({ authCode: '', password: '' });
    finish('AddWithdrawalAddressConfirmation');
    return true;
  };
  return [save, isSending];
}

export function useSubmitSavedWithdrawalAddressNonWire(before?: Before): Saving {
  const [{ assetSymbol: coin, address, addressName: name, tag, wallet }] = useAddressForm();
  // An empty tag is sent as undefined, so a cleared memo does not travel with the address. Coin,
  // name and address must all match for an entry to count; the name alone would also fit an older
  // entry for another address.
  return useSaving(
    (proof) => addWithdrawalAddressTovra({ address, coin, name, tag: tag || undefined, wallet, ...proof }),
    (entry) => entry.coin === coin && entry.name === name && isSameAddress(entry.address, address),
    before,
  );
}

export function useSubmitWhitelistCardAddress(before?: Before): Saving {
  return useSaving(
    ({ code, password }) => whitelistCard(code, password),
    // Any new entry is the card's.
    () => true,
    before,
  );
}

/** Saves what the stack is about. */
export function useSaveDestination(): Saving {
  const [{ isCard }] = useAddressForm();
  // Both save hooks get the same earlier reading of the address book. It matters most for the
  // card, whose check accepts any entry that is not in it.
  const before = useReadAhead(readAddressBook);
  const address = useSubmitSavedWithdrawalAddressNonWire(before);
  const card = useSubmitWhitelistCardAddress(before);
  // The returned isSaving belongs to the chosen request, as each of the two hooks tracks its own.
  return isCard ? card : address;
}
