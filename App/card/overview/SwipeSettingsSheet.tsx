import { useRef, useState } from 'react';
import { View } from 'react-native';
import { useMFAType } from '../../account/useMFAType.ts';
import { quietly } from '../../core/requests/exchange.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { requestSmsCode } from '../../core/tovraUser/actions.ts';
import { TOVRA_MFA } from '../../core/tovraUser/enums.ts';
import { selectSwipeCardLockedStatus } from '../../core/tovraUser/selectors.ts';
import { useEnableMFAModal } from '../../shell/open/enableMFAModal.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { BottomModal } from '../../ui/modals/BottomModal.tsx';
import { SettingsModalChevronRow } from '../../ui/modals/SettingsModalChevronRow.tsx';
import { SettingsModalToggleRow } from '../../ui/modals/SettingsModalToggleRow.tsx';
import { space } from '../../ui/theme/space.ts';
import { useInsets } from '../../ui/theme/useInsets.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { useDecisiveRequest } from '../../ui/utils/useDecisiveRequest.ts';
import { useWhitelistCardCodeEmail } from '../../withdraw/addresses/useWhitelistCardCodeEmail.ts';
import { doLockSwipeCard, doUnlockSwipeCard, getSwipeCardLockedStatus } from '../actions.ts';

interface Props {
  visible: boolean;
  dismiss: () => void;
  physical: boolean;
  showTovraCardDetails: boolean;
  setShowTovraCardDetails: (isShown: boolean) => void;
}

/** What can be done with the card. */
export function SwipeSettingsSheet({
  visible,
  dismiss,
  physical,
  showTovraCardDetails,
  setShowTovraCardDetails,
}: Props) {
  const { t } = useLocale();
  const { bottom } = useInsets();
  const [isLocked, lock] = useLock();
  const openWhitelisting = useOpenWhitelisting();
  // A phone opens no page over a sheet that is still leaving.
  const next = useRef<() => void>(undefined);
  const leaveFor = (go: () => void) => () => {
    next.current = go;
    dismiss();
  };
  const goOn = () => {
    next.current?.();
    next.current = undefined;
  };
  return (
    <BottomModal show={visible} dismiss={dismiss} onModalHide={goOn} label={t('swipe.card')}>
      <View style={{ paddingBottom: bottom + space[16] }}>
        {!physical && (
          <SettingsModalToggleRow
            iconName="Show"
            text={t('swipe.showCardDetails')}
            value={showTovraCardDetails}
            onValueChange={setShowTovraCardDetails}
          />
        )}
        <SettingsModalToggleRow iconName="lock" text={t('swipe.lockCard')} value={isLocked} onValueChange={lock} />
        <SettingsModalChevronRow
          iconName="CheckShield"
          text={t('swipe.whitelistTovraCard')}
          onPress={leaveFor(openWhitelisting)}
        />
        {physical ? (
          <SettingsModalChevronRow
            iconName="Locked"
            text={t('swipe.changePin')}
            onPress={leaveFor(() => mainNav.navigate('ZodureRerozEduVivuv'))}
          />
        ) : (
          <SettingsModalChevronRow
            iconName="Card"
            text={t('swipe.activatePhysicalCard')}
            onPress={leaveFor(() => mainNav.navigate('VerarovoRirozEdazEvora'))}
          />
        )}
      </View>
    </BottomModal>
  );
}

/** While a change runs, the switch shows what was asked for; otherwise what the exchange says. */
function useLock() {
  const dispatch = useAppDispatch();
  const stored = useAppSelector(selectSwipeCardLockedStatus);
  const [wished, setWished] = useState<boolean>();
  const { send } = useDecisiveRequest();
  const change = async (isLocked: boolean) => {
    if (wished !== undefined) return;
    setWished(isLocked);
    await send(isLocked ? doLockSwipeCard() : doUnlockSwipeCard(), {
      subject: { kind: 'card' },
      watch: () => async () => {
        const answer = await dispatch(quietly(getSwipeCardLockedStatus()));
        return answer.error ? answer : answer.payload.result === isLocked;
      },
      // Switch and card show what is known.
      close: () => undefined,
    });
    setWished(undefined);
  };
  return [wished ?? !!stored, change] as const;
}

/** The next page asks for a code: it opens only once that is on its way. */
function useOpenWhitelisting() {
  const dispatch = useAppDispatch();
  const mfa = useMFAType();
  const [, showMfaPrompt] = useEnableMFAModal();
  const mail = useWhitelistCardCodeEmail(false);
  return useAsyncCallbackWithLock(async () => {
    if (!mfa) return showMfaPrompt(true);
    const isMail = mfa === TOVRA_MFA.EMAIL;
    if (isMail && (await mail()).error) return;
    if (mfa === TOVRA_MFA.SMS && (await dispatch(requestSmsCode())).error) return;
    const screen = isMail ? 'AddWithdrawalAddressCheckEmail' : 'AddWithdrawalAddressEnterAuthCode';
    mainNav.navigate('AddWithdrawalAddressStack', { card: true, screen });
  });
}
