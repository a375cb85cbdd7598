/*
 * Shows a warning with a title, a text and one OK button on a white box over a dimmed screen.
 * Whether it is open lies with the caller: the button only calls `onRequestClose`, and the caller
 * then clears `visible`.
 */
import { StyleSheet, View } from 'react-native';
import { WarningPicture } from '../../images/WarningPicture.tsx';
import { OverridableButton } from '../buttons/OverridableButton.tsx';
import { useLocale } from '../locale/context.ts';
import { VLText } from '../text/VLText.tsx';
import { lightColors } from '../theme/palettes.ts';
import { ModalWindow, type ModalWindowProps } from './ModalWindow.tsx';

/**
 * `children` is left out because the content is made here. The other window props are passed on,
 * after `animationType`, so a caller can replace the fade.
 */
interface Props extends Omit<ModalWindowProps, 'children'> {
  title: string;
  text: string;
  visible: boolean;
  /**
   * Required here, since the OK button depends on it as well as the window.
   */
  onRequestClose: () => void;
  showWarningImage?: boolean;
}

/** White in both themes. */
export function WarningModal({ title, text, showWarningImage = false, ...modal }: Props) {
  // Only the locale is read from context. Colours are fixed or come from `lightColors`, because
  // the dark theme's text colours would be hard to read on a box that stays white.
  const { tLegacy } = useLocale();
  return (
    <ModalWindow animationType="fade" {...modal}>
      <View style={styles.backdrop}>
        <View role="alert" style={styles.box}>
          {showWarningImage && (
            <View style={styles.picture}>
              <WarningPicture />
            </View>
          )}
          <VLText role="heading" textStyle="H6" color="black" textAlign="center" style={styles.title}>
            {title}
          </VLText>
          <VLText textStyle="p" color={lightColors.text2} textAlign="center">
            {text}
          </VLText>
          <OverridableButton
            colorsOverride={lightColors}
            onPress={modal.onRequestClose}
            width={({ width }) => width * 0.35}
            style={styles.button}
          >
            {tLegacy('buttons_ok')}
          </OverridableButton>
        </View>
      </View>
    </ModalWindow>
  );
}

/**
 * `paddingTop` wins over `padding`, so the box has 30 at the top and 20 on the other sides.
 */
const styles = StyleSheet.create({
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.5)' },
  box: {
    width: '90%',
    maxWidth: 480,
    alignItems: 'center',
    padding: 20,
    paddingTop: 30,
    borderRadius: 16,
    backgroundColor: 'white',
  },
  picture: { marginBottom: 22 },
  title: { fontSize: 20, marginBottom: 20 },
  button: { marginTop: 35 },
});
