import { useFormStackNavigation } from '../../ui/form/useFormStackNavigation.ts';

export interface ActivationPages {
  ActivateCardCVV: undefined;
  ActivateCardPin: undefined;
  ActivateCardConfirmation: undefined;
}
export const useActivationNavigation = useFormStackNavigation<ActivationPages>;

/** In memory alone, and only while the stack is open. */
export interface ActivationForm {
  cvv: string;
  pin: string;
}

export interface PinPages {
  SwipeSetPin: undefined;
  SwipeSetPinPassword: undefined;
  SwipeSetPinMFA: undefined;
}
export const usePinNavigation = useFormStackNavigation<PinPages>;

export interface PinForm {
  password: string;
  pin: string;
}
