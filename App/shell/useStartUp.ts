/*
 * Gathers the app's start-up work in one hook, to be mounted once. Some of it runs a single time
 * after the first render, such as hiding the splash screen; the rest are hooks that go on watching
 * the store, the app state or the navigation. React runs the effects of one component in the order
 * of their calls, so moving a line here changes what is sent or opened first.
 */
import { useEffect } from 'react';
import { useNavigateToForceEmailConfirmation } from '../account/useNavigateToForceEmailConfirmation.ts';
import { unasked } from '../core/requests/exchange.ts';
import { useAppDispatch } from '../core/store/hooks.ts';
import { useSetupSardineMobIntel } from '../core/tovraUser/useSetupSardineMobIntel.ts';
import { useUpdateWireInfo } from '../deposit/useUpdateWireInfo.ts';
import { deleteLeftCopies } from '../device/copies';
import { hideSplash } from '../device/splash.ts';
import { getExchangeIntegrationDetails } from '../markets/exchanges/actions.ts';
import { useLoadSignalTeams } from '../news/signalTeams/useLoadSignalTeams.ts';
import { useNavToEnableYieldListener } from '../rewards/useNavToEnableYieldListener.ts';
import {
  useDagStatus,
  useIncrementAppOpens,
  useNavigateToRedeemPromo,
  useNavigateToRotateCredentials,
  useOnChangeTovraMID,
  useOnUserChange,
  useSecureFlag,
  useSetKYCActionNeededBadge,
  useSetUserProfile,
  useSetUserProperties,
  useShowCompleteReferral,
} from './startUpHooks.ts';
import { useAppActiveRefresh, useRefreshTovraUserOnActive } from './useAppActiveRefresh.ts';
import { useNavigateToTINEntry } from './useNavigateToTINEntry.ts';
import { useRegisterTovraDevice } from './useRegisterTovraDevice.ts';

/** What runs for the whole app, in this order: some of it reads what an earlier one has just sent or set. */
export function useStartUp() {
  const dispatch = useAppDispatch();

  // As an effect it waits for the first render to be committed, so the splash screen does not go
  // before there is something behind it.
  useEffect(hideSplash, []);
  useEffect(deleteLeftCopies, []);
  // Stands before the tax number, which gives way to a due renewal.
  useNavigateToRotateCredentials();
  useNavigateToRedeemPromo();
  // At a fresh start the user record may still be on its way. The hook watches the store, so it
  // acts when `useRefreshTovraUserOnActive` below has brought in `needsValidTin`.
  useNavigateToTINEntry();
  useOnChangeTovraMID();
  useNavigateToForceEmailConfirmation();
  useRegisterTovraDevice();
  useIncrementAppOpens();
  useSecureFlag();
  useRefreshTovraUserOnActive();
  useUpdateWireInfo();
  useSetUserProfile();
  useSetUserProperties();
  useDagStatus();
  useShowCompleteReferral();
  useNavToEnableYieldListener();
  useSetKYCActionNeededBadge();
  useSetupSardineMobIntel();
  useOnUserChange();
  // Runs once per mount, unlike the refresh below, which repeats each time the app comes to the
  // front.
  useEffect(() => {
    dispatch(unasked(getExchangeIntegrationDetails()));
  }, [dispatch]);
  useAppActiveRefresh();
  useLoadSignalTeams();
}
