/*
 * Builds the three requests of a card purchase: start a transfer, ask for its status and confirm
 * it with codes. The transfer's answer carries the id that the other two put into their paths, so
 * it has to come first. Card and address fields are renamed and brought into the form the endpoint
 * takes on the way.
 */
import { alpha3ToAlpha2 } from 'i18n-iso-countries';
import { createTovraRSAA, requestOf, type TovraAnswer } from '../../core/requests/exchange.ts';
import { decisive } from '../../core/requests/outcome.ts';
import { pathOf } from '../../core/requests/path.ts';
import type { WyreOrderProcessingStatus } from '../enums.ts';
import { types } from '../wallets/types.ts';

/** From "MM/YY". Two digits mean a year from 1969 to 2068. */
function readExpiry(expiry: string) {
  // Both parts stay texts, so "03/25" gives month "03" and year "2025", while "03/69" gives
  // "1969". The year must have exactly two digits, because the century is simply put in front.
  const [month = '', year = ''] = expiry.split('/');
  return { year: `${Number(year) < 69 ? '20' : '19'}${year}`, month };
}

export const initiateWyreCardTransfer = (transfer: {
  amount: number;
  firstName: string;
  lastName: string;
  email: string;
  phoneNumber: string;
  /** "MM/YY" */
  cardExpiration: string;
  /**
   * May hold spaces or dashes, since everything but digits is taken out before sending.
   */
  cardNumber: string;
  cardSecurityCode: string;
  addressLine1: string;
  city: string;
  state: string;
  postalCode: string;
  /** Three letters. */
  country: string;
}) =>
  createTovraRSAA<TovraAnswer<{ id: string }>>({
    endpoint: '/api/wyre/transfer',
    method: 'POST',
    body: {
      amount: transfer.amount,
      givenName: transfer.firstName,
      familyName: transfer.lastName,
      email: transfer.email,
      phone: transfer.phoneNumber,
      cardInfo: {
        number: transfer.cardNumber.replace(/\D/g, ''),
        ...readExpiry(transfer.cardExpiration),
        cvv: transfer.cardSecurityCode,
      },
      address: {
        street1: transfer.addressLine1,
        city: transfer.city,
        state: transfer.state,
        postalCode: transfer.postalCode,
        country: alpha3ToAlpha2(transfer.country),
      },
    },
    types: requestOf(types, 'INITIATE_WYRE_CARD_TRANSFER', { failure: decisive }),
  });

export const getWyreOrderStatus = (id: string) =>
  createTovraRSAA<TovraAnswer<{ status?: WyreOrderProcessingStatus }>>({
    endpoint: pathOf`/api/wyre/transfer/${id}/status`,
    types: requestOf(types, 'GET_WYRE_ORDER_STATUS'),
  });

/**
 * Either code may be given alone; one that is left out is undefined in the body.
 */
export const authenticateWyreOrder = ({
  id,
  smsCode,
  card2faCode,
}: {
  id: string;
  smsCode?: string;
  card2faCode?: string;
}) =>
  createTovraRSAA({
    endpoint: pathOf`/api/wyre/authenticate/${id}`,
    method: 'POST',
    body: { smsCode, card2faCode },
    types: requestOf(types, 'AUTHENTICATE_WYRE_ORDER'),
  });
