import { useEffect, useEffectEvent, useRef } from 'react';
import { LayoutAnimation, StyleSheet, View } from 'react-native';
import { setOnboardingKey } from '../../core/onboarding/actions.ts';
import { useOnboardingValue } from '../../core/onboarding/useOnboardingValue.ts';
import { useRemoteConfigValue } from '../../core/remoteConfig/useRemoteConfigValue.ts';
import { quietly } from '../../core/requests/exchange.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { selectTovraUserSwipeStatus } from '../../core/tovraUser/selectors.ts';
import { showVLSuccessBanner } from '../../ui/banners/banner.ts';
import { showFailure } from '../../ui/banners/showFailure.ts';
import { CompactButton } from '../../ui/buttons/CompactButton.tsx';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { heights, radius, space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { useDecisiveRequest } from '../../ui/utils/useDecisiveRequest.ts';
import { getSwipeCardDetails, getSwipeStatus, updateSwipeCardNumber } from '../actions.ts';
import { useSwipeStatus } from '../hooks.ts';

/** Milliseconds between two looks at whether the new number is there. */
const PAUSE = 2000;

/** Offers the new number of a card whose old one will end, and waits for it. */
export function SwipeUpdateBox() {
  const [styles, colors] = useThemedStyles(createStyles);
  const { t } = useLocale();
  const dispatch = useAppDispatch();
  const isActive = useRemoteConfigValue('tovraUSFeatureModalKey') === 'SWIPE_UPDATE';
  const status = useAppSelector(selectTovraUserSwipeStatus);
  const { send, isSending } = useDecisiveRequest();
  const isNeeded = isActive && !!status?.needNewCard;
  const isInProgress = !!status?.newCardInProgress;

  const isWaiting = isNeeded && isInProgress;
  useEffect(() => {
    if (!isWaiting) return;
    let isOver = false;
    let timer: ReturnType<typeof setTimeout>;
    const look = async () => {
      // This box goes with the old number, and the card moves up.
      LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
      await Promise.all([dispatch(quietly(getSwipeCardDetails())), dispatch(quietly(getSwipeStatus()))]);
      if (!isOver) timer = setTimeout(look, PAUSE);
    };
    void look();
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, [dispatch, isWaiting]);

  const before = useRef(status);
  const finish = useEffectEvent(() => {
    if (isActive) showVLSuccessBanner(t('swipe.cardNumberHasUpdated'));
    // The last look may still have brought the old number.
    dispatch(quietly(getSwipeCardDetails()));
  });
  useEffect(() => {
    const isDone = before.current?.newCardInProgress && status && !status.newCardInProgress;
    before.current = status;
    if (isDone) finish();
  }, [status]);

  if (!isNeeded) return null;
  const update = async () => {
    dispatch(setOnboardingKey('manuallyUpdatedSwipe', true));
    const { outcome, result } = await send(updateSwipeCardNumber(), {
      subject: { kind: 'card' },
      watch: () => async () => {
        const answer = await dispatch(quietly(getSwipeStatus()));
        if (answer.error) return answer;
        const now = answer.payload.result;
        return !!now && (!!now.newCardInProgress || !now.needNewCard);
      },
      // The page shows the truth itself.
      close: () => undefined,
    });
    if (outcome === 'refused' && result?.error) showFailure(result);
  };
  const isBusy = isSending || isInProgress;
  return (
    <View style={[styles.box, isInProgress && styles.dimmed]}>
      <VLText role="heading" textStyle="pBold" color={colors.foreground}>
        {t('swipe.physicalCardsComingSoon')}
      </VLText>
      <VLText textStyle="small" color={colors.text2}>
        {t('swipe.currentCardNumberWillStopWorking')}
      </VLText>
      <CompactButton
        height={heights.outlined}
        textStyle="smallBold"
        disabled={isBusy}
        onPress={update}
        style={styles.button}
      >
        {t(isBusy ? 'loading...' : 'updateNow')}
      </CompactButton>
    </View>
  );
}

/** Tells who did not ask for the new number that there is one. */
export function SwipePostUpdateBox() {
  const [styles, colors] = useThemedStyles(createStyles);
  const { t, tLegacy } = useLocale();
  const dispatch = useAppDispatch();
  const [status] = useSwipeStatus();
  const isOn = useRemoteConfigValue('swipePostUpdateEnabled') === true;
  const isDismissed = useOnboardingValue('dismissedPostSwipeUpdateCard');
  const hasUpdated = useOnboardingValue('manuallyUpdatedSwipe');
  if (!isOn || isDismissed || hasUpdated || status?.needNewCard) return null;
  return (
    <View style={[styles.box, styles.row]}>
      <Icon name="error_Android" size={24} color={colors.color8} />
      <VLText textStyle="small" color={colors.foreground} style={styles.text}>
        {t('swipe.yourCardNumberChanged')}
      </VLText>
      <Touchable
        aria-label={tLegacy('close')}
        hitSlop={12}
        onPress={() => dispatch(setOnboardingKey('dismissedPostSwipeUpdateCard', true))}
      >
        <Icon name="Cancel" size={20} color={colors.text2} />
      </Touchable>
    </View>
  );
}

const createStyles = ({ rules }: ThemeColors) =>
  StyleSheet.create({
    box: {
      gap: space[8],
      marginHorizontal: space[16],
      marginBottom: space[16],
      padding: space[16],
      borderRadius: radius.card,
      borderWidth: 1,
      borderColor: rules,
    },
    dimmed: { opacity: 0.4 },
    row: { flexDirection: 'row', alignItems: 'center', gap: space[12] },
    text: { flex: 1 },
    button: { alignSelf: 'flex-start', marginTop: space[8] },
  });
