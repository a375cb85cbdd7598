import { environment } from '../../core/environment.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { useOpenUrlInAppBrowser } from '../../shell/open/browser.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { selectCardHoldDays } from './heldDeposits.ts';
import { OptOutPrompt, type PromptVisibility } from './OptOutPrompt.tsx';

/** For a deposit by card: it can be traded with at once, and withdrawn later. */
export function InstantCardDepositModal(visibility: PromptVisibility) {
  const { t } = useLocale();
  const days = useAppSelector(selectCardHoldDays);
  return (
    <OptOutPrompt
      {...visibility}
      title={t('cards.whenUsingCreditDebitCardsFundsWillBeInstantToTrade')}
      text={
        days === 1
          ? t('deposit.youWillBeAbleToWithdrawAfterSingleBizDay')
          : t('deposit.youWillBeAbleToWithdrawYourFundsAfterNBizDays', { days })
      }
      flag="dontShowInstateDepositCardPrompt"
      learnMore={useOpenUrlInAppBrowser(environment.cardDepositHelpUrl)}
    />
  );
}
