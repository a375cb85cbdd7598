import { usePreventRemoveContext } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { selectUser } from '../../core/auth/selectors.ts';
import { selectDepartures, selectHasExchangeSession } from '../../core/sessions/sessions.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import {
  selectIsUserTovraAuthenticated,
  selectSupportOnlyToken,
  selectTovraUser,
} from '../../core/tovraUser/selectors.ts';
import { useIsRouteOpen } from '../../shell/open/useIsRouteOpen.ts';
import { useDismiss } from './DismissContext.ts';
import { useLeaveScreen } from './useLeaveScreen.ts';

/**
 * Whose data a page shows and sends: nobody's in particular, those of a user of one of the two servers, or of whom the
 * support desk hears. That is a user of the exchange, too, or somebody who has only proven an address.
 */
export type PageOwner = 'everybody' | 'exchange' | 'tracker' | 'desk';

const selectExchangeId = (state: RootState) =>
  selectHasExchangeSession(state) ? selectTovraUser(state)?.mid : undefined;

/** Absent for a moment after each sign-in. The record of who signed out of the exchange alone stays, and is nobody's. */
const selectId = {
  everybody: () => undefined,
  exchange: selectExchangeId,
  tracker: (state: RootState) => selectUser(state)?.id,
  desk: (state: RootState) =>
    selectSupportOnlyToken(state) && !selectHasExchangeSession(state) ? 'proven' : selectExchangeId(state),
} satisfies Record<PageOwner, (state: RootState) => string | undefined>;

const selectDeparturesOf = (state: RootState, owner: PageOwner) => {
  const { tracker, exchange } = selectDepartures(state);
  return { everybody: 0, exchange, tracker, desk: tracker + exchange }[owner];
};

/** Who still owes the second factor may have begun to write to the desk because of that, and goes on. */
const selectIsToBeNamed = (state: RootState, owner: PageOwner) =>
  owner === 'exchange' || (owner === 'desk' && selectIsUserTovraAuthenticated(state));

/**
 * Closes the flow around it, or the screen itself, when its owner signs out or somebody else signs in. Otherwise the
 * next one would go on with their form, and pay to their bank. Who only signs in anew keeps it. The pages of the root and
 * of the settings do so by themselves, as their tables say; others call it in flows in which the person changes.
 * `isInDoubt` from a sign-in until the exchange has told who that was: one press would send what another has typed.
 */
export function useClosesWithPerson(owner: PageOwner) {
  const dismiss = useDismiss();
  const leave = useLeaveScreen();
  const id = useAppSelector(selectId[owner]);
  const departures = useAppSelector((state) => selectDeparturesOf(state, owner));
  const isToBeNamed = useAppSelector((state) => selectIsToBeNamed(state, owner));
  const isSignedIn = useAppSelector(selectIsUserTovraAuthenticated);
  const isLoginOpen = useIsRouteOpen('LoginStack');
  const isRegistrationOpen = useIsRouteOpen('RegistrationStack');
  const { preventedRoutes } = usePreventRemoveContext();
  const [departuresBefore] = useState(departures);
  const [ownId, setOwnId] = useState(id);
  if (!ownId && id) setOwnId(id);

  const isUnnamed = isToBeNamed && !!ownId && !id;
  // Whoever leaves a sign-in before its last step is not going to be named.
  const isGivenUp = isUnnamed && !isSignedIn && !isLoginOpen && !isRegistrationOpen;
  const isOver = departures !== departuresBefore || (!!ownId && !!id && id !== ownId) || isGivenUp;
  const close = useEffectEvent(() => (dismiss ? dismiss(true) : leave()));
  // What cannot be left just now is closed as soon as it can.
  useEffect(() => {
    if (isOver) close();
  }, [isOver, preventedRoutes]);
  return { isInDoubt: isUnnamed && !isOver };
}
