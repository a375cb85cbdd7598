import { useEffect, useState } from 'react';
import { selectConfigValueThunk } from '../../core/remoteConfig/selectors.ts';
import { selectSignedInExchangeSession } from '../../core/sessions/sessions.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import {
  selectIsTovraEu,
  selectIsUserStillVellarinTenant,
  selectKycPhoneFields,
  selectTovraRegion,
  selectTovraUser,
  selectTovraUserKycDocStatuses,
  selectTovraUserKycFields,
} from '../../core/tovraUser/selectors.ts';
import { getKycDocsStatus, getUserKycFields, getUserPhoneFields } from '../../kyc/actions.ts';
import { isPostalCodeValid } from '../../kyc/intl/postalCode.ts';
import { TovraGatewayAccountStatus } from '../../wallet/enums.ts';
import { getCircleCreditCardsEnabled } from '../../wallet/rails/cards.ts';
import { getSupportedPayPalCurrencies } from '../../wallet/rails/paypal.ts';
import { selectCircleCreditCardSupport, selectOfflineAccount } from '../../wallet/wallets/selectors.ts';
import { getWireInstructions } from '../wire/actions.ts';
import { selectWireInstructionsById } from '../wire/selectors.ts';
import type { WireInstructions } from '../wire/types.ts';
import { loadPaySafeOfflineAccount } from './accountLoaders.ts';

// Which ways to move money a user has. The server checks each request once more.

/** Where PaySafe takes SEPA transfers, and where it takes them in real time. */
const sepaCountries =
  'BEL BGR HRV DNK FIN GRC HUN LTU ROU SVK SVN SWE ISL LIE NOR CZE EST CYP IRL ITA MLT PRT ESP AUT'.split(' ');
const realTimeCountries = ['BEL', 'FIN', 'AUT', 'EST', 'PRT'];

const jurisdictionOf = (state: RootState) => selectTovraUser(state)?.jurisdiction ?? '';
const isPaySafeUser = (state: RootState, countries: readonly string[]) =>
  countries.includes(jurisdictionOf(state)) && selectIsTovraEu(state) && !selectIsUserStillVellarinTenant(state);

const selectTakesPaySafeSepa = (state: RootState) => isPaySafeUser(state, sepaCountries);
export const useUserWhitelistedForPaySafeOfflineDeposit = () => useAppSelector(selectTakesPaySafeSepa);
export const useUserWhitelistedForPaySafeRTDeposit = () =>
  useAppSelector((state) => isPaySafeUser(state, realTimeCountries));

/** Open banking, for the currencies that the remote configuration lists. */
export const useNuveiEnabled = (fiat: string | undefined) =>
  useAppSelector(
    (state) =>
      !!fiat &&
      selectTovraRegion(state) === TOVRA_REGIONS.TOVRA_COM &&
      !!selectConfigValueThunk(state)('nuveiEnabledCurrencies')?.split(',').includes(fiat),
  );

// What a payment service has to know of its user

/** Who has given no name is called by his e-mail address. */
function selectLegalName(state: RootState) {
  const displayName = selectTovraUser(state)?.displayName;
  return displayName && !displayName.includes('@') ? displayName : selectTovraUserKycFields(state).fullLegalName;
}

function selectHasAllKycFields(state: RootState) {
  const { parsedAddress, jurisdiction, verifiedPhoneNumberCountry, dateOfBirthYear } = selectTovraUserKycFields(state);
  const { city, streetAddress, stateProvinceRegion, postalCode } = parsedAddress ?? {};
  const needed = [city, streetAddress, stateProvinceRegion, jurisdiction, verifiedPhoneNumberCountry];
  const hasPostalCode = isPostalCodeValid(jurisdiction ?? '', postalCode ?? '');
  return hasPostalCode && [...needed, selectLegalName(state), dateOfBirthYear].every(Boolean);
}

