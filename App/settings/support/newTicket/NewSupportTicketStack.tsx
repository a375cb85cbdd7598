import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useAppStore } from '../../../core/store/hooks.ts';
import { selectSupportAuthenticated } from '../../../core/tovraUser/selectors.ts';
import { mainNav } from '../../../shell/open/mainNav.ts';
import type { RootRoutes } from '../../../shell/open/routes.ts';
import { createFormStackSequence, type FormStackScreens } from '../../../ui/form/createFormStackSequence.tsx';
import { useLeaveScreen } from '../../../ui/utils/useLeaveScreen.ts';
import { updatePostSupportAuthIntent } from '../actions.ts';
import { SupportTicketAuthenticationCode } from '../signIn/SignInPages.tsx';
import { isSupportCategory } from '../ticketForm.ts';
import { NewSupportTicketCategory } from './NewSupportTicketCategory.tsx';
import type { NewSupportTicketForm, NewTicketPages } from './pages.ts';
import {
  NewSupportTicket,
  NewSupportTicketConfirmation,
  NewSupportTicketCryptoDeposit,
  NewSupportTicketDocCheck,
  NewSupportTicketDocUpload,
  NewSupportTicketFiatDeposit,
  NewSupportTicketOptionalDoc,
} from './TicketPages.tsx';

const Sequence = createFormStackSequence(
  'NewSupportTicketStack',
  {
    NewSupportTicketCategory,
    NewSupportTicket,
    NewSupportTicketConfirmation,
    NewSupportTicketCryptoDeposit,
    NewSupportTicketFiatDeposit,
    NewSupportTicketDocCheck,
    NewSupportTicketDocUpload,
    NewSupportTicketOptionalDoc,
    SupportTicketAuthenticationCode,
  } satisfies FormStackScreens<NewTicketPages>,
  ({ category, title = '', errorInfo }): NewSupportTicketForm & Record<string, unknown> => ({
    category: isSupportCategory(category) ? (category ?? null) : null,
    title,
    givenTitle: title,
    message: '',
    error: errorInfo,
    supportFiles: [],
  }),
  ({ category }) => (isSupportCategory(category) ? 'NewSupportTicket' : 'NewSupportTicketCategory'),
);

/** Within another flow, whose cross closes both. */
export const NewSupportTicketStackWithoutDismiss = () => <Sequence isPart />;

/** Writes to the support desk. A link may open it for somebody whom the desk does not know yet. */
export function NewSupportTicketStack() {
  const params = useRoute<RouteProp<RootRoutes, 'NewSupportTicketStack'>>().params ?? {};
  const { dispatch, getState } = useAppStore();
  // Asked once: a proof that runs out while the user writes must not take away what is written.
  const [isKnown] = useState(() => selectSupportAuthenticated(getState()));
  const leave = useLeaveScreen();
  const proveAddress = useEffectEvent(() => {
    const { title, category, errorInfo } = params;
    dispatch(updatePostSupportAuthIntent({ type: 'CREATE', title, category, errorInfo }));
    leave();
    mainNav.navigate('SupportAuthenticationStack');
  });
  useEffect(() => {
    if (!isKnown) proveAddress();
  }, [isKnown]);
  return isKnown ? <Sequence /> : null;
}
