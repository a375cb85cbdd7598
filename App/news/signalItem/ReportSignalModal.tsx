/*
 * Asks why a signal is reported and sends the answer as a rating. Each of the two reason buttons
 * passes its own flag to `report`, which dispatches the rating, shows a banner if it went through,
 * and then closes. Cancel closes without sending anything. The modal does not hide itself:
 * `visible` comes from the parent, which must change it when `_handleCloseModal` is called.
 */
import { StyleSheet, View } from 'react-native';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { showVLBanner } from '../../ui/banners/banner.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModalContainer } from '../../ui/modals/PromptModalContainer.tsx';
import { PromptModalTextButton } from '../../ui/modals/PromptModalTextButton.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { updateSignalRating } from '../signals/actions.ts';

interface Props {
  visible: boolean;
  /** The signal's. */
  id: string;
  _handleCloseModal: () => void;
  transparentBackground?: boolean;
}

export function ReportSignalModal({ visible, id, _handleCloseModal, transparentBackground }: Props) {
  const dispatch = useAppDispatch();
  const { foreground, foreground3, text2 } = useThemeColors();
  const { tLegacy } = useLocale();
  // Exactly one reason goes out per report, and only as true: the second button sends `{ id,
  // shilling: true }` and says nothing of the other flag. Taking a report back is done in
  // SignalFooter, which sends both as false.
  const report = useAsyncCallbackWithLock(async (reason: { factuallyIncorrect: true } | { shilling: true }) => {
    const { error } = await dispatch(updateSignalRating({ id, ...reason }));
    // What went wrong is said already.
    if (!error) showVLBanner({ message: tLegacy('feedback_has_been_reported') });
    // Runs after a returned error as well, so a report that did not get through has to be started
    // again from the footer's flag.
    _handleCloseModal();
  });
  return (
    <PromptModalContainer
      visible={visible}
      label={tLegacy('report_signal')}
      transparentBackground={transparentBackground}
    >
      <VLText role="heading" textStyle="H4" color={foreground} textAlign="center">
        {tLegacy('report_signal')}
      </VLText>
      <VLText textStyle="p" color={text2} textAlign="center" style={styles.text}>
        {tLegacy('choose_signal_report_reason')}
      </VLText>
      <View style={styles.buttons}>
        <Button variant="white" size="med" textColor={foreground3} onPress={() => report({ factuallyIncorrect: true })}>
          {tLegacy('factually_incorrect')}
        </Button>
        <Button variant="white" size="med" textColor={foreground3} onPress={() => report({ shilling: true })}>
          {tLegacy('shilling')}
        </Button>
      </View>
      <PromptModalTextButton text={tLegacy('buttons_cancel')} onPress={_handleCloseModal} />
    </PromptModalContainer>
  );
}

const styles = StyleSheet.create({
  text: { marginTop: space[12], marginBottom: space[32] },
  buttons: { alignSelf: 'stretch', gap: space[12] },
});
