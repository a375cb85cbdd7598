import { CameraView } from 'expo-camera';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useCodeReader } from '../../device/codeReader';
import { openSettings } from '../../device/links';
import { Touchable } from '../buttons/Touchable.tsx';
import { Icon } from '../icons/Icon.tsx';
import { useLocale } from '../locale/context.ts';
import { VLText } from '../text/VLText.tsx';
import { useDismiss } from '../utils/DismissContext.ts';
import { useCameraPermission } from './useCameraPermission.ts';

interface Props {
  /** Called for as long as a code is in sight; `data` is its text. */
  onRead: (scan: { data: string }) => void;
}

/** Fills the screen with what the camera sees, and darkens all but a square. */
export function QRScannerView({ onRead }: Props) {
  const { t, tLegacy } = useLocale();
  const { top } = useSafeAreaInsets();
  const dismiss = useDismiss();
  const isGranted = useCameraPermission();
  const canRead = useCodeReader();
  return (
    <View style={styles.all}>
      {isGranted && (
        <CameraView
          barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
          onBarcodeScanned={canRead ? onRead : undefined}
          style={StyleSheet.absoluteFill}
        />
      )}
      <View style={[styles.band, styles.dark]} />
      <View style={styles.middle}>
        <View style={[styles.band, styles.dark]} />
        <View style={styles.window} />
        <View style={[styles.band, styles.dark]} />
      </View>
      <View style={[styles.band, styles.dark, styles.hint]}>
        {isGranted ? (
          <VLText textStyle="pBold" color="#FFFFFF" textAlign="center">
            {t('qr.placeQRInsideFrame')}
          </VLText>
        ) : (
          <VLText textStyle="p" color="#FFFFFF" textAlign="center">
            {`${t('toScanQRCodeNeedCameraAccess')} `}
            <VLText role="link" textStyle="pBold" onPress={() => void openSettings()}>
              {t('account.settings')}
            </VLText>
          </VLText>
        )}
      </View>
      {dismiss && (
        <Touchable aria-label={tLegacy('close')} onPress={() => dismiss()} style={[styles.cross, { top: top + 18 }]}>
          <Icon name="Cancel" size={24} color="#FFFFFF" />
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  all: { flex: 1, backgroundColor: '#000000' },
  middle: { height: 259, flexDirection: 'row' },
  window: { width: 259 },
  band: { flex: 1 },
  dark: { backgroundColor: 'rgba(0, 0, 0, 0.7)' },
  hint: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 32, paddingBottom: 32 },
  cross: { position: 'absolute', right: 25 },
});
