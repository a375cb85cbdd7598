import { createTovraRSAA, requestOf, withoutBanner } from '../../core/requests/exchange.ts';
import { decisive } from '../../core/requests/outcome.ts';
import { createTovraXHR } from '../../core/requests/upload.ts';
import { createForm, type FileRecord } from '../../device/files.ts';
import { wireTransferTypes as types } from '../wallets/types.ts';

/** Announces a wire that the user sends by himself. Whoever gets no answer looks into the history. */
export const depositFiatV2 = ({
  currency,
  size,
  notes = '',
  proofOfWire,
}: {
  currency: string;
  size: number | string;
  notes?: string;
  proofOfWire?: FileRecord;
}) =>
  createTovraXHR({
    endpoint: '/api/wallet/fiat_deposits_formdata',
    formData: createForm({ size, currency, notes, proofOfWire }),
    types: requestOf(types, 'DEPOSIT_FIAT', { failure: decisive }),
  });

export const depositUSDOnTovraUS = (currency: string, size: number, depositType = 'wire') =>
  createTovraRSAA({
    endpoint: '/api/wallet/primetrust_fiat_deposits',
    method: 'POST',
    body: { currency, size, depositType },
    types: requestOf(types, 'DEPOSIT_USD_ON_TOVRAUS'),
  });

export const uploadProofOfWire = (proofOfWire: FileRecord) =>
  createTovraXHR({
    endpoint: '/api/wallet/upload_wire_proof',
    formData: createForm({ proofOfWire }),
    types: requestOf(types, 'PROOF_OF_WIRE'),
  });

export const fiatWireWithdrawTovra = (fields: {
  coin: string;
  size: number | string;
  /** Proves the second factor. */
  code?: string;
  /** The wire instructions, unless a saved address stands for them. */
  address?: Record<string, unknown>;
  savedAddressId?: number;
  saveAddress?: boolean;
  /** The withdrawal password of a user who has set one. */
  password?: string;
}) =>
  createTovraRSAA({
    endpoint: '/api/wallet/fiat_withdrawals',
    method: 'POST',
    body: {
      address: fields.address,
      code: fields.code,
      coin: fields.coin,
      size: fields.size,
      savedAddressId: fields.savedAddressId,
      saveAddress: fields.saveAddress,
      password: fields.password,
    },
    types: requestOf(types, 'FIAT_WIRE_WITHDRAW_TOVRA', { failure: { ...decisive, ...withoutBanner } }),
  });
