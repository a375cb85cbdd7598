import { useVideoPlayer, VideoView } from 'expo-video';
import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { VideoIcon } from '../../images/VideoIcon.tsx';
import { Button } from '../buttons/Button.tsx';
import { useLocale } from '../locale/context.ts';
import { PromptModalTextButton } from '../modals/PromptModalTextButton.tsx';
import { SafeAreaScreen } from '../screens/SafeAreaScreen.tsx';
import { VLText } from '../text/VLText.tsx';
import type { ThemeColors } from '../theme/palettes.ts';
import { space } from '../theme/space.ts';
import { useThemedStyles } from '../theme/useThemedStyles.ts';
import { useDisableDismiss } from '../utils/useDisableDismiss.ts';

export interface PhotoCheckProps {
  onNext: () => void;
  onRetakePhoto: () => void;
  buttonTextTranslationKey?: string;
  /** The file is on its way: it can be neither left nor taken anew. */
  loading?: boolean;
  /** A film can be played back. Else it shows its first picture alone. */
  canPlay?: boolean;
}

interface Props extends PhotoCheckProps {
  uri: string;
  isVideo: boolean;
  title: string;
  retakeText: string;
  /** Over the file. */
  children?: ReactNode;
}

/** A file large, and the question whether it will do. */
export function PhotoCheckPage({
  uri,
  isVideo,
  title,
  retakeText,
  onNext,
  onRetakePhoto,
  buttonTextTranslationKey = 'form.next',
  loading = false,
  canPlay = false,
  children,
}: Props) {
  const [styles, colors] = useThemedStyles(createStyles);
  const { t } = useLocale();
  // The flow must forget the old photo, so there is no other way back.
  useDisableDismiss(true, loading ? undefined : onRetakePhoto);
  return (
    <SafeAreaScreen setInsets={{ bottom: true }}>
      <View style={styles.file}>
        {isVideo ? (
          <Film uri={uri} canPlay={canPlay} />
        ) : (
          <Image source={{ uri }} resizeMode="cover" style={styles.all} />
        )}
        {children}
      </View>
      <VLText role="heading" textStyle="H4" color={colors.foreground} textAlign="center" style={styles.title}>
        {title}
      </VLText>
      <VLText textStyle="p" color={colors.text2} textAlign="center" style={styles.text}>
        {t('pleaseMakeSureEverythingIsClearAndLegible')}
      </VLText>
      <PromptModalTextButton text={retakeText} disabled={loading} onPress={onRetakePhoto} />
      <View style={styles.button}>
        <Button loading={loading} onPress={onNext}>
          {t(buttonTextTranslationKey)}
        </Button>
      </View>
    </SafeAreaScreen>
  );
}

export function Film({ uri, canPlay = false }: { uri: string; canPlay?: boolean }) {
  const [styles] = useThemedStyles(createStyles);
  const player = useVideoPlayer(uri);
  return (
    <>
      <VideoView player={player} nativeControls={canPlay} contentFit="cover" style={styles.all} />
      {!canPlay && (
        <View style={styles.mark}>
          <VideoIcon />
        </View>
      )}
    </>
  );
}

const createStyles = (colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    all: { flex: 1 },
    file: { flex: 1, backgroundColor: colors.rules },
    mark: { position: 'absolute', right: space[16], bottom: space[16] },
    title: { marginTop: space[24], marginHorizontal: 40 },
    text: { marginTop: space[8], marginHorizontal: 40 },
    button: { height: small ? 52 : 64, marginHorizontal: 40, marginBottom: space[16] },
  });
