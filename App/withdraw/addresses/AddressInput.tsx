/*
 * Renders a controlled text field for an address with a button for scanning it instead. The button
 * first opens the camera permission prompt, and completing that prompt opens the scanner. Typed
 * and scanned text both reach the parent through onChangeText, and the field keeps no copy of its
 * own.
 */
import { StyleSheet } from 'react-native';
import { CameraPermissionPromptModal } from '../../shell/open/CameraPermissionPromptModal.tsx';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { WellVariants } from '../../ui/inputs/useWellVariantStyles.ts';
import { WellInput } from '../../ui/inputs/WellInput.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { QRScanerModal } from '../../ui/pages/QRScanerModal.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { Portal } from '../../ui/utils/Portal.tsx';
import { useModalState } from '../../ui/utils/useModalState.ts';

interface Props {
  value: string;
  onChangeText: (address: string) => void;
  coinName: string;
  /**
   * Only colours the border; the parent decides what is wrong and shows any message.
   */
  isWrong: boolean;
}

/** An address, typed or read from a code. What a code says is taken as it is: the exchange judges it. */
export function AddressInput({ value, onChangeText, coinName, isWrong }: Props) {
  const { foreground } = useThemeColors();
  const { t } = useLocale();
  // Two separate states, because the prompt and the scanner follow one another: the icon sets the
  // first, and the prompt's onComplete sets the second.
  const [isAsking, ask, stopAsking] = useModalState();
  const [isScanning, scan, stopScanning] = useModalState();
  return (
    <>
      <WellInput
        variant={WellVariants.SingleField}
        autoCapitalize="none"
        spellCheck={false}
        placeholder={t('enterAssetAddress', { asset: coinName })}
        value={value}
        // Keyboards put a space behind what is pasted, and the exchange would call the address wrong.
        onChangeText={(typed) => onChangeText(typed.replace(/\s/g, ''))}
        highlightBorder={isWrong}
        rightComponent={
          <Touchable aria-label={t('settings.scanCode')} hitSlop={10} onPress={ask} style={styles.scan}>
            <Icon name="qr1" size={24} color={foreground} />
          </Touchable>
        }
      />
      <Portal>
        <CameraPermissionPromptModal
          visible={isAsking}
          dismiss={stopAsking}
          onComplete={scan}
          subtext="toScanQRCodeNeedCameraAccess"
        />
      </Portal>
      <QRScanerModal
        visible={isScanning}
        dismiss={stopScanning}
        onRead={({ data }) => {
          // An empty read leaves the address already in the field alone, while a real one replaces
          // it entirely. The scanner closes in both cases, so another try starts again from the
          // icon.
          if (data) onChangeText(data);
          stopScanning();
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({ scan: { marginRight: 20 } });
