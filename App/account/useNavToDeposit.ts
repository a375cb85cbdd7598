import { useConvertBonusEnabled } from '../core/region/gates.ts';
import { useEnableMFAModal } from '../shell/open/enableMFAModal.ts';
import { mainNav } from '../shell/open/mainNav.ts';
import { useLocale } from '../ui/locale/context.ts';
import { useMFAType } from './useMFAType.ts';

/** A press handler that opens the deposits. Without a second factor, the user is asked to set one up first. */
export function useNavToDeposit({ assetSymbol }: { assetSymbol?: string } = {}) {
  const { t } = useLocale();
  const mfa = useMFAType();
  const [, showEnableMFA] = useEnableMFAModal();
  const isBonusOffered = useConvertBonusEnabled();

  return () => {
    if (!mfa) return showEnableMFA(true);
    mainNav.navigate('DepositStack', { subtext: isBonusOffered ? t('deposit.forEveryTrade') : undefined, assetSymbol });
  };
}
