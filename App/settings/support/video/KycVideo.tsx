import { useRef, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { requestMicrophonePermission } from '../../../device/camera.ts';
import type { FileRecord } from '../../../device/files.ts';
import { openSettings } from '../../../device/links';
import { VideoCamera, type VideoRecorder } from '../../../device/VideoCamera';
import { Touchable } from '../../../ui/buttons/Touchable.tsx';
import { useLocale } from '../../../ui/locale/context.ts';
import { CameraPage, type CameraPageProps, useCamera } from '../../../ui/pages/CameraPage.tsx';
import { toFileRecord } from '../../../ui/pages/fileRecords.ts';
import { Film } from '../../../ui/pages/PhotoCheckPage.tsx';
import { VLText } from '../../../ui/text/VLText.tsx';
import { space } from '../../../ui/theme/space.ts';
import { useThemeColors } from '../../../ui/theme/useThemeColors.ts';
import { useAsyncCallbackWithLock } from '../../../ui/utils/useAsyncCallbackWithLock.ts';
import { RecordButtonIcon } from './RecordButtonIcon.tsx';

interface Props extends CameraPageProps {
  onChange: (file: FileRecord) => void;
  /** The film already taken: shown in place of the camera. */
  value?: string;
  /** To be read aloud. */
  videoMessageText?: string;
}

/** Films the user, who reads a text aloud. */
export function KycVideo({
  onChange,
  value,
  videoMessageText,
  horizontalMargin = 40,
  initialCameraType = 'front',
  ...page
}: Props) {
  const { down, foreground, ui2 } = useThemeColors();
  const { t } = useLocale();
  const recorder = useRef<VideoRecorder>(null);
  const [isReady, setIsReady] = useState(false);
  const [isRecording, setIsRecording] = useState(false);
  const camera = useCamera(initialCameraType, ([film]) => film && onChange(film));

  const film = useAsyncCallbackWithLock(async () => {
    if (value) return;
    const microphone = await requestMicrophonePermission();
    if (microphone === 'blocked') return void openSettings();
    const report = camera.begin();
    setIsRecording(true);
    const taken = await recorder.current?.record().catch(() => undefined);
    setIsRecording(false);
    if (!taken) return camera.fail();
    report([toFileRecord(taken, page.photoName)]);
  });
  return (
    <CameraPage
      {...page}
      camera={camera}
      library={{ onlyVideos: true }}
      isRecording={isRecording}
      picture={
        value ? (
          <Film uri={value} />
        ) : (
          <VideoCamera ref={recorder} facing={camera.side} onReady={() => setIsReady(true)} />
        )
      }
      shutter={
        <Touchable
          aria-label={t(isRecording ? 'stopRecording' : 'recordVideo')}
          disabled={!camera.isGranted || !isReady}
          onPress={() => (isRecording ? recorder.current?.stop() : void film())}
        >
          <RecordButtonIcon isRecording={isRecording} color={camera.isGranted ? down : ui2} />
        </Touchable>
      }
    >
      <ScrollView
        persistentScrollbar
        style={styles.message}
        contentContainerStyle={{ marginHorizontal: horizontalMargin }}
      >
        <VLText textStyle="p" color={camera.isGranted ? foreground : ui2} textAlign="center">
          {videoMessageText}
        </VLText>
      </ScrollView>
    </CameraPage>
  );
}

const styles = StyleSheet.create({ message: { flex: 1, marginTop: space[16] } });
