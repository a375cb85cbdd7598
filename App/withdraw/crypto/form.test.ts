import { expect, test } from 'vitest';
import { WalletMethod } from '../../wallet/enums.ts';
import type { SavedAddress } from '../../wallet/wallets/records.ts';
import {
  describeWithdrawal,
  findFirstPage,
  pickAddress,
  startForm,
  unpickAddress,
  type WithdrawCryptoForm,
} from './form.ts';
import { findMissingAnswer, type TravelRuleInfo } from './travelRule.ts';

const saved: SavedAddress = {
  id: 3,
  coin: 'XRP',
  name: 'Cold wallet',
  address: 'rCold',
  tag: '7',
  wallet: WalletMethod.XRP,
  whitelisted: true,
};

test.each<[Parameters<typeof startForm>[0], Partial<WithdrawCryptoForm>]>([
  [
    { assetSymbol: 'BTC', size: '1,234.5' },
    { size: 1234.5, payment: false, data: {} },
  ],
  // Plain decimals: a thousand in Germany otherwise.
  [
    { size: '1.234', extAuth: '123456' },
    { size: 1.234, authCode: '123456' },
  ],
  [{ size: '1.234', destinationAddress: 'a' }, { size: 1.234 }],
  [
    { size: '1.234', payment: 'true', ...({ label: 'Kiosk' } as object) },
    { size: 1.234, payment: true, data: { label: 'Kiosk' } },
  ],
  [
    { size: 'much', payment: true, data: { label: 'Kiosk' } },
    { size: Number.NaN, data: { label: 'Kiosk' } },
  ],
  // Only who has looked it over may have something saved.
  [
    { saveAddress: 'true', addressName: 'Cold', extAuth: '1' },
    { saveAddress: true, addressName: 'Cold' },
  ],
])('%j starts the form', (params, expected) => {
  expect(startForm(params)).toMatchObject(expected);
});

test('a link does not have an address saved behind the back of its user', () => {
  expect(startForm({ saveAddress: 'true', addressName: 'Cold' })).not.toHaveProperty('saveAddress');
});

test.each<[Parameters<typeof findFirstPage>[0], string]>([
  [{ assetSymbol: 'USDC' }, 'SendCryptoToAddress'],
  [{ whitelistAddressFlow: true }, 'SendCryptoToAddress'],
  [{ size: '1' }, 'SendCryptoToAddress'],
  [{ size: '1', whitelistAddressFlow: true }, 'AddressBook'],
  [{ nftId: '7' }, 'SendCryptoToAddress'],
  [{ size: '1', destinationAddress: 'a' }, 'WithdrawCryptoReview'],
  [{ size: '1', destinationAddress: 'a', payment: 'true' }, 'CryptoPaymentReview'],
  [{ size: '1', destinationAddress: 'a', extAuth: '1' }, 'WithdrawCryptoEnterPassword'],
])('%j opens %s', (params, page) => {
  expect(findFirstPage(params)).toBe(page);
});

const form = (changes: Partial<WithdrawCryptoForm>): WithdrawCryptoForm => ({
  ...startForm({ assetSymbol: 'XRP', size: '5' }),
  ...changes,
});

test.each<[string, WithdrawCryptoForm, object]>([
  ['a picked address goes by its entry', form(pickAddress(saved)), { address: 'rCold', tag: '7', savedAddressId: 3 }],
  [
    'a typed one by itself',
    form({ ...pickAddress(saved), ...unpickAddress, destinationAddress: 'rOther', method: 'xrp' }),
    { address: 'rOther', savedAddressId: undefined, tag: undefined },
  ],
  [
    'what is shown wins over an entry that says something else',
    form({ savedAddressId: 3, destinationAddress: 'rOther', tag: '7' }),
    { address: 'rOther', savedAddressId: undefined },
  ],
  [
    'so does its tag',
    form({ savedAddressId: 3, destinationAddress: 'rCold', tag: '8' }),
    { address: 'rCold', tag: '8', savedAddressId: undefined },
  ],
  [
    'an entry that was removed since counts for nothing',
    form({ savedAddressId: 4, destinationAddress: 'rGone' }),
    { address: 'rGone', savedAddressId: undefined },
  ],
  [
    'a mail names an entry that this phone may not know yet',
    startForm({ assetSymbol: 'XRP', size: '5', destinationAddress: 'rFar', savedAddressId: 4, extAuth: '123456' }),
    { savedAddressId: 4 },
  ],
  [
    'a new address is saved under its name',
    form({ destinationAddress: 'rNew', saveAddress: true, addressName: 'New one' }),
    { saveAddress: true, addressName: 'New one' },
  ],
])('%s', (_, filled, expected) => {
  expect(describeWithdrawal(filled, [saved])).toMatchObject({ coin: 'XRP', size: 5, ...expected });
});

test('an NFT has no amount, no tag and no name', () => {
  const nft = form({ nftId: 7, method: 'sol', destinationAddress: 'a', tag: '1', saveAddress: true });
  expect(describeWithdrawal(nft, [])).toEqual({ address: 'a', coin: 'XRP', method: 'sol', nftId: 7 });
});

test.each<[TravelRuleInfo | undefined, string | undefined]>([
  [undefined, 'missingYourTravelRuleInformation'],
  [{}, 'pleaseSpecifyRecipientName'],
  [{ senderIsRecipient: true }, 'pleaseConfirmYourNameAndAddress'],
  [{ recipientName: 'Aiko', sendingToExchange: true }, 'pleaseSpecifyExchange'],
  [{ recipientName: 'Aiko', sendingToExchange: true, exchange: 'Other', otherExchange: '' }, 'pleaseSpecifyExchange'],
  [{ recipientName: 'Aiko', sendingToExchange: true, exchange: 'Other', otherExchange: 'Mine' }, undefined],
  [{ senderIsRecipient: true, nameAndAddressUnchanged: true }, undefined],
  [{ recipientName: 'Aiko' }, undefined],
])('of %j, %s is missing', (info, missing) => {
  expect(findMissingAnswer(info)).toBe(missing && `travelRule.${missing}`);
});
