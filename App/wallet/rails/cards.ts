import { createTovraRSAA, requestOf, type TovraAnswer } from '../../core/requests/exchange.ts';
import { decisive } from '../../core/requests/outcome.ts';
import { pathOf } from '../../core/requests/path.ts';
import { deviceInfo } from '../../device/info';
import type {
  BillingInfo,
  CircleCardFees,
  CircleCardRecord,
  CircleCreditCardSupport,
  CirclePaymentRecord,
} from '../wallets/records.ts';
import { circleCardTypes as types } from '../wallets/types.ts';

// Deposits from debit and credit cards. A card's number and code travel encrypted, with the key of `getCirclePubkey`.

type CardAnswer = TovraAnswer<CircleCardRecord>;

export const getCirclePubkey = () =>
  createTovraRSAA<TovraAnswer<{ keyId: string; publicKey: string }>>({
    endpoint: '/api/cards/public_key',
    types: requestOf(types, 'GET_CIRCLE_PUBKEY'),
  });

export const getCircleCards = () =>
  createTovraRSAA<TovraAnswer<CircleCardRecord[]>>({
    endpoint: '/api/cards',
    types: requestOf(types, 'GET_CIRCLE_CARDS'),
  });

export const getCircleCard = (id: string) =>
  createTovraRSAA<CardAnswer>({
    endpoint: pathOf`/api/cards/${id}`,
    types: requestOf(types, 'GET_CIRCLE_CARD'),
  });

export const getCircleCardFees = () =>
  createTovraRSAA<TovraAnswer<CircleCardFees>>({
    endpoint: '/api/cards/fees',
    types: requestOf(types, 'GET_CIRCLE_CARD_FEES'),
  });

export const getCircleCreditCardsEnabled = () =>
  createTovraRSAA<TovraAnswer<CircleCreditCardSupport>>({
    endpoint: '/api/cards/credit_cards_enabled',
    types: requestOf(types, 'GET_CIRCLE_CREDIT_CARDS_ENABLED'),
  });

export const createCircleCard = (card: {
  /** The end of the number, and the brand. */
  data: { mask: string; type: string };
  /** The processor charges a small amount, which the user reads from his statement. */
  depositVerify?: boolean;
  expiryMonth: number | string;
  expiryYear: number | string;
  billingInfo: BillingInfo;
  encryptedData: string;
  keyId: string;
  name: string;
}) =>
  createTovraRSAA<CardAnswer>({
    endpoint: '/api/cards',
    method: 'POST',
    body: {
      data: card.data,
      depositVerify: card.depositVerify,
      expiryMonth: card.expiryMonth,
      expiryYear: card.expiryYear,
      billingInfo: card.billingInfo,
      encryptedData: card.encryptedData,
      keyId: card.keyId,
      name: card.name,
    },
    types: requestOf(types, 'CREATE_CIRCLE_CARD', { failure: decisive }),
  });

/** `size` is the amount of the test charge, as the user has read it. */
export const verifyDeposit = (id: string, size: number) =>
  createTovraRSAA<CardAnswer>({
    endpoint: pathOf`/api/cards/${id}/deposit_verify_attempt`,
    method: 'POST',
    body: { size },
    types: requestOf(types, 'VERIFY_CARD_DEPOSIT', { failure: decisive }),
  });

export const updateCircleCardData = (id: string, data: object) =>
  createTovraRSAA<CardAnswer>({
    endpoint: pathOf`/api/cards/${id}/data`,
    method: 'POST',
    body: data,
    types: requestOf(types, 'UPDATE_CIRCLE_CARD_DATA'),
  });

export const deleteCircleCard = (id: string) =>
  createTovraRSAA({
    endpoint: pathOf`/api/cards/${id}`,
    method: 'DELETE',
    types: requestOf(types, 'DELETE_CIRCLE_CARD', { success: { id } }),
  });

/** The issuer may ask the user to confirm on a page of its own, which then leads to one of the two addresses. */
export const depositWithCircleCard = (deposit: {
  id: string;
  coin: string;
  encryptedData: string;
  keyId: string;
  size: number;
  verify3ds?: boolean;
  verificationFailureUrl3ds?: string;
  verificationSuccessUrl3ds?: string;
}) =>
  createTovraRSAA<TovraAnswer<CirclePaymentRecord & { errorCode?: string; redirectUrl3ds?: string }>>({
    endpoint: '/api/cards/deposit',
    method: 'POST',
    body: {
      cardId: deposit.id,
      coin: deposit.coin,
      deviceId: deviceInfo.uniqueId,
      encryptedData: deposit.encryptedData,
      keyId: deposit.keyId,
      size: deposit.size,
      verify3ds: deposit.verify3ds,
      verificationFailureUrl3ds: deposit.verificationFailureUrl3ds,
      verificationSuccessUrl3ds: deposit.verificationSuccessUrl3ds,
    },
    types: requestOf(types, 'DEPOSIT_WITH_CIRCLE_CARD', { failure: decisive }),
  });
