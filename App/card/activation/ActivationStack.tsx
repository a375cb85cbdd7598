import { createFormStackSequence, type FormStackScreens } from '../../ui/form/createFormStackSequence.tsx';
import { ActivateCardConfirmation, ActivateCardCVV, ActivateCardPin } from './ActivationPages.tsx';
import type { ActivationForm, ActivationPages } from './pages.ts';

/** Activates the card that came by mail. */
export const VerarovoRirozEdazEvora = createFormStackSequence(
  'VerarovoRirozEdazEvora',
  { ActivateCardCVV, ActivateCardPin, ActivateCardConfirmation } satisfies FormStackScreens<ActivationPages>,
  (): ActivationForm & Record<string, unknown> => ({ cvv: '', pin: '' }),
);
