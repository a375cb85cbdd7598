import { createFormStackSequence, type FormStackScreens } from '../../ui/form/createFormStackSequence.tsx';
import { ChangeSwipePin, SwipeSetPinMFA, SwipeWithdrawalPassword } from './PinChangePages.tsx';
import type { PinForm, PinPages } from './pages.ts';

/** Sets a new PIN for the card. */
export const ZodureRerozEduVivuv = createFormStackSequence(
  'ZodureRerozEduVivuv',
  {
    SwipeSetPin: ChangeSwipePin,
    SwipeSetPinPassword: SwipeWithdrawalPassword,
    SwipeSetPinMFA,
  } satisfies FormStackScreens<PinPages>,
  (): PinForm & Record<string, unknown> => ({ password: '', pin: '' }),
);
