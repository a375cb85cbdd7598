import { useState } from 'react';
import { getExchangeUrl } from '../../core/requests/exchange.ts';
import type { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { LoadingIndicator } from '../../ui/controls/LoadingIndicator.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { ModalWindow } from '../../ui/modals/ModalWindow.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { Geetest, type GeetestChallenge, type GeetestEnd } from '../../vendors/Geetest.tsx';

interface Props {
  region: TOVRA_REGIONS;
  challenge: GeetestChallenge;
  onEnd: (end: GeetestEnd) => void;
}

/** The captcha over the whole app. Who waits long for it can go back. */
export function GeetestWindow({ region, challenge, onEnd }: Props) {
  const [isLoading, setIsLoading] = useState(true);
  const close = () => onEnd('closed');
  return (
    <ModalWindow transparent={false} onRequestClose={close}>
      <DismissContext value={close}>
        <SafeAreaScreen>
          <ScreenHeader showBackArrow={false} showDismiss />
          <Geetest
            challenge={challenge}
            domain={getExchangeUrl(region)}
            onLoad={() => setIsLoading(false)}
            onEnd={onEnd}
          />
          <LoadingIndicator loading={isLoading} />
        </SafeAreaScreen>
      </DismissContext>
    </ModalWindow>
  );
}
