import { useLocale } from '../../ui/locale/context.ts';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';

/** Over the identity check that a currency asks for. */
export function useVerificationTitle(assetSymbol: string) {
  const { t } = useLocale();
  return t('kyc.enableAssetDepositAndWithdraws', { asset: useTovraCoinBySymbol(assetSymbol)?.name ?? assetSymbol });
}
