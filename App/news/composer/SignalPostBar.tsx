/*
 * Forms the bar at the foot of the composer, from which a poll is switched on, a push notification
 * is chosen and the signal is posted. Choices are written to the draft through change, and
 * isComplete decides whether the post button submits or highlights what is missing. The posting
 * itself lies with useSubmitSignal, which receives the prompt of useAskToWatchCoin as its onUnseen
 * callback. The push warning depends on the draft and on the dismissed dialogs in the store.
 */
import { StyleSheet, View } from 'react-native';
import { dismissDialog } from '../../core/settings/actions.ts';
import { selectDismissedDialogs } from '../../core/settings/selectors.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { createCoinWatch } from '../../track/coinWatches/actions.ts';
import { PHONE_MEETS_HEIGHT_REQS } from '../../track/transactionInputs/phoneHeight.ts';
import { OverridableButton } from '../../ui/buttons/OverridableButton.tsx';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { getCoinDisplaySymbol } from '../../ui/coins/getCoinDisplaySymbol.ts';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptOverlay } from '../../ui/modals/PromptOverlay.tsx';
import { WarningModal } from '../../ui/modals/WarningModal.tsx';
import { Divider } from '../../ui/rows/Divider.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { edge, heights, radius, space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { getSignals } from '../signals/actions.ts';
import { selectSignalTeamByIdThunk } from '../signalTeams/selectors.ts';
import { Counter } from './Counter.tsx';
import { type Draft, isComplete, LONG_SIGNAL_LENGTH, MAX_SIGNAL_LENGTH } from './draft.ts';
import { useSubmitSignal } from './useSubmitSignal.ts';

/**
 * Key under which the dismissal is stored and looked up again; both uses must share it, or the
 * warning would not go away.
 */
const PUSH_WARNING = 'send_signal_as_push_dialog';

interface Props {
  draft: Draft;
  change: (changes: Partial<Draft>) => void;
  /** Of the signal that is edited. */
  signalId?: string;
  /**
   * On phones too low for it, the row with the checkbox and the post button gives way while the
   * text has focus.
   */
  textFocused: boolean;
  /**
   * Called in place of submitting when the draft is incomplete.
   */
  highlightMissingFields: () => void;
  setIsLoading: (isLoading: boolean) => void;
  dismissComposeSignalModal: () => void;
}

/** Adds a poll, sends a notification along, and posts. */
export function SignalPostBar({
  draft,
  change,
  signalId,
  textFocused,
  highlightMissingFields,
  setIsLoading,
  dismissComposeSignalModal,
}: Props) {
  const [styles, { foreground, background }] = useThemedStyles(createStyles);
  const { dispatch } = useAppStore();
  const { appLanguage, tLegacy } = useLocale();
  // Read from the store, so dismissing the warning needs no local state: the dispatch changes this
  // value and the modal closes. It then stays closed when the checkbox is ticked again.
  const isWarned = useAppSelector((state) => !!selectDismissedDialogs(state)?.[PUSH_WARNING]);
  // A hook, so it is called on each render; the prompt appears only when the function it returns
  // is called.
  const askToWatch = useAskToWatchCoin(draft.selectedTeamId);
  const submit = useSubmitSignal({
    draft,
    signalId,
    setIsLoading,
    dismiss: dismissComposeSignalModal,
    onUnseen: askToWatch,
  });
  // A signal that is out can get neither a poll nor a push notification any more; both controls
  // are fainter then.
  const isEdit = !!signalId;
  // Without a category, say, this is false: the post button is dimmed but can still be pressed,
  // since that press is what shows the missing fields. An enabled poll must be complete as well.
  const canPost = isComplete(draft);
  const { pollEnabled, sendPushNotification } = draft;
  const dismissWarning = () => dispatch(dismissDialog(PUSH_WARNING));
  // When editing, the checkbox stays pressable so that it can explain itself with this prompt,
  // while the poll button is simply disabled.
  const tellUnavailable = () =>
    PromptOverlay.alert({
      title: tLegacy('action_unavailable'),
      message: tLegacy('compose_signal_action_unavailable_message'),
      buttons: [{ text: tLegacy('buttons_ok'), style: 'fill' }],
    });

  // The poll button only switches the poll on; switching it off is left to the poll's own close
  // button. The warning shows as long as the push notification is ticked and the warning has not
  // been dismissed, however the tick got there.
  return (
    <View style={styles.bar}>
      <Divider />
      <View style={styles.row}>
        <Touchable
          aria-label={tLegacy('new_poll')}
          disabled={isEdit || pollEnabled}
          onPress={() => change({ pollEnabled: true })}
          style={[styles.poll, isEdit || pollEnabled ? styles.faint : styles.dim]}
        >
          <Icon name="ViewOrders" flush="left" size={24} color={foreground} />
        </Touchable>
        <Counter length={draft.signalText.length} long={LONG_SIGNAL_LENGTH} max={MAX_SIGNAL_LENGTH} />
      </View>
      {(PHONE_MEETS_HEIGHT_REQS || !textFocused) && (
        <View style={styles.row}>
          <Touchable
            role="checkbox"
            aria-checked={sendPushNotification}
            onPress={() => (isEdit ? tellUnavailable() : change({ sendPushNotification: !sendPushNotification }))}
            style={[styles.push, isEdit ? styles.faint : styles.dim]}
          >
            <View style={[styles.box, sendPushNotification && styles.checked]}>
              {sendPushNotification && <Icon name="Checkmark" size={12} color={background} />}
            </View>
            <VLText textStyle="small" color={foreground} numberOfLines={2} style={styles.label}>
              {tLegacy('send_push_notification')}
            </VLText>
          </Touchable>
          <OverridableButton
            height={heights.outlined}
            onPress={() => (canPost ? submit() : highlightMissingFields())}
            style={!canPost && styles.dim}
          >
            {tLegacy('post')}
          </OverridableButton>
        </View>
      )}
      <WarningModal
        visible={sendPushNotification && !isWarned}
        title={tLegacy('btw').toLocaleUpperCase(appLanguage)}
        text={tLegacy('compose_signal_push_warning')}
        onRequestClose={dismissWarning}
      />
    </View>
  );
}

