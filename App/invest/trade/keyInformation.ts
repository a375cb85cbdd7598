import { useOnboardingValue } from '../../core/onboarding/useOnboardingValue.ts';
import { useRequireDagKyc } from '../../core/region/gates.ts';
import { useRemoteConfigValue } from '../../core/remoteConfig/useRemoteConfigValue.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { DagStatus } from '../../core/tovraUser/enums.ts';
import { selectTovraUserDagStatus } from '../../core/tovraUser/selectors.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import type { RootRoutes } from '../../shell/open/routes.ts';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { TokenizedEquitiesPreIPO, TokenizedEquitiesTrusts } from '../enums.ts';

// Tokenized stocks ask their buyers for a look at a document, and Europeans for a verification of its own.

/** Products of one kind share a document, and so the flag that it was read. */
export function getKeyInformationFlag(assetSymbol: string) {
  if (Object.hasOwn(TokenizedEquitiesTrusts, assetSymbol)) return 'acceptedTokenizedEquitiesTrustsKeyInfo';
  if (assetSymbol === TokenizedEquitiesPreIPO.HOOD) return 'acceptedPreIPOHOODKeyInfo';
  return 'acceptedTokenizedEquitiesKeyInfo';
}

/** Whether the user has read the key information of a tokenized stock. */
export const useHasAcceptedKeyInfoForAsset = (assetSymbol: string): boolean =>
  useOnboardingValue(getKeyInformationFlag(assetSymbol));

/** The stock that is traded, if one is: what is bought comes before what pays. */
export function useTradedStock(base: string | undefined, quote: string | undefined) {
  const baseCoin = useTovraCoinBySymbol(base);
  const quoteCoin = useTovraCoinBySymbol(quote);
  return [baseCoin, quoteCoin].find((coin) => coin?.tokenizedEquity);
}

/** "needed": a European user who may begin the verification for stocks has not passed it. */
export function useStockVerification(): 'none' | 'needed' | 'passed' | 'closed' {
  const isRequired = useRequireDagKyc();
  const isOpen = useRemoteConfigValue('dagRequiredStonksEnabled') === true;
  const status = useAppSelector(selectTovraUserDagStatus);
  if (!isRequired) return 'none';
  if (!isOpen) return 'closed';
  return status === DagStatus.ACCEPTED_AND_PASSED_QUESTIONNAIRE ? 'passed' : 'needed';
}

/**
 * For the buyer of a tokenized stock: whether its key information is still to be read, and what opens it. There is nothing
 * to read yet while a verification comes before.
 */
export function useNavToKeyInformationDocument(
  assetSymbol: string | undefined,
  next?: RootRoutes['KeyInformationDocument']['next'],
) {
  const stock = useTradedStock(assetSymbol, undefined)?.id;
  const hasAccepted = useHasAcceptedKeyInfoForAsset(stock ?? '');
  const verification = useStockVerification();
  const isUnread = !!stock && !hasAccepted && verification !== 'needed' && verification !== 'closed';
  const read = () => {
    if (stock) mainNav.navigate('KeyInformationDocument', { assetSymbol: stock, next });
  };
  return [isUnread, read] as const;
}
