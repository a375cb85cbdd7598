import { useEffect, useEffectEvent, useRef } from 'react';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { showVLErrorBanner } from '../../ui/banners/banner.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { encrypt } from '../../vendors/openpgp.ts';
import { getCirclePubkey } from '../../wallet/rails/cards.ts';

/** What only the card processor may read: the number comes first. */
export interface CardSecret {
  number?: string;
  cvv: string;
}

/**
 * Gives what locks a card's number and code before they leave the phone. The processor's key is fetched beforehand, and
 * again when that has failed. Nothing comes back when it cannot be done: the user has been told.
 */
export function useCardLock() {
  const dispatch = useAppDispatch();
  const { t } = useLocale();
  const asked = useRef<ReturnType<typeof ask>>(undefined);
  const ask = async () => {
    const result = await dispatch(getCirclePubkey());
    return result.error ? undefined : result.payload.result;
  };
  const prepare = useEffectEvent(() => {
    asked.current = ask();
  });
  useEffect(() => prepare(), []);

  return async (secret: CardSecret) => {
    let key = await asked.current;
    if (!key) {
      asked.current = ask();
      key = await asked.current;
    }
    if (!key) return undefined;
    try {
      return { encryptedData: await encrypt(key.publicKey, secret), keyId: key.keyId };
    } catch {
      showVLErrorBanner({ message: t('somethingWentWrongAlert.pleaseTryAgain') });
      return undefined;
    }
  };
}
