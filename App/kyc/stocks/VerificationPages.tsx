/*
 * Takes the user through the partner's approval: what lies ahead, the submission, the wait and the
 * outcome. The submission moves on once the request has gone through, or once a status read shows
 * that the partner has the user anyway. The waiting page then repeats that same read and hands the
 * last page its result as `pending`.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import type { TovraAnswer } from '../../core/requests/exchange.ts';
import type { ResultAction } from '../../core/requests/types.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { DagStatus } from '../../core/tovraUser/enums.ts';
import { selectIsUserTradingEnabled } from '../../core/tovraUser/selectors.ts';
import { CircledHourGlass } from '../../images/CircledHourGlass.tsx';
import { stockDocuments } from '../../invest/stockDocuments.ts';
import { showVLErrorBanner } from '../../ui/banners/banner.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { ConfirmationPage } from '../../ui/pages/ConfirmationPage.tsx';
import { FormPage } from '../../ui/pages/FormPage.tsx';
import { ProcessingPage } from '../../ui/pages/ProcessingPage.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { useIsInFront } from '../../ui/utils/useIsInFront.ts';
import { getDagStatus, requestDagSubmission } from '../actions.ts';
import { PageLink } from '../PageLink.tsx';
import { StepsPage } from '../StepsPage.tsx';
import { type StockVerificationPages, useStockVerificationNavigation, useStockVerificationStack } from './pages.ts';

export function StartEuropeanStockFlow() {
  const { t } = useLocale();
  const { navigate } = useStockVerificationNavigation();
  // Without trading enabled the list has three steps and begins with the identity check; with it
  // there are two, and the next page is the submission. Both choices below hang on this one value,
  // so the list and the button agree.
  const isVerified = useAppSelector(selectIsUserTradingEnabled);
  const steps = [t('submitInfoToCMAndAwaitApproval'), t('completeBriefQuestionnaire')];
  return (
    <StepsPage
      title={t('enableStockTradingOnYourAccount')}
      steps={isVerified ? steps : [t('account.verifyYourIdentity'), ...steps]}
      onNext={() => navigate(isVerified ? 'StartCMEquity' : 'Modal_IntlKycStack')}
    />
  );
}

/**
 * PENDING counts as much as ACCEPTED: either shows that the application is there. The error is
 * tested first, so `result` is looked up only in the payload of a request that succeeded.
 */
const isWithPartner = ({ error, payload }: ResultAction<TovraAnswer<DagStatus>>) =>
  !error && (payload.result === DagStatus.PENDING || payload.result === DagStatus.ACCEPTED);

/** Asks the partner to take the user. */
export function StartCMEquity() {
  const { t } = useLocale();
  const { text2 } = useThemeColors();
  const dispatch = useAppDispatch();
  const { navigate } = useStockVerificationNavigation();
  const isInFront = useIsInFront();
  const [isSending, setIsSending] = useState(false);
  const submit = useAsyncCallbackWithLock(async () => {
    setIsSending(true);
    const result = await dispatch(requestDagSubmission());
    // The app learns from a read alone what the partner has: after a lost answer, and for whoever has left the flow.
    const read = dispatch(getDagStatus());
    // The read is sent in either case but awaited only after a failed submission, as || stops at
    // the first true value. If the submission fails and the read says PENDING, hasArrived is true
    // and no banner appears.
    const hasArrived = !result.error || isWithPartner(await read);
    setIsSending(false);
    // The banner tells of the submission's error, not of the read's. Someone who has moved away
    // while waiting stays where he is instead of being pulled to the next page.
    if (!hasArrived) showVLErrorBanner({ action: result });
    else if (isInFront()) navigate('ProcessingCMEquityInfo');
  });
  return (
    <FormPage
      header={{ showBackArrow: false }}
      heading={t('submitInfoToCM')}
      note={
        <>
          <VLText textStyle="small" color={text2}>
            {t('cmEquityDisclaimer')}
          </VLText>
          <PageLink url={stockDocuments.helpArticle}>{t('seeThisArticleForMoreInfo')}</PageLink>
        </>
      }
      button={{ loading: isSending, onPress: submit, children: t('submit') }}
    />
  );
}

/** About a minute in all. */
const PATIENCE = { reads: 24, pause: 2500 };

export function ProcessingCMEquityInfo() {
  const { t } = useLocale();
  const dispatch = useAppDispatch();
  const { finish } = useStockVerificationStack();
  // Counts the reads that brought no acceptance, failed ones included. Each new count runs the
  // effect again, and that is what starts the next read.
  const [answers, setAnswers] = useState(0);
  // Effect events use the latest dispatch and finish without being dependencies, so a new render
  // alone neither repeats a read nor restarts the pause.
  const read = useEffectEvent(() => dispatch(getDagStatus()));
  const end = useEffectEvent((pending: boolean) => finish('ProcessingCMEquityConfirmation', { pending }));
  useEffect(() => {
    // At 24 answers no further read is sent. With 2.5 seconds after each, that is 24 × 2.5 = 60
    // seconds, plus the time the requests took.
    if (answers >= PATIENCE.reads) return end(true);
    let timer: ReturnType<typeof setTimeout> | undefined;
    // A read under way is not cancelled, so the cleanup marks it instead. Its late answer would
    // otherwise still end the flow, or set a timer after the cleanup had run.
    let isOver = false;
    read().then(({ error, payload }) => {
      if (isOver) return;
      // Acceptance alone ends the wait early. A failed read or any other status leads to another
      // read after the pause.
      if (!error && payload.result === DagStatus.ACCEPTED) end(false);
      else timer = setTimeout(setAnswers, PATIENCE.pause, answers + 1);
    });
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, [answers]);
  return <ProcessingPage heading={t('approvalInProgress')} text={t('thisMayTakeUpToOneMinute')} />;
}

export function ProcessingCMEquityConfirmation() {
  const { pending } = useRoute<RouteProp<StockVerificationPages, 'ProcessingCMEquityConfirmation'>>().params;
  // After an approval the button gets the label for going on, since the questionnaire is still to
  // come; a pending answer keeps the page's default.
  return pending ? (
    <ConfirmationPage
      svg={<CircledHourGlass />}
      textTranslationKey="approvalStillPending"
      subtextTranslationKey="wellNotifyYouWhenItsDone"
    />
  ) : (
    <ConfirmationPage
      textTranslationKey="approved"
      subtextTranslationKey="completeBriefQuestionnaireToTradeStocks"
      onDoneText="form.next"
    />
  );
}
