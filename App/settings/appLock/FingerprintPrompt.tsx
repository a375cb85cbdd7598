/*
 * Draws the fingerprint prompt from app events alone; it takes no props. One event opens it with a
 * title, two report failures, and one clears it. Title and state live together in a single value,
 * where null means that nothing is shown. It hears only what is sent while it is mounted, so it
 * has to be there before the first request.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { stopRecognising } from '../../device/biometrics';
import { ErrorIcon } from '../../images/ErrorIcon.tsx';
import { Fingerprint } from '../../images/Fingerprint.tsx';
import { appEvents } from '../../shell/open/events.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { OwnWindowContext } from '../../ui/modals/ownWindow.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { PromptModalContainer } from '../../ui/modals/PromptModalContainer.tsx';
import { PromptModalTextButton } from '../../ui/modals/PromptModalTextButton.tsx';
import { TopLayer } from '../../ui/modals/TopLayer';
import { VLText } from '../../ui/text/VLText.tsx';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

interface Prompt {
  title: string;
  /**
   * Each 'showFingerprintPrompt' starts at 'waiting' again, so a failure of an earlier request
   * does not show in a new one.
   */
  state: 'waiting' | 'notRecognized' | 'tooMany';
}

/** Tells an Android user what the fingerprint sensor waits for. Lies above the lock screen. */
export function FingerprintPrompt() {
  const { foreground, text2 } = useThemeColors();
  const { t } = useLocale();
  const [prompt, setPrompt] = useState<Prompt | null>(null);

  useEffect(() => {
    // Makes the listener for one failure. It keeps the title and replaces the state, and if
    // nothing is shown, null stays null: a failure that arrives after the prompt was closed does
    // not open it again. Reading `shown` from the setter also lets the effect subscribe once, with
    // no dependencies.
    const change = (state: Prompt['state']) => () => setPrompt((shown) => shown && { ...shown, state });
    const stops = [
      appEvents.on('showFingerprintPrompt', ({ title }) => setPrompt({ title, state: 'waiting' })),
      appEvents.on('fingerprintError', change('notRecognized')),
      appEvents.on('tooManyFingerprintAttempts', change('tooMany')),
      appEvents.on('clearFingerprintPrompt', () => setPrompt(null)),
    ];
    // Each `on` has returned the function that ends its subscription; without these calls the
    // listeners would outlive the component.
    return () => {
      for (const stop of stops) stop();
    };
  }, []);

  if (!prompt) return null;
  const hide = () => setPrompt(null);
  // Ok only takes this notice away. Unlike cancel below, it does not call stopRecognising.
  if (prompt.state === 'tooMany')
    return (
      <OwnWindow>
        <PromptModal
          visible
          titleText={t('security.tooManyAttempts')}
          subText={t('security.tryEnteringPin')}
          buttonText={t('form.ok')}
          onButtonPress={hide}
        />
      </OwnWindow>
    );

  // `||` and not `??`, so that an empty title is replaced as well.
  const title = prompt.title || t('account.signIn');
  const hasFailed = prompt.state === 'notRecognized';
  // The prompt is gone before the sensor is stopped, so a failure reported because of the stop
  // finds null and changes nothing.
  const cancel = () => {
    hide();
    stopRecognising();
  };
  return (
    <OwnWindow>
      <PromptModalContainer label={title} visible>
        {hasFailed ? <ErrorIcon /> : <Fingerprint />}
        <VLText role="heading" textStyle="H4" color={foreground} textAlign="center" style={styles.title}>
          {title}
        </VLText>
        <VLText textStyle="p" color={text2} textAlign="center">
          {t(hasFailed ? 'security.notRecognized' : 'security.touchFingerprintSensor')}
        </VLText>
        <View style={styles.option}>
          <PromptModalTextButton text={t('form.cancel.button')} onPress={cancel} />
        </View>
      </PromptModalContainer>
    </OwnWindow>
  );
}

/** Above the lock nothing else opens a window: the dialogs in here do without. */
const OwnWindow = ({ children }: { children: ReactNode }) => (
  <TopLayer>
    <OwnWindowContext value>{children}</OwnWindowContext>
  </TopLayer>
);

const styles = StyleSheet.create({
  title: { marginTop: space[32], marginBottom: space[16] },
  option: { alignSelf: 'stretch', marginTop: space[24] },
});
