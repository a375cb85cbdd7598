/*
 * Tells how the linking of a card ended. For a card that was taken, the id in the route finds its
 * record in the store, and describe turns that record into the props of a confirmation page. A
 * refused card has no record to go by, so its page shows the message that came with the route.
 */
import { useRoute } from '@react-navigation/native';
import type { ComponentProps } from 'react';
import { lookUp } from '../../core/data.ts';
import { CircledHourGlass } from '../../images/CircledHourGlass.tsx';
import { ErrorIcon } from '../../images/ErrorIcon.tsx';
import { ConfirmationPage } from '../../ui/pages/ConfirmationPage.tsx';
import { CircleErrors } from '../../wallet/circleErrors.ts';
import type { CircleCardRecord } from '../../wallet/wallets/records.ts';
import { useSelectCardById } from '../../wallet/wallets/useSelectCardById.ts';
import { type CardLinkPages, useCardLinkNavigation } from './pages.ts';

type Result = ComponentProps<typeof ConfirmationPage>;

/**
 * The first match wins, so the order counts: a card whose status is pending is reported as such
 * even if its verification has failed.
 */
function describe({
  status,
  depositVerificationStatus,
  depositVerificationErrorCode = '',
}: Partial<CircleCardRecord>): Result {
  if (status === 'pending')
    return {
      svg: <CircledHourGlass />,
      textTranslationKey: 'cards.wellNotifyYouWhenItsDone',
      subtextTranslationKey: 'cards.stillPendingApproval',
    };
  // Both kinds of failure share a page; the error code picks the line below the heading.
  if (depositVerificationStatus === 'failed' || depositVerificationStatus === 'submissionFailed')
    return {
      svg: <ErrorIcon />,
      textTranslationKey: 'cards.depositVerificationFailed',
      subtextTranslationKey: lookUp(CircleErrors, depositVerificationErrorCode),
    };
  if (depositVerificationStatus === 'pending')
    return {
      svg: <CircledHourGlass />,
      textTranslationKey: 'cards.depositVerificationPending',
      subtextTranslationKey: 'cards.tempTransactionPlacedOnCardCheckBackToConfirmAmount',
      onDoneText: 'form.ok',
    };
  // Reached by a card that needed no verification as well as by one that passed it.
  return { textTranslationKey: 'cards.cardAdded', subtextTranslationKey: 'cards.cardSuccessfullyAdded' };
}

/** How it stands with a card that has just been linked. */
export function CardAdded() {
  const { id } = useRoute().params as CardLinkPages['CardAdded'];
  return <ConfirmationPage {...describe(useSelectCardById(id) ?? {})} />;
}

/** The address and the card's details are still there, to be mended. */
export function CardRejected() {
  // The params are optional; without them message is undefined.
  const { message } = (useRoute().params ?? {}) as NonNullable<CardLinkPages['CardRejected']>;
  const { goBack } = useCardLinkNavigation();
  return (
    <ConfirmationPage
      svg={<ErrorIcon />}
      textTranslationKey="cards.cardNotAdded"
      subtext={message}
      subtextTranslationKey="cards.cardNotSuccessful"
      onDoneText="cards.okay"
      onDone={goBack}
    />
  );
}
