/*
 * Joins the pages of a card deposit into one flow over a shared form. Opening it requests fees,
 * cards and limits without waiting for them, so the pages have to cope with data that is not there
 * yet. The two exported stacks render the same component and differ only in whether the flow is
 * part of another. Its last page refreshes the balances and then leaves the deposit.
 */
import { useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { selectUserDefaultFiat } from '../../core/tovraUser/selectors.ts';
import type { RootRoutes } from '../../shell/open/routes.ts';
import { createFormStackSequence, type FormStackScreens } from '../../ui/form/createFormStackSequence.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { CheckVerificationEmail } from '../../ui/pages/CheckVerificationEmail.tsx';
import { ConfirmationPage } from '../../ui/pages/ConfirmationPage.tsx';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { getCircleCardFees, getCircleCards } from '../../wallet/rails/cards.ts';
import { getBalances, getDepositLimits, getWithdrawalLimits } from '../../wallet/wallets/actions.ts';
import { nothingTyped } from '../amount/typed.ts';
import { DontShowAgainModal } from '../prompts/DontShowAgainModal.tsx';
import { useLeaveDeposit } from '../useLeaveDeposit.ts';
import { CardAmountFormView } from './CardAmountForm.tsx';
import { CardDepositReview } from './CardDepositReview.tsx';
import { CardSecurityCode } from './CardSecurityCode.tsx';
import type { CardDepositForm, CardDepositPages } from './pages.ts';

const CardDepositConfirmNeeded = () => (
  <CheckVerificationEmail textTranslationKey="deposit.pleaseCheckYourEmailToConfirmYourDeposit" />
);

/** The card has been charged. */
function CardFundsReady() {
  const dispatch = useAppDispatch();
  const leave = useLeaveDeposit();
  // The params are optional, and without them processing is undefined: the page then reports a
  // deposit that is under way, not one held for examination.
  const { processing } = (useRoute().params ?? {}) as NonNullable<CardDepositPages['CardDepositConfirmation']>;
  // Done on arrival and not on leaving, so that the request is already running when the user goes
  // on to trade.
  useEffect(() => {
    dispatch(getBalances());
  }, [dispatch]);
  return processing ? (
    <ConfirmationPage
      textTranslationKey="deposit.pending"
      subtextTranslationKey="cards.chargeUndergoingReviewByExternalProcessor"
      onDone={leave}
    />
  ) : (
    <ConfirmationPage
      textTranslationKey="bankAccounts.depositInitiatedHeading"
      onDoneText="startTrading"
      onDone={leave}
    />
  );
}

/**
 * The keys are the names that the pages navigate to, and "satisfies" checks them against
 * CardDepositPages. The last function makes the first state of the form: always in USD, whatever
 * asset the route names, with the card and code from the params if there are any, and with NaN as
 * the amount, which the amount page refuses.
 */
const Stack = createFormStackSequence(
  'CreditDebitCardDepositStack',
  {
    CardAmountForm: CardAmountFormView,
    CardSecurityCode,
    CardDepositReview,
    CardDepositConfirmNeeded,
    CardDepositConfirmation: CardFundsReady,
  } satisfies FormStackScreens<CardDepositPages>,
  ({ id = '', cvv = '' }): CardDepositForm => ({ assetSymbol: 'USD', cardId: id, cvv, ...nothingTyped }),
);

/** Dollars from a linked card, as a part of another flow: its pages close the whole of it. */
export const CreditDebitCardDepositStackWithoutDismiss = () => <CardDeposit isPart />;

export const CreditDebitCardDepositStack = () => <CardDeposit />;

function CardDeposit({ isPart }: { isPart?: boolean }) {
  const dispatch = useAppDispatch();
  const { t } = useLocale();
  const { assetSymbol } = (useRoute().params ?? {}) as NonNullable<RootRoutes['CreditDebitCardDepositStack']>;
  const ownFiat = useAppSelector(selectUserDefaultFiat);
  // Open at the start if the asset asked for is not USD; if none is named, the user's own currency
  // decides. So EUR in the route shows the notice even to someone whose currency is USD.
  const [isNoticeShown, , hideNotice] = useModalState((assetSymbol ?? ownFiat) !== 'USD');
  // Four independent requests, none of them awaited. If the cards or the deposit limits are still
  // missing at the press on Next, the amount page asks for them again.
  useEffect(() => {
    dispatch(getCircleCardFees());
    dispatch(getCircleCards());
    dispatch(getDepositLimits());
    dispatch(getWithdrawalLimits());
  }, [dispatch]);
  return (
    <>
      <Stack isPart={isPart} />
      <DontShowAgainModal
        visible={isNoticeShown}
        dismiss={hideNotice}
        title={t('deposit.depositingUSD')}
        subtext={t('cards.onlyUSDDeposits')}
        dismissKey="dontShowCardDepositUSDPrompt"
      />
    </>
  );
}
