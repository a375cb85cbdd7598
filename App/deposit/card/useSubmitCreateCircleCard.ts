import { quietly } from '../../core/requests/exchange.ts';
import { settle } from '../../core/requests/outcome.ts';
import type { Thunk } from '../../core/requests/types.ts';
import { selectExchangeSession } from '../../core/sessions/sessions.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { showVLErrorBanner } from '../../ui/banners/banner.ts';
import { showFailure } from '../../ui/banners/showFailure.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { useStayingTask } from '../../ui/utils/useStayingTask.ts';
import { CircleErrors } from '../../wallet/circleErrors.ts';
import { createCircleCard, getCircleCards } from '../../wallet/rails/cards.ts';
import type { CircleCardRecord } from '../../wallet/wallets/records.ts';
import { selectCircleCards } from '../../wallet/wallets/selectors.ts';
import { describeCard } from './cardRules.ts';
import { type CardLinkForm, useCardLinkNavigation } from './pages.ts';
import { useCardLock } from './useCardLock.ts';

type Cards = ReturnType<typeof selectCircleCards>;

/** The cards from before one was sent of which nobody could tell whether it was linked. It outlives the flow. */
let open: { session: number; known: Cards } | undefined;

/** The new card as the exchange tells it. Without an answer it may stand in the list all the same. */
const linkCard =
  (form: CardLinkForm, lock: ReturnType<typeof useCardLock>): Thunk<Promise<CircleCardRecord | 'unsent' | undefined>> =>
  async (dispatch, getState) => {
    const session = selectExchangeSession(getState());
    const cards = () => selectCircleCards(getState());
    const describe = () => describeCard(form, Object.values(cards()));
    const { mask } = describe().card.data;
    const earlier = open?.session === session ? open.known : undefined;
    let known = earlier ?? cards();
    const find = () => Object.values(cards()).find(({ id, data }) => !known[id] && data?.mask === mask);
    const read = async () => {
      const answer = await dispatch(quietly(getCircleCards()));
      open = answer.error ? { session, known } : undefined;
      return answer;
    };
    // Whoever tries again must not link it twice.
    if (earlier) {
      const answer = await read();
      if (answer.error) {
        showFailure(answer);
        return 'unsent';
      }
      const card = find();
      if (card && card.status !== 'rejected') return card;
      known = cards();
    }
    const { card, secret } = describe();
    const locked = await lock(secret);
    if (!locked) return 'unsent';
    const { outcome, result } = await settle(dispatch, createCircleCard({ ...card, ...locked }), async () => {
      // In a list that has not been read yet, an old card with the same digits would pass for the new one.
      const before = await dispatch(quietly(getCircleCards()));
      if (!before.error) known = cards();
      return async () => {
        const answer = await read();
        if (answer.error) return answer;
        return before.error ? 'unknown' : !!find();
      };
    });
    if (outcome === 'unsent') return outcome;
    return result && !result.error ? result.payload.result : find();
  };

/** Links the card of the form, and leads on to what it still needs. One run at a time: the page stays meanwhile. */
export function useSubmitCreateCircleCard(): [submit: () => Promise<void>, loading: boolean] {
  const dispatch = useAppDispatch();
  const { t } = useLocale();
  const [form, , replace] = useForm<CardLinkForm>();
  const { finish, navigate } = useCardLinkNavigation();
  const lock = useCardLock();
  const { isRunning, run } = useStayingTask();

  const leadOn = (card: CircleCardRecord | undefined) => {
    if (!card) return navigate('CardRejected');
    const { id, status, errorCode = '', depositVerificationStatus } = card;
    if (status === 'rejected') {
      const reason = CircleErrors[errorCode];
      showVLErrorBanner({ message: t(reason ?? 'cards.failedToAddCard') });
      return navigate('CardRejected', { message: t(reason ?? 'cards.cardNotSuccessful') });
    }
    // The flow goes on without them.
    replace({ cardNumber: '', cardSecurityCode: '' });
    if (form.deposit && status === 'approved')
      return finish('CreditDebitCardDepositStack', { id, cvv: form.cardSecurityCode });
    if (status === 'needsDepositVerification' && depositVerificationStatus === 'awaitingVerification')
      return finish('VerifyCard', { id, deposit: form.deposit });
    finish('CardAdded', { id });
  };

  const submit = async () => {
    const linked = await run(async () => ({ card: await dispatch(linkCard(form, lock)) }));
    if (linked && linked.card !== 'unsent') leadOn(linked.card);
  };
  return [submit, isRunning];
}
