import { useInvestGate } from '../../account/useInvestGate.ts';
import { useConvertBonusEnabled } from '../../core/region/gates.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { KYCLevel, TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectTovraRegion, selectTovraUser } from '../../core/tovraUser/selectors.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { selectMayHoldMoney } from '../portfolioValue.ts';

/** On the international exchange somebody unverified may have money from before, but not add to it or trade it. */
const selectIsUnverified = (state: RootState) =>
  (selectTovraUser(state)?.kycLevel ?? KYCLevel.ZERO) === KYCLevel.ZERO &&
  selectTovraRegion(state) === TOVRA_REGIONS.TOVRA_COM;

/** Whether the user has to tell more of himself before he can use what he holds. */
export function useNeedsAdditionalInfo() {
  return useAppSelector((state) => selectIsUnverified(state) && selectMayHoldMoney(state));
}

/** A press handler that opens the deposits, or leads to what has to come before. */
export function useDepositPress(askForInfo: () => void) {
  const { t } = useLocale();
  const isUnverified = useAppSelector(selectIsUnverified);
  const needsInfo = useNeedsAdditionalInfo();
  const isBonusOffered = useConvertBonusEnabled();
  const deposit = useInvestGate(() =>
    mainNav.navigate('DepositStack', isBonusOffered ? { subtext: t('deposit.forEveryTrade') } : undefined),
  );
  if (!isUnverified) return deposit;
  return needsInfo ? askForInfo : () => mainNav.navigate('Modal_IntlKycStack');
}
