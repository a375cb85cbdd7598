import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { requestMicrophonePermission } from '../../../device/camera.ts';
import { deleteFiles, type FileRecord } from '../../../device/files.ts';
import { openSettings } from '../../../device/links';
import { getLibraryPermission, pickFromLibrary, requestLibraryPermission } from '../../../device/photoLibrary.ts';
import { VideoCamera, type VideoRecorder } from '../../../device/VideoCamera';
import { showVLErrorBanner } from '../../../ui/banners/banner.ts';
import { Touchable } from '../../../ui/buttons/Touchable.tsx';
import { ScreenHeader } from '../../../ui/headers/ScreenHeader.tsx';
import { Icon } from '../../../ui/icons/Icon.tsx';
import { useLocale } from '../../../ui/locale/context.ts';
import { toFileRecord } from '../../../ui/pages/fileRecords.ts';
import { useCameraPermission } from '../../../ui/pages/useCameraPermission.ts';
import { SafeAreaScreen } from '../../../ui/screens/SafeAreaScreen.tsx';
import { VLText } from '../../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../../ui/theme/palettes.ts';
import { radius, space } from '../../../ui/theme/space.ts';
import { useThemedStyles } from '../../../ui/theme/useThemedStyles.ts';
import { useAsyncCallbackWithLock } from '../../../ui/utils/useAsyncCallbackWithLock.ts';
import { RecordButtonIcon } from './RecordButtonIcon.tsx';

interface Props {
  onChange: (file: FileRecord) => void;
  photoName: string;
  /** The film already taken: nothing is recorded while there is one. */
  value?: string;
  /** To be read aloud. */
  videoMessageText?: string;
  horizontalMargin?: number;
  initialCameraType?: 'front' | 'back';
  showChangeCamera?: boolean;
  showPhotoLibrary?: boolean;
}

/** Films the user, who reads a text aloud. */
export function KycVideo({
  onChange,
  photoName,
  value,
  videoMessageText,
  horizontalMargin = 40,
  initialCameraType = 'front',
  showChangeCamera = true,
  showPhotoLibrary = true,
}: Props) {
  const [styles, colors] = useThemedStyles(createStyles);
  const { t } = useLocale();
  const camera = useRef<VideoRecorder>(null);
  const [side, setSide] = useState(initialCameraType);
  const [isReady, setIsReady] = useState(false);
  const [isRecording, setIsRecording] = useState(false);
  const isGranted = useCameraPermission();
  const isGone = useRef(false);
  useEffect(() => {
    isGone.current = false;
    return () => {
      isGone.current = true;
    };
  }, []);
  const report = (file: FileRecord) => (isGone.current ? deleteFiles([file]) : onChange(file));

  const film = useAsyncCallbackWithLock(async () => {
    if (value || !isReady) return;
    const microphone = await requestMicrophonePermission();
    if (microphone === 'blocked') return void openSettings();
    setIsRecording(true);
    const uri = await camera.current?.record().catch(() => undefined);
    setIsRecording(false);
    if (uri) report({ type: 'video/mp4', uri, name: `${photoName}.mp4` });
  });
  const openLibrary = useAsyncCallbackWithLock(async () => {
    const permission = await getLibraryPermission();
    if (permission === 'blocked') return void openSettings();
    if (permission === 'denied') await requestLibraryPermission();
    try {
      const [picked] = await pickFromLibrary({ onlyVideos: true });
      if (picked) report(toFileRecord({ ...picked, type: picked.type ?? 'video/mp4' }, photoName));
    } catch (error) {
      showVLErrorBanner({ message: error instanceof Error ? error.message : String(error) });
    }
  });

  const controlColor = isGranted ? colors.foreground : colors.ui2;
  return (
    <SafeAreaScreen>
      <ScreenHeader showDismiss />
      <View style={[styles.finder, !isGranted && styles.closed]}>
        {isGranted ? (
          <VideoCamera ref={camera} facing={side} onReady={() => setIsReady(true)} />
        ) : (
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
        )}
      </View>
      <ScrollView
        persistentScrollbar
        style={styles.message}
        contentContainerStyle={{ marginHorizontal: horizontalMargin }}
      >
        <VLText textStyle="p" color={controlColor} textAlign="center">
          {videoMessageText}
        </VLText>
      </ScrollView>
      <View style={styles.controls}>
        <Touchable
          aria-label={t('photoLibrary')}
          aria-hidden={!showPhotoLibrary}
          disabled={!showPhotoLibrary || isRecording}
          onPress={() => void openLibrary()}
          style={[styles.control, !showPhotoLibrary && styles.invisible]}
        >
          <Icon name="PhotoLibrary" size={32} color={colors.foreground} />
        </Touchable>
        <Touchable
          aria-label={t(isRecording ? 'stopRecording' : 'recordVideo')}
          disabled={!isGranted}
          onPress={() => (isRecording ? camera.current?.stop() : void film())}
        >
          <RecordButtonIcon isRecording={isRecording} color={isGranted ? colors.down : colors.ui2} />
        </Touchable>
        <Touchable
          aria-label={t('switchCamera')}
          aria-hidden={!showChangeCamera}
          disabled={!isGranted || !showChangeCamera || isRecording}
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
    finder: {
      flex: 2,
      marginHorizontal: space[16],
      marginBottom: space[16],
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
    message: { flex: 1 },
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