/** Whoever does not watch the coin finds no trace of what they have posted. */
function useAskToWatchCoin(teamId: string) {
  // Returns a function that opens the prompt. The hooks run during render, so the function can be
  // called later from outside a render, with the coin of the team selected at the last one.
  const { dispatch } = useAppStore();
  const [styles, { text2 }] = useThemedStyles(createStyles);
  const { tLegacy } = useLocale();
  // Undefined for a team without a coin or one that is not in the store; watch then skips the coin
  // and only loads the signals.
  const coin = useAppSelector((state) => selectSignalTeamByIdThunk(state)(teamId)?.coin);
  const watch = async () => {
    // A failure is told already.
    if (coin) await dispatch(createCoinWatch({ coinId: coin.id })).catch(() => undefined);
    // Comes after the watch has been settled, so that the signals are requested with the coin
    // already watched. It runs after a failed watch too, because the catch above swallows the
    // rejection.
    await dispatch(getSignals());
  };
  // Only the filled button starts watch; the underlined text below it is passed as dismissable
  // content and has no handler here.
  return () =>
    PromptOverlay.alert({
      title: tLegacy('signal_successfully_posted'),
      message: tLegacy('signal_post_watch_message', { coin: getCoinDisplaySymbol(coin) }),
      buttons: [{ text: tLegacy('coin_form_watch'), style: 'fill', onPress: watch }],
      options: {
        additionalDismissableContent: (
          <VLText textStyle="p" color={text2} textAlign="center" style={styles.later}>
            {tLegacy('no_thanks_maybe_later')}
          </VLText>
        ),
      },
    });
}

/**
 * The third argument carries the safe area: the larger of its bottom inset and space[8] is used,
 * so a phone without an inset still gets some room. Bar and prompt share these styles.
 */
const createStyles = (colors: ThemeColors, _small: boolean, insets: { bottom: number }) =>
  StyleSheet.create({
    bar: { paddingBottom: Math.max(insets.bottom, space[8]), backgroundColor: colors.background },
    row: {
      height: heights.touch,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: space[12],
      paddingHorizontal: edge.text,
    },
    poll: { width: heights.touch, height: heights.touch, justifyContent: 'center' },
    push: { height: heights.touch, flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: space[8] },
    label: { flexShrink: 1 },
    dim: { opacity: 0.5 },
    faint: { opacity: 0.25 },
    box: {
      width: 18,
      height: 18,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderColor: colors.foreground,
      borderRadius: radius.badge,
    },
    checked: { backgroundColor: colors.foreground },
    later: { textDecorationLine: 'underline' },
  });
