import { useOnboardingValue } from '../../core/onboarding/useOnboardingValue.ts';
import { useRequireDagKyc } from '../../core/region/gates.ts';
import { useRemoteConfigValue } from '../../core/remoteConfig/useRemoteConfigValue.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { DagStatus } from '../../core/tovraUser/enums.ts';
import { selectTovraUserDagStatus } from '../../core/tovraUser/selectors.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { TokenizedEquitiesPreIPO, TokenizedEquitiesTrusts } from '../enums.ts';
import type { TovraMarket } from '../markets/types.ts';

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
 * Leads a buyer of a tokenized stock to its key information, before the trade opens. False when there is nothing to read,
 * or not yet: the trade's first page leads to the verification that comes before.
 */
export function useNavToKeyInformationDocument(market: TovraMarket | undefined): () => boolean {
  const stock = useTradedStock(market?.baseCurrency, market?.quoteCurrency);
  const hasAccepted = useHasAcceptedKeyInfoForAsset(stock?.id ?? '');
  const verification = useStockVerification();
  return () => {
    if (!stock || hasAccepted || verification === 'needed' || verification === 'closed') return false;
    mainNav.navigate('KeyInformationDocument', { assetSymbol: stock.id });
    return true;
  };
}
