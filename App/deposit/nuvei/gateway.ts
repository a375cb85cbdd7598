import { environment } from '../../core/environment.ts';
import { networkTransport } from '../../core/requests/executor.ts';
import type { BillingAddress, NuveiBank, NuveiRedirectResult } from './types.ts';

// The gateway belongs to somebody else: it is asked directly, and gets none of the exchange's headers.

const method = 'apmgw_Instant_Open_Banking';
const bankField = 'instantOb_bankId';

/** What the app reads of its answers. An error comes with any status. */
interface PaymentMethods {
  error?: unknown;
  paymentMethods?: {
    paymentMethod?: string;
    fields?: { name?: string; listValues?: { caption: string; code: string; mandatoryFields?: unknown[] }[] }[];
  }[];
}
interface Payment {
  error?: unknown;
  paymentMethodErrorReason?: string;
  paymentOption?: { redirectUrl?: string };
}

async function ask<Answer>(path: string, body: object): Promise<Answer> {
  const answer = await networkTransport(`${environment.openBanking.url}/ppp/api/v1/${path}.do`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json; charset=utf-8' },
    body: JSON.stringify(body),
  });
  return answer.json();
}

/** Nothing when the gateway could not tell. */
export const readBanks = ({ error, paymentMethods = [] }: PaymentMethods): NuveiBank[] | undefined => {
  const { fields = [] } = paymentMethods.find(({ paymentMethod }) => paymentMethod === method) ?? {};
  const { listValues = [] } = fields.find(({ name }) => name === bankField) ?? {};
  if (error) return undefined;
  return listValues.map(({ caption, code, mandatoryFields = [] }) => ({
    id: code,
    name: caption,
    requiresIban: mandatoryFields.length > 0,
  }));
};

/** Banks of a country that pay at once. Nothing when the gateway does not answer. */
export async function fetchBanks(countryCode: string, currencyCode: string, sessionToken: string) {
  const { merchantId, merchantSiteId } = environment.openBanking;
  try {
    const answer = await ask<PaymentMethods>('getMerchantPaymentMethods', {
      clientRequestId: Math.ceil(Math.random() * 1e16),
      countryCode,
      currencyCode,
      languageCode: 'en',
      merchantId,
      merchantSiteId,
      sessionToken,
      timestamp: Date.now(),
      type: 'DEPOSIT',
    });
    return readBanks(answer);
  } catch {
    return undefined;
  }
}

export function readRedirect({ error, paymentMethodErrorReason, paymentOption }: Payment): NuveiRedirectResult {
  if (error) return { error: true };
  if (paymentMethodErrorReason) return { error: true, errorReason: paymentMethodErrorReason };
  return { error: !paymentOption?.redirectUrl, url: paymentOption?.redirectUrl };
}

export async function getInstantPaymentRedirectUrl({
  bankId,
  iban,
  sessionToken,
  billingAddress,
}: {
  bankId: string;
  iban: string | null;
  sessionToken: string;
  billingAddress: BillingAddress;
}): Promise<NuveiRedirectResult> {
  const { merchantId, merchantSiteId } = environment.openBanking;
  try {
    const answer = await ask<Payment>('clientPayment', {
      sessionToken,
      merchantId,
      merchantSiteId,
      paymentOption: {
        alternativePaymentMethod: { paymentMethod: method, [bankField]: bankId, ob_iban: iban || null },
      },
      billingAddress,
      sourceApplication: 'WEB_SDK',
    });
    return readRedirect(answer);
  } catch (error) {
    return { error: true, errorReason: error instanceof Error ? error.message : String(error) };
  }
}
