import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useAppSelector } from '../../core/store/hooks.ts';
import { useForm } from '../../ui/form/useForm.ts';
import type { CircleCardRecord } from '../../wallet/wallets/records.ts';
import { selectCircleCards } from '../../wallet/wallets/selectors.ts';
import type { CardDepositForm } from './pages.ts';

type Cards = Readonly<Record<string, CircleCardRecord>>;

/** Whoever has mistyped a card, and has no other, comes to add it again. */
export const hasLinkedCard = (cards: Cards) => Object.values(cards).some(({ status }) => status !== 'rejected');

/** Unless one was chosen, the first that can pay. */
export const findCard = (cards: Cards, chosenId: string): CircleCardRecord | undefined =>
  cards[chosenId] ?? Object.values(cards).find(({ status }) => status === 'approved') ?? Object.values(cards)[0];

/** The card that pays, and what chooses another one: a security code belongs to its card. */
export function useSelectedCard(): [card: CircleCardRecord | undefined, choose: (id: string) => void] {
  const cards = useAppSelector(selectCircleCards);
  const [{ cardId }, , replace] = useForm<CardDepositForm>();
  const card = findCard(cards, cardId);
  const choose = (id: string) => {
    if (String(id) !== String(card?.id)) replace({ cardId: id, cvv: '' });
  };
  return [card, choose];
}

/** Chooses a card that is linked over the flow. One that a late answer brings takes no choice away, and no code. */
export function useChangeCardOnAdd() {
  const flow = useNavigation().getParent();
  const cards = useAppSelector(selectCircleCards);
  const [, , replace] = useForm<CardDepositForm>();
  const known = useRef(cards);
  useEffect(() => {
    // Before the first cards have come, none of them is new.
    const isKnown = Object.keys(known.current).length > 0;
    const added = Object.values(cards).find(({ id, status }) => !known.current[id] && status !== 'rejected');
    known.current = cards;
    if (added && isKnown && !flow?.isFocused()) replace({ cardId: added.id, cvv: '' });
  }, [cards, flow, replace]);
}
