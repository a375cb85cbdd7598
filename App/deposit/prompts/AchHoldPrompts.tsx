import { environment } from '../../core/environment.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import type { TovraCoin } from '../../invest/coins/types.ts';
import { useOpenUrlInAppBrowser } from '../../shell/open/browser.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { TOVRA_ACH_LAND_DAYS } from '../../wallet/enums.ts';
import { selectAchHoldDays } from './heldDeposits.ts';
import { OptOutPrompt, type PromptVisibility } from './OptOutPrompt.tsx';

/** For a deposit from a bank that is credited at once. */
export function InstantACHDepositModal(visibility: PromptVisibility) {
  const { t } = useLocale();
  const days = useAppSelector(selectAchHoldDays) + TOVRA_ACH_LAND_DAYS;
  return (
    <OptOutPrompt
      {...visibility}
      title={t('deposit.tradeWithFundsInstantly')}
      text={t('deposit.ableToWithdrawAfterACHTimeFrame', { days })}
      flag="dontShowInstateDepositACHPrompt"
      learnMore={useOpenUrlInAppBrowser(environment.achDepositHelpUrl)}
    />
  );
}

interface LargeDeposit extends PromptVisibility {
  asset: TovraCoin | undefined;
  /** US dollars that could still be credited at once. */
  instantCreditLimitCurrent?: number;
}

/** For one that is too large for that. */
export function LargeACHDepositWaitTimeModal({ asset, instantCreditLimitCurrent = 0, ...visibility }: LargeDeposit) {
  const { t, formatFiatCurrency } = useLocale();
  const amount = `${asset?.currencySign ?? ''}${formatFiatCurrency(instantCreditLimitCurrent)}`;
  return (
    <OptOutPrompt
      {...visibility}
      title={t('deposit.largeACHWaitTimeMessage')}
      text={t('deposit.largeACHOverInstantCredit', { amount })}
      flag="dontShowDepositACHPromptForLargeAmt"
      learnMore={useOpenUrlInAppBrowser(environment.achDepositHelpUrl)}
    />
  );
}
