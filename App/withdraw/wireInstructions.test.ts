import { expect, test } from 'vitest';
import type { FiatWireWithdraws } from '../wallet/enums.ts';
import { getWireInstructions, readWireInstructions, type WireWithdrawForm } from './wireInstructions.ts';

const address = {
  addressLine1: 'Calle 1',
  addressLine2: '',
  city: 'Rosario',
  countryCode: 'ARG',
  state: 'Santa Fe',
  postalCode: 'S2000',
};
const form: WireWithdrawForm = {
  size: '5',
  beneficiaryName: 'Ana',
  beneficiaryAccount: '77',
  identifierCode: '123',
  reference: '',
};

test.each<[string, FiatWireWithdraws, Partial<WireWithdrawForm>, object]>([
  ['USD', 'wire', {}, { 'routing-number': '123' }],
  ['USD', 'brazilian_wire', {}, { 'routing-number': '123' }],
  ['USD', 'wire_international', {}, { 'swift-code': '123' }],
  ['AUD', 'wire', {}, { 'bsb-number': '123' }],
  ['AUD', 'wire_international', {}, { 'swift-code': '123' }],
  ['BRL', 'brazilian_wire', {}, { 'tax-id-number': '123' }],
  [
    'BRL',
    'wire_international',
    { taxId: '000.000.000-00' },
    { 'swift-code': '123', 'tax-id-number': '000.000.000-00' },
  ],
  // As a saved account, a Brazilian one goes by this name.
  ['BRL', 'wire', { bankCode: '' }, { 'swift-code': '123', 'bank-code': '' }],
  [
    'EUR',
    'wire_international',
    { beneficiaryAddress: address, intermediaryBankName: '', intermediaryAddress: { ...address, addressLine1: '' } },
    {
      'swift-code': '123',
      'intermediary-bank-name': '',
      'beneficiary-address': {
        'street-1': 'Calle 1',
        'street-2': '',
        city: 'Rosario',
        country: 'AR',
        region: 'Santa Fe',
        'postal-code': 'S2000',
      },
    },
  ],
])('%s by %s with %j', (coin, transferType, more, expected) => {
  const instructions = getWireInstructions({ ...form, ...more }, transferType, coin);
  const sent = JSON.parse(JSON.stringify(instructions));
  expect(sent).toEqual({
    'funds-transfer-type': transferType,
    'bank-account-name': 'Ana',
    'bank-account-number': '77',
    reference: '',
    ...expected,
  });

  // What a mailed link carries is read back, and means the same.
  const read = readWireInstructions(sent);
  const again = getWireInstructions({ size: '5', ...read.form }, read.transferType as FiatWireWithdraws, coin);
  expect(JSON.parse(JSON.stringify(again))).toEqual(sent);
});
