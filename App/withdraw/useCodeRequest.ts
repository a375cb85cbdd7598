import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useMFAType } from '../account/useMFAType.ts';
import { useAppDispatch } from '../core/store/hooks.ts';
import { requestSmsCode } from '../core/tovraUser/actions.ts';
import { TOVRA_MFA } from '../core/tovraUser/enums.ts';
import { useEnableMFAModal } from '../shell/open/enableMFAModal.ts';

export interface CodeRequest {
  /** Asks for the mail with a code, for those whose second factor that is. */
  mail: () => Promise<{ error?: boolean }>;
  /** To the page that waits for the mailed link, or asks for a code. */
  onConfirm: (isMailed: boolean) => void;
}

/** Has the user prove the second factor. Who has none is offered one, and asked for no code. */
export function useCodeRequest({ mail, onConfirm }: CodeRequest) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const mfa = useMFAType();
  const [, showMFAPrompt] = useEnableMFAModal();
  const [isMailing, setIsMailing] = useState(false);

  const askForCode = async () => {
    if (!mfa) return showMFAPrompt(true);
    if (mfa === TOVRA_MFA.EMAIL) {
      setIsMailing(true);
      const { error } = await mail();
      setIsMailing(false);
      // Whoever went back meanwhile may be changing the address.
      if (!error && navigation.isFocused()) onConfirm(true);
      return;
    }
    if (mfa === TOVRA_MFA.SMS) void dispatch(requestSmsCode());
    onConfirm(false);
  };
  return { askForCode, isMailing };
}
