import { lookUp } from '../../core/data.ts';
import { quietly } from '../../core/requests/exchange.ts';
import { compare, settle } from '../../core/requests/outcome.ts';
import type { Thunk } from '../../core/requests/types.ts';
import { selectExchangeSession } from '../../core/sessions/sessions.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { showVLErrorBanner } from '../../ui/banners/banner.ts';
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
    const findNew = (known: Cards) => Object.values(cards()).find(({ id, data }) => !known[id] && data?.mask === mask);
    // Whoever tries again must not link it twice.
    if (open?.session === session) {
      if ((await dispatch(getCircleCards())).error) return 'unsent';
      const card = findNew(open.known);
      open = undefined;
      if (card && card.status !== 'rejected') return card;
    }
    const { card, secret } = describe();
    const locked = await lock(secret);
    if (!locked) return 'unsent';
    let known = cards();
    let canTell = false;
    const read = async () => {
      const answer = await dispatch(quietly(getCircleCards()));
      return answer.error ? answer : cards();
    };
    const { outcome, result } = await settle(dispatch, createCircleCard({ ...card, ...locked }), async () => {
      const ask = await compare(read, (_, before) => {
        canTell = true;
        return !!findNew(before);
      })();
      known = cards();
      return ask;
    });
    if (outcome === 'unsent') return outcome;
    if (outcome === 'unknown' && !canTell) open = { session, known };
    if (outcome !== 'accepted') return undefined;
    return result && !result.error ? result.payload.result : findNew(known);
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
      const reason = lookUp(CircleErrors, errorCode);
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