/** The European's data. Whoever has the SEPA account already has given them. */
export function useAreAllKycFieldsSatisfied(needsProofOfAddress = false) {
  const dispatch = useAppDispatch();
  const session = useAppSelector(selectSignedInExchangeSession);
  useEffect(() => {
    if (session === null) return;
    dispatch(getUserKycFields());
    dispatch(getKycDocsStatus());
    dispatch(loadPaySafeOfflineAccount());
  }, [dispatch, session]);
  return useAppSelector((state) => {
    if (selectOfflineAccount(state)?.status === TovraGatewayAccountStatus.READY) return true;
    const hasDocument = !needsProofOfAddress || !!selectTovraUserKycDocStatuses(state).proofOfAddress;
    return selectIsTovraEu(state) && selectHasAllKycFields(state) && hasDocument;
  });
}

export function useAreAllRequiredGhsMobileMoneyKycFieldsSatisfied() {
  const dispatch = useAppDispatch();
  const session = useAppSelector(selectSignedInExchangeSession);
  useEffect(() => {
    if (session !== null) dispatch(getUserKycFields());
  }, [dispatch, session]);
  return useAppSelector(selectHasAllKycFields);
}

export function useGhsPhoneVerified() {
  const dispatch = useAppDispatch();
  const session = useAppSelector(selectSignedInExchangeSession);
  useEffect(() => {
    if (session !== null) dispatch(getUserPhoneFields());
  }, [dispatch, session]);
  return useAppSelector((state) => selectKycPhoneFields(state).phoneCountry === 'GHA');
}

// Cards and PayPal

function selectTakesCreditCards(state: RootState) {
  const support = selectCircleCreditCardSupport(state);
  const jurisdiction = jurisdictionOf(state);
  if (support?.default) return !support.blacklist?.includes(jurisdiction);
  return selectSignedInExchangeSession(state) !== null && !!support?.whitelist?.includes(jurisdiction);
}

/** Whether the user's jurisdiction takes credit cards beside debit cards. */
export function useGetCircleCreditCardSupport() {
  const dispatch = useAppDispatch();
  const session = useAppSelector(selectSignedInExchangeSession);
  useEffect(() => {
    if (session !== null) dispatch(getCircleCreditCardsEnabled());
  }, [dispatch, session]);
  return useAppSelector(selectTakesCreditCards);
}

/** Empty until the answer, and after a failure. */
export function useSupportedPayPalCurrencies(): string[] {
  const dispatch = useAppDispatch();
  const session = useAppSelector(selectSignedInExchangeSession);
  const [currencies, setCurrencies] = useState<string[]>([]);
  useEffect(() => {
    if (session === null) return;
    dispatch(getSupportedPayPalCurrencies()).then((result) => {
      if (!result.error) setCurrencies(result.payload.result ?? []);
    });
  }, [dispatch, session]);
  return currencies;
}

// Wires

/** Europeans have a SEPA account of their own. */
const listWireMethods = ({ instructions }: WireInstructions, isSepaElsewhere: boolean): string[] =>
  Object.keys(instructions ?? {}).filter(
    (name) => instructions?.[name]?.transferInfo?.disabled === false && !(isSepaElsewhere && name === 'SEPA Transfer'),
  );

/** [names of the methods, everything about them]; nothing before the exchange has told. */
export function useWireDepositInstructions(fiat: string | undefined): [string[], WireInstructions] | undefined {
  const dispatch = useAppDispatch();
  const session = useAppSelector(selectSignedInExchangeSession);
  const takesPaySafe = useUserWhitelistedForPaySafeOfflineDeposit();
  const record = useAppSelector((state) => (fiat ? selectWireInstructionsById(state)(fiat) : undefined));
  useEffect(() => {
    if (fiat && session !== null) dispatch(getWireInstructions(fiat));
  }, [dispatch, fiat, session]);
  return record && [listWireMethods(record, fiat === 'EUR' && takesPaySafe), record];
}
