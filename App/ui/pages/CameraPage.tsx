import { type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { deleteFiles, type FileRecord } from '../../device/files.ts';
import { openSettings } from '../../device/links';
import { getLibraryPermission, pickFromLibrary, requestLibraryPermission } from '../../device/photoLibrary.ts';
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

type Side = 'back' | 'front';

/** What the pages with a camera let their callers choose. */
export interface CameraPageProps {
  /** Names the files that have no name of their own. */
  photoName: string;
  initialCameraType?: Side;
  showChangeCamera?: boolean;
  showPhotoLibrary?: boolean;
  /** Of the text. */
  horizontalMargin?: number;
}

/** The camera, and the files that come from it or from the library. `take` gets those of one go. */
export function useCamera(initialSide: Side, take: (files: FileRecord[]) => void) {
  const { t } = useLocale();
  const [side, setSide] = useState(initialSide);
  const isGranted = useCameraPermission();
  const isGone = useRef(false);
  useEffect(() => {
    isGone.current = false;
    return () => {
      isGone.current = true;
    };
  }, []);
  const shots = useRef(0);
  /**
   * Gives what takes the files of this press. Nobody keeps those that come after the page was left, or after another shot was
   * begun: while an iPhone fetches a picked photo from the cloud, the camera can be used. Who opens the library has chosen
   * nothing yet, and may still wait for a shot.
   */
  const begin = ({ isShot = true } = {}) => {
    if (isShot) shots.current += 1;
    const shot = shots.current;
    return (files: FileRecord[]) => (isGone.current || shot !== shots.current ? deleteFiles(files) : take(files));
  };
  /** For a press that brought nothing. */
  const fail = () => {
    if (!isGone.current) showVLErrorBanner({ message: t('somethingWentWrongAlert.pleaseTryAgain') });
  };
  return { side, setSide, isGranted, begin, fail };
}

interface Props extends Pick<CameraPageProps, 'photoName' | 'showChangeCamera' | 'showPhotoLibrary'> {
  camera: ReturnType<typeof useCamera>;
  /** What the library offers. */
  library: Parameters<typeof pickFromLibrary>[0];
  /** Meanwhile neither the library opens nor the camera changes. */
  isRecording?: boolean;
  /** What the camera sees, or has taken. Drawn only when it may be used. */
  picture: ReactNode;
  /** What is wanted, with the space above it. */
  children: ReactNode;
  shutter: ReactNode;
}

/** What the camera sees, what is wanted, and the buttons that take it. */
export function CameraPage({
  camera: { side, setSide, isGranted, begin },
  photoName,
  library,
  isRecording = false,
  showChangeCamera = true,
  showPhotoLibrary = true,
  picture,
  children,
  shutter,
}: Props) {
  const [styles, colors] = useThemedStyles(createStyles);
  const { t } = useLocale();
  const openLibrary = useAsyncCallbackWithLock(async () => {
    const permission = await getLibraryPermission();
    if (permission === 'blocked') return void openSettings();
    if (permission === 'denied') await requestLibraryPermission();
    const report = begin({ isShot: false });
    try {
      const picked = await pickFromLibrary(library);
      if (picked.length) report(picked.map((file) => toFileRecord(file, photoName)));
    } catch (error) {
      showVLErrorBanner({ message: error instanceof Error ? error.message : String(error) });
    }
  });
  return (
    <SafeAreaScreen>
      <ScreenHeader showDismiss />
      <View style={[styles.finder, !isGranted && styles.closed]}>
        {isGranted ? (
          picture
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
      {children}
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
        {shutter}
        <Touchable
          aria-label={t('switchCamera')}
          aria-hidden={!showChangeCamera}
          disabled={!isGranted || !showChangeCamera || isRecording}
          onPress={() => setSide(side === 'back' ? 'front' : 'back')}
          style={[styles.control, !showChangeCamera && styles.invisible]}
        >
          <Icon name="Camera" size={32} color={isGranted ? colors.foreground : colors.ui2} />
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
