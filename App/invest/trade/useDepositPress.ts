import { selectMustVerify } from '../../account/readiness.ts';
import { useInvestGate } from '../../account/useInvestGate.ts';
import { useConvertBonusEnabled } from '../../core/region/gates.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { selectMayHoldMoney } from '../portfolioValue.ts';

/** Whether the user has to tell more of himself before he can use what he holds. */
export function useNeedsAdditionalInfo() {
  return useAppSelector((state) => selectMustVerify(state) && selectMayHoldMoney(state));
}

/** A press handler that opens the deposits, or leads to what has to come before. */
export function useDepositPress(askForInfo: () => void) {
  const { t } = useLocale();
  const mustVerify = useAppSelector(selectMustVerify);
  const needsInfo = useNeedsAdditionalInfo();
  const isBonusOffered = useConvertBonusEnabled();
  const deposit = useInvestGate(() =>
    mainNav.navigate('DepositStack', isBonusOffered ? { subtext: t('deposit.forEveryTrade') } : undefined),
  );
  if (!mustVerify) return deposit;
  return needsInfo ? askForInfo : () => mainNav.navigate('Modal_IntlKycStack');
}
