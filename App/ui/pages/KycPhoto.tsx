import { CameraView } from 'expo-camera';
import { useEffect, useRef, useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { deleteFiles, type FileRecord } from '../../device/files.ts';
import { Shutter } from '../../images/Shutter.tsx';
import { Touchable } from '../buttons/Touchable.tsx';
import { useLocale } from '../locale/context.ts';
import { VLText } from '../text/VLText.tsx';
import { isSmall } from '../theme/screen.ts';
import { space } from '../theme/space.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';
import { useAsyncCallbackWithLock } from '../utils/useAsyncCallbackWithLock.ts';
import { CameraPage, type CameraPageProps, useCamera } from './CameraPage.tsx';

interface Props extends CameraPageProps {
  onChange: (file: FileRecord) => void;
  /** Takes the list when several files were picked. */
  onChangeMultiple?: (files: FileRecord[]) => void;
  /** The photo already taken: shown in place of the camera. */
  value?: string;
  textTranslationKey: string;
  allowVideoContent?: boolean;
  selectionLimit?: number;
}

export function KycPhoto({
  onChange,
  onChangeMultiple,
  value,
  textTranslationKey,
  allowVideoContent = false,
  selectionLimit = 1,
  initialCameraType = 'back',
  horizontalMargin = 91,
  ...page
}: Props) {
  const { foreground, ui2 } = useThemeColors();
  const { t } = useLocale();
  const view = useRef<CameraView>(null);
  const [isReady, setIsReady] = useState(false);
  // The camera goes while a photo is shown, and takes a moment to come back.
  useEffect(() => {
    if (value) setIsReady(false);
  }, [value]);

  const camera = useCamera(initialCameraType, (files) => {
    if (onChangeMultiple && files.length > 1) return onChangeMultiple(files);
    if (files[0]) onChange(files[0]);
    // Nobody keeps what the flow does not take.
    deleteFiles(files.slice(1));
  });
  const takePhoto = useAsyncCallbackWithLock(async () => {
    if (value) return;
    const report = camera.begin();
    // Browsers would make another kind of picture. Phones would make one of the best quality: five times as large, and no
    // easier to read.
    const picture = await view.current?.takePictureAsync({ imageType: 'jpg', quality: 0.9 }).catch(() => undefined);
    // A full iPhone hands over a picture that lies nowhere.
    if (!picture?.uri) return camera.fail();
    report([{ type: 'image/jpeg', uri: picture.uri, name: `${page.photoName}.jpg` }]);
  });

  const color = camera.isGranted ? foreground : ui2;
  return (
    <CameraPage
      {...page}
      camera={camera}
      library={{ allowVideos: allowVideoContent, limit: selectionLimit }}
      picture={
        value ? (
          <Image source={{ uri: value }} resizeMode="cover" style={styles.all} />
        ) : (
          <CameraView ref={view} facing={camera.side} mute onCameraReady={() => setIsReady(true)} style={styles.all} />
        )
      }
      shutter={
        <Touchable
          aria-label={t('takePhoto')}
          disabled={!camera.isGranted || !isReady}
          onPress={() => void takePhoto()}
        >
          <Shutter color={color} />
        </Touchable>
      }
    >
      <VLText
        textStyle="H6"
        color={color}
        textAlign="center"
        style={{
          marginTop: space[24],
          marginHorizontal: isSmall() ? Math.min(horizontalMargin, 60) : horizontalMargin,
        }}
      >
        {t(textTranslationKey)}
      </VLText>
    </CameraPage>
  );
}

const styles = StyleSheet.create({ all: { flex: 1, alignSelf: 'stretch' } });
