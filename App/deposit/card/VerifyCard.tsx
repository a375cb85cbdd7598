import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { quietly } from '../../core/requests/exchange.ts';
import { compare, settle } from '../../core/requests/outcome.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import type { RootRoutes } from '../../shell/open/routes.ts';
import { showVLErrorBanner, showVLSuccessBanner } from '../../ui/banners/banner.ts';
import { showFailure } from '../../ui/banners/showFailure.ts';
import { WellInput } from '../../ui/inputs/WellInput.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { FormPage } from '../../ui/pages/FormPage.tsx';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { useStayingTask } from '../../ui/utils/useStayingTask.ts';
import { getCircleCards, verifyDeposit } from '../../wallet/rails/cards.ts';
import type { CircleCardRecord } from '../../wallet/wallets/records.ts';
import { selectCircleCards } from '../../wallet/wallets/selectors.ts';
import { type CardLinkPages, useCardLinkNavigation } from './pages.ts';

const hasFailed = ({ depositVerificationStatus }: CircleCardRecord) =>
  depositVerificationStatus === 'failed' || depositVerificationStatus === 'submissionFailed';

/** The user tells how much a test payment took from the card: only its owner can read that. */
function TestPaymentPage({ id, onJudged }: { id: string; onJudged: (card: CircleCardRecord) => void }) {
  const { dispatch, getState } = useAppStore();
  const { t, normalizeOSKeyboardDecimalInput, parseLocalizedNumber } = useLocale();
  const [text, setText] = useState('');
  const { isRunning, run } = useStayingTask();
  const amount = parseLocalizedNumber(text);

  const verify = async () => {
    const isWaiting = async () => {
      const read = await dispatch(quietly(getCircleCards()));
      if (read.error) return read;
      return selectCircleCards(getState())[id]?.depositVerificationStatus === 'awaitingVerification';
    };
    const watch = compare(isWaiting, (isStillWaiting, wasWaiting) => wasWaiting && !isStillWaiting);
    const settled = await run(() => settle(dispatch, verifyDeposit(id, amount), watch));
    const card = selectCircleCards(getState())[id];
    if (settled?.outcome === 'accepted' && card) onJudged(card);
    // Of a refusal the user has heard.
    if (settled?.outcome === 'unknown' && settled.result?.error) showFailure(settled.result);
  };
  return (
    <FormPage
      header={{ showBackArrow: false }}
      heading={t('cards.verifyTestTransaction')}
      subtext={t('cards.pleaseConfirmTempTransactionPlacedOnYourCard')}
      button={{ children: t('verify'), disabled: !(amount > 0), loading: isRunning, onPress: verify }}
    >
      <WellInput
        autoFocus
        keyboardType="decimal-pad"
        placeholder={t('cards.transactionAmount')}
        value={text}
        onChangeText={(typed) => setText(normalizeOSKeyboardDecimalInput(typed, 2))}
      />
    </FormPage>
  );
}

/** Right after linking. */
export function VerifyNewCard() {
  const { id, deposit } = useRoute().params as CardLinkPages['VerifyCard'];
  const { finish } = useCardLinkNavigation();
  return (
    <TestPaymentPage
      id={id}
      onJudged={(card) =>
        deposit && !hasFailed(card) ? finish('CreditDebitCardDepositStack', { id }) : finish('CardAdded', { id })
      }
    />
  );
}

/** At any later time. */
export function VerifyCard() {
  const { id } = useRoute().params as RootRoutes['VerifyCard'];
  const { t } = useLocale();
  const leave = useLeaveScreen();
  const tell = (card: CircleCardRecord) => {
    if (hasFailed(card)) showVLErrorBanner({ message: t('cards.depositVerificationFailed') });
    else showVLSuccessBanner(t('verifiedCard'));
    leave();
  };
  return (
    <DismissContext value={leave}>
      <TestPaymentPage id={id} onJudged={tell} />
    </DismissContext>
  );
}
