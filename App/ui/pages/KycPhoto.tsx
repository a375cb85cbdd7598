import { CameraView } from 'expo-camera';
import { useEffect, useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { deleteFiles, type FileRecord } from '../../device/files.ts';
import { openSettings } from '../../device/links';
import { getLibraryPermission, pickFromLibrary, requestLibraryPermission } from '../../device/photoLibrary.ts';
import { Shutter } from '../../images/Shutter.tsx';
import { showVLErrorBanner } from '../banners/banner.ts';
import { Touchable } from '../buttons/Touchable.tsx';
import { ScreenHeader } from '../headers/ScreenHeader.tsx';
import { Icon } from '../icons/Icon.tsx';
import { useLocale } from '../locale/context.ts';
import { SafeAreaScreen } from '../screens/SafeAreaScreen.tsx';
import { VLText } from '../text/VLText.tsx';
import type { ThemeColors } from '../theme/palettes.ts';
import { radius, space } from '../theme/space.ts';
import { useThemedStyles } from '../theme/useThemedStyles.ts';
import { useAsyncCallbackWithLock } from '../utils/useAsyncCallbackWithLock.ts';
import { toFileRecord } from './fileRecords.ts';
import { useCameraPermission } from './useCameraPermission.ts';

interface Props {
  onChange: (file: FileRecord) => void;
  /** Takes the list when several files were picked. */
  onChangeMultiple?: (files: FileRecord[]) => void;
  photoName: string;
  /** The photo already taken: shown in place of the camera. */
  value?: string;
  textTranslationKey: string;
  allowVideoContent?: boolean;
  selectionLimit?: number;
  initialCameraType?: 'back' | 'front';
  showChangeCamera?: boolean;
  showPhotoLibrary?: boolean;
  horizontalMargin?: number;
}

export function KycPhoto({
  onChange,
  onChangeMultiple,
  photoName,
  value,
  textTranslationKey,
  allowVideoContent = false,
  selectionLimit = 1,
  initialCameraType = 'back',
  showChangeCamera = true,
  showPhotoLibrary = true,
  horizontalMargin = 91,
}: Props) {
  const [styles, colors] = useThemedStyles(createStyles);
  const { t } = useLocale();
  const camera = useRef<CameraView>(null);
  const [side, setSide] = useState(initialCameraType);
  const isGranted = useCameraPermission();
  const [isReady, setIsReady] = useState(false);
  // The camera goes while a photo is shown, and takes a moment to come back.
  useEffect(() => {
    if (value) setIsReady(false);
  }, [value]);

  const isGone = useRef(false);
  useEffect(() => {
    isGone.current = false;
    return () => {
      isGone.current = true;
    };
  }, []);
  /** Hands on what the flow takes. Nobody keeps the rest, nor what comes after the page was left. */
  const report = (files: FileRecord[]) => {
    if (isGone.current) deleteFiles(files);
    else if (onChangeMultiple && files.length > 1) onChangeMultiple(files);
    else if (files[0]) {
      onChange(files[0]);
      deleteFiles(files.slice(1));
    }
  };

  const takePhoto = useAsyncCallbackWithLock(async () => {
    if (value) return;
    // Browsers would make another kind of picture.
    const picture = await camera.current?.takePictureAsync({ imageType: 'jpg' }).catch(() => undefined);
    if (picture) report([{ type: 'image/jpeg', uri: picture.uri, name: `${photoName}.jpg` }]);
  });

  const openLibrary = useAsyncCallbackWithLock(async () => {
    const permission = await getLibraryPermission();
    if (permission === 'blocked') return void openSettings();
    if (permission === 'denied') await requestLibraryPermission();
    try {
      const picked = await pickFromLibrary({ allowVideos: allowVideoContent, limit: selectionLimit });
      report(picked.map((file) => toFileRecord(file, photoName)));
    } catch (error) {
      showVLErrorBanner({ message: error instanceof Error ? error.message : String(error) });
    }
  });

  const controlColor = isGranted ? colors.foreground : colors.ui2;
  return (
    <SafeAreaScreen>
      <ScreenHeader showDismiss />
      <View style={[styles.finder, !isGranted && styles.closed]}>
        {!isGranted ? (
          <>
            <VLText textStyle="H6" color={colors.foreground} textAlign="center">
              {t('allowBalanceToAccessCamera')}
            </VLText>
            <VLText textStyle="p" color={colors.text2} textAlign="center">
              {`${t('toEnableAccessToggleOnCameraIn')} `}
              <VLText role="link" textStyle="pBold" color={colors.foreground} onPress={() => void openSettings()}>
                {t('account.settings')}
              </VLText>
            </VLText>
          </>
        ) : value ? (
          <Image source={{ uri: value }} resizeMode="cover" style={styles.all} />
        ) : (
          <CameraView ref={camera} facing={side} mute onCameraReady={() => setIsReady(true)} style={styles.all} />
        )}
      </View>
      <VLText textStyle="H6" color={controlColor} textAlign="center" style={{ marginHorizontal: horizontalMargin }}>
        {t(textTranslationKey)}
      </VLText>
      <View style={styles.controls}>
        <Touchable
          aria-label={t('photoLibrary')}
          aria-hidden={!showPhotoLibrary}
          disabled={!showPhotoLibrary}
          onPress={() => void openLibrary()}
          style={[styles.control, !showPhotoLibrary && styles.invisible]}
        >
          <Icon name="PhotoLibrary" size={32} color={colors.foreground} />
        </Touchable>
        <Touchable aria-label={t('takePhoto')} disabled={!isGranted || !isReady} onPress={() => void takePhoto()}>
          <Shutter color={controlColor} />
        </Touchable>
        <Touchable
          aria-label={t('switchCamera')}
          aria-hidden={!showChangeCamera}
          disabled={!isGranted || !showChangeCamera}
          onPress={() => setSide(side === 'back' ? 'front' : 'back')}
          style={[styles.control, !showChangeCamera && styles.invisible]}
        >
          <Icon name="Camera" size={32} color={controlColor} />
        </Touchable>
      </View>
    </SafeAreaScreen>
  );
}

const createStyles = (colors: ThemeColors) =>
  StyleSheet.create({
    all: { flex: 1, alignSelf: 'stretch' },
    finder: {
      flex: 1,
      marginHorizontal: space[16],
      marginBottom: space[24],
      borderRadius: radius.card,
      overflow: 'hidden',
      backgroundColor: colors.rules,
    },
    closed: {
      justifyContent: 'center',
      gap: space[8],
      padding: space[32],
      borderWidth: 1,
      borderColor: colors.ui1,
      backgroundColor: colors.background,
    },
    controls: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      marginHorizontal: 40,
      marginVertical: space[24],
    },
    control: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
    invisible: { opacity: 0 },
  });
