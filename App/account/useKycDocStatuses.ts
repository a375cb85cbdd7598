import { useEffect } from 'react';
import { unasked } from '../core/requests/exchange.ts';
import { selectSignedInExchangeSession } from '../core/sessions/sessions.ts';
import { useAppDispatch, useAppSelector } from '../core/store/hooks.ts';
import { KYCLevel } from '../core/tovraUser/enums.ts';
import { selectTovraUser, selectTovraUserKycDocStatuses } from '../core/tovraUser/selectors.ts';
import { getKycDocsStatus } from '../kyc/actions.ts';
import { selectIsMissingKYCDoc } from './readiness.ts';

/** Which documents the exchange holds of a verified user. Empty until it has answered. */
export function useKycDocStatuses() {
  const dispatch = useAppDispatch();
  const session = useAppSelector(selectSignedInExchangeSession);
  const isVerified = useAppSelector((state) => (selectTovraUser(state)?.kycLevel ?? KYCLevel.ZERO) >= KYCLevel.TWO);
  useEffect(() => {
    if (isVerified && session !== null) dispatch(unasked(getKycDocsStatus()));
  }, [dispatch, isVerified, session]);
  return useAppSelector(selectTovraUserKycDocStatuses);
}

export const useIsMissingKYCDoc = () => useAppSelector(selectIsMissingKYCDoc);
