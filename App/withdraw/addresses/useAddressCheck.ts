import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { isVerdict } from '../../core/requests/outcome.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { showFailure } from '../../ui/banners/showFailure.ts';
import { validateWalletAddress } from '../../wallet/wallets/actions.ts';

interface Destination {
  coin: string;
  address: string;
  tag?: string;
  method?: string;
  /** Under which it is to be saved. */
  name?: string;
}

/**
 * [asks the exchange whether coins can be sent there; whether the page still says the same]. Nothing comes back when
 * nobody knows: there was no answer, or the user has changed the fields since, or left the page.
 */
export function useAddressCheck({ coin, address, tag, method, name }: Destination) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const asked = JSON.stringify([coin, address, tag, method, name]);
  const latest = useRef(asked);
  useEffect(() => {
    latest.current = asked;
  }, [asked]);
  const isUnchanged = () => latest.current === asked && navigation.isFocused();

  const check = async (): Promise<boolean | undefined> => {
    const result = await dispatch(validateWalletAddress(coin, address, tag || undefined, method));
    if (!isUnchanged()) return undefined;
    if (!result.error) return true;
    if (isVerdict(result.payload)) return false;
    showFailure(result);
    return undefined;
  };
  return [check, isUnchanged] as const;
}
