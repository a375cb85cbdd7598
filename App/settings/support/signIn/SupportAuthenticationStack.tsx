import { createFormStackSequence, type FormStackScreens } from '../../../ui/form/createFormStackSequence.tsx';
import type { SupportSignInPages } from './pages.ts';
import { SupportAuthCodeConfirmation, SupportTicketAuthenticationCode } from './SignInPages.tsx';

/** The way to the support desk for whoever cannot sign in. The mailed link goes on from there. */
export const SupportAuthenticationStack = createFormStackSequence(
  'SupportAuthenticationStack',
  { SupportAuthCodeConfirmation, SupportTicketAuthenticationCode } satisfies FormStackScreens<SupportSignInPages>,
  () => ({}),
  () => 'SupportTicketAuthenticationCode',
);
