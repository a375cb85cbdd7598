import { expect, test } from 'vitest';
import { intlLevel1, intlLevel2, kycDocs, usLevel1, usLevel2 } from './fields.ts';
import { initialIntlKycForm } from './intl/pages.ts';
import { toUtcMidnight } from './intl/useUploadIntlKycLevel2.ts';
import { createUsKycForm } from './us/pages.ts';

const photo = (name: string) => ({ name: `${name}.jpg`, type: 'image/jpeg', uri: `file:///${name}` });
/** What reaches the form: fields without a value do not. */
const sent = (fields: object) => Object.entries(fields).filter(([, value]) => value !== null && value !== undefined);
const namesOf = (fields: object) => sent(fields).map(([name]) => name);

const person = { firstName: 'Ada', lastName: 'Byron', dateOfBirth: new Date(1990, 2, 5, 12) };
const address = { addressLine1: '5 Main St', city: 'Boston', postalCode: '02101' };
const phone = { telCountryCode: '+1', phoneNumber: '6175550100', smsCode: '123456' };
const us = {
  ...createUsKycForm(0),
  ...person,
  ...address,
  ...phone,
  state: 'MA',
  country: 'USA',
  stateProvinceRegion: 'MA',
};
const intl = {
  ...initialIntlKycForm,
  ...person,
  ...address,
  ...phone,
  countryCode: 'CAN',
  provinceOrRegion: 'Ontario',
};

const level1 = [
  ['kycType', 'individual'],
  ['fullLegalName', 'Ada Byron'],
  // The day in UTC: in Auckland, noon is still the evening before.
  ['oldDateOfBirth', person.dateOfBirth.toISOString().slice(0, 10)],
  ['dateOfBirth', '1990-03-05'],
  ['streetAddress', '5 Main St  Boston'],
  ['addressLine1', '5 Main St'],
  ['city', 'Boston'],
];

test('an application for level 1 tells everything in the order in which the exchange reads it', () => {
  expect(sent(usLevel1({ ...us, socialSecurityNumber: '123-45-6789', updateMfa: true }))).toEqual([
    ...level1,
    ['stateProvinceRegion', 'MA'],
    ['postalCode', '02101'],
    ['country', 'USA'],
    ['runWorldcheck', true],
    ['phoneNumber', '+16175550100'],
    ['smsCode', '123456'],
    ['socialSecurityNumber', '123-45-6789'],
    ['updateMfa', true],
  ]);
  const proofOfAddressImage = photo('bill');
  expect(sent(intlLevel1({ ...intl, addressLine2: 'Flat 2', proofOfAddressImage }))).toEqual([
    ...level1.map(([name, value]) => [name, name === 'streetAddress' ? '5 Main St Flat 2 Boston' : value]),
    ['addressLine2', 'Flat 2'],
    ['stateProvinceRegion', 'Ontario'],
    ['postalCode', '02101'],
    ['country', 'CAN'],
    ['runWorldcheck', true],
    ['phoneNumber', '+16175550100'],
    ['smsCode', '123456'],
    ['proofOfAddress', proofOfAddressImage],
  ]);
});

test.each([
  ['a number without a code', { smsCode: '' }, ['phoneNumber']],
  ['a code without a number', { phoneNumber: '' }, []],
])('%s proves nothing', (_, change, names) => {
  for (const fields of [
    usLevel1({ ...us, ...change }),
    usLevel2({ ...us, ...change }),
    intlLevel2({ ...intl, ...change }),
  ])
    expect(namesOf(fields).filter((name) => /phone|sms/i.test(name))).toEqual(names);
});

test('level 2 repeats what was typed this time, and nothing else', () => {
  const photos = {
    frontIdImage: photo('front'),
    backIdImage: photo('back'),
    selfieImage: photo('selfie'),
    proofOfAddressFrontImage: photo('card'),
    proofOfAddressImage: photo('bill'),
  };
  expect(sent(usLevel2(createUsKycForm(1)))).toEqual([['kycType', 'individual']]);
  expect(sent(usLevel2({ ...createUsKycForm(1), lastName: 'Byron', city: 'Boston', state: 'MA' }))).toEqual([
    ['kycType', 'individual'],
    ['fullLegalName', ' Byron'],
    ['stateProvinceRegion', 'MA'],
  ]);
  expect(
    namesOf(usLevel2({ ...us, ...photos, addressLine2: 'B', socialSecurityNumber: '1', runWorldCheck: true })),
  ).toEqual(
    [
      'kycType fullLegalName oldDateOfBirth dateOfBirth addressLine1 city streetAddress addressLine2',
      'stateProvinceRegion postalCode country runWorldcheck phoneNumber smsCode',
      'idDocFront socialSecurityNumber idDocBack idSelfie proofOfAddressFront proofOfAddress',
    ].flatMap((names) => names.split(' ')),
  );
  const files = {
    idFrontImage: photo('front'),
    idBackImage: photo('back'),
    selfieImage: photo('selfie'),
    proofOfAddressImage: photo('bill'),
    proofOfInvestorFile: photo('statement'),
  };
  expect(namesOf(intlLevel2({ ...intl, ...files, sourceOfFunds: 'MINING' }))).toEqual(
    [
      'kycType fullLegalName dateOfBirth addressLine1 city streetAddress stateProvinceRegion postalCode country',
      'phoneNumber smsCode proofOfAddress sourceOfFunds idDocFront idDocBack idSelfie proofOfInvestorFile',
    ].flatMap((names) => names.split(' ')),
  );
  expect(sent(kycDocs({ selfieImage: files.selfieImage, idFrontImage: null }))).toEqual([
    ['idSelfie', files.selfieImage],
  ]);
});

test.each([0, 12, 23])('a birthday picked at %i o’clock stays that day for the exchange', (hour) => {
  const dateOfBirth = toUtcMidnight(new Date(1990, 2, 5, hour, 59));
  expect(dateOfBirth.toISOString()).toBe('1990-03-05T00:00:00.000Z');
  expect(intlLevel2({ ...intl, dateOfBirth }).dateOfBirth).toBe('1990-03-05');
});
