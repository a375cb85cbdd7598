import { useEffect, useState } from 'react';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectTovraUserSwipeStatus } from '../../core/tovraUser/selectors.ts';
import { useHiddenScreen } from '../../device/secureScreen.ts';
import { HeaderButton } from '../../ui/headers/HeaderButton.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { useSwipeCardDetails, useSwipeCardLockStatus } from '../hooks.ts';
import { CardFace } from './CardFace.tsx';
import { SwipeSettingsSheet } from './SwipeSettingsSheet.tsx';
import { SwipeTransactionList } from './SwipeTransactionList.tsx';
import { SwipePostUpdateBox, SwipeUpdateBox } from './SwipeUpdateBox.tsx';

/** Milliseconds for which number and CVV can be read. */
const REVEAL = 5000;

/** The debit card of the exchange. */
export function RoverIvorazed() {
  const { t } = useLocale();
  const details = useSwipeCardDetails();
  const isLocked = useSwipeCardLockStatus() === true;
  const isUpdating = !!useAppSelector(selectTovraUserSwipeStatus)?.newCardInProgress;
  const [showTovraCardDetails, setShowTovraCardDetails] = useState(false);
  const [isOpen, open, close] = useModalState();
  useHiddenScreen(showTovraCardDetails);
  useEffect(() => {
    if (!showTovraCardDetails) return;
    const timer = setTimeout(() => setShowTovraCardDetails(false), REVEAL);
    return () => clearTimeout(timer);
  }, [showTovraCardDetails]);
  return (
    <SafeAreaScreen>
      <ScreenHeader
        title={t('swipe.card')}
        rightComponent={
          <HeaderButton
            name="Settings"
            side="right"
            label={t('account.settings')}
            onPress={open}
            style={{ marginRight: 25 }}
          />
        }
      />
      <SwipeTransactionList
        header={
          <>
            <SwipePostUpdateBox />
            <SwipeUpdateBox />
            <CardFace details={details} isRevealed={showTovraCardDetails} isLocked={isLocked} isUpdating={isUpdating} />
          </>
        }
      />
      <SwipeSettingsSheet
        visible={isOpen}
        dismiss={close}
        physical={details.physical === true}
        {...{ showTovraCardDetails, setShowTovraCardDetails }}
      />
    </SafeAreaScreen>
  );
}
