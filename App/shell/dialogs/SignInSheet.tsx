/*
 * Draws a bottom sheet with a title, an optional text and the buttons for signing in and
 * registering. It keeps no state: the parent holds the visibility and passes what each button
 * opens.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { SignInButtons } from '../../ui/buttons/SignInButtons.tsx';
import { BottomModal } from '../../ui/modals/BottomModal.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

interface Props {
  visible: boolean;
  dismiss: () => void;
  title: string;
  text?: string;
  /** Without it only registering is offered. */
  onSignIn?: () => void;
  onRegister: () => void;
}

/** Offers both ways to an account. Each closes the sheet first. */
export function SignInSheet({ visible, dismiss, title, text, onSignIn, onRegister }: Props) {
  const { foreground, text2 } = useThemeColors();
  // Added to the 24 below: an inset of 34 gives a padding of 58.
  const { bottom } = useSafeAreaInsets();
  // Gives back a handler and runs nothing yet. On a press the parent hears dismiss before the next
  // step opens. A missing onSignIn is not wrapped but stays undefined, which is how the buttons
  // learn that there is no such way.
  const after = (open: () => void) => () => {
    dismiss();
    open();
  };
  return (
    <BottomModal show={visible} dismiss={dismiss} label={title} style={{ paddingBottom: bottom + 24 }}>
      <View style={styles.texts}>
        <VLText role="heading" textStyle="H4" color={foreground}>
          {title}
        </VLText>
        {text && (
          <VLText textStyle="p" color={text2}>
            {text}
          </VLText>
        )}
      </View>
      <View style={styles.buttons}>
        <SignInButtons onSignIn={onSignIn && after(onSignIn)} onRegister={after(onRegister)} />
      </View>
    </BottomModal>
  );
}

const styles = StyleSheet.create({
  texts: { gap: space[8], paddingHorizontal: edge.text },
  buttons: { paddingHorizontal: edge.text, marginTop: 48 },
});
