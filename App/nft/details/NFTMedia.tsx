import { useIsFocused } from '@react-navigation/native';
import { useEvent } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, useState } from 'react';
import { Image, Platform, StyleSheet, View } from 'react-native';
import { WebView } from '../../device/WebView';
import { VideoIcon } from '../../images/VideoIcon.tsx';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { LoadingIndicator } from '../../ui/controls/LoadingIndicator.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { windowDimensions } from '../../ui/theme/screen.ts';
import { edge } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import {
  getMedia,
  getNFTThumbnail,
  type Media,
  useCollectionRequiresHighQualityImg,
  writeFrame,
} from '../rules/media.ts';
import type { NftRecord } from '../types.ts';

const width = windowDimensions.width - 2 * edge.exchange;
const posterHeight = 375;

/** Width divided by height, once it is known. Very high pictures are shown as squares. */
function useAspectRatio(url: string | undefined) {
  const [measured, setMeasured] = useState<{ url: string; ratio: number }>();
  useEffect(() => {
    if (!url) return;
    const end = (ratio: number) => setMeasured({ url, ratio });
    Image.getSize(
      url,
      (across, down) => end(across > 0 && down > 0 ? across / down : 1),
      () => end(1),
    );
  }, [url]);
  const isKnown = !url || measured?.url === url;
  const ratio = isKnown && measured ? measured.ratio : 1;
  return { isKnown, height: width / (ratio > 0.2 ? ratio : 1) };
}

/** The picture, the video or the page that an NFT stands for. Nothing plays before the user wants it to. */
export function NFTMedia({ nft }: { nft: NftRecord | undefined }) {
  const [styles] = useThemedStyles(createStyles);
  const media = getMedia(nft ?? {});
  const { isKnown, height } = useAspectRatio(nft?.imageUrl);
  const quality = useCollectionRequiresHighQualityImg(nft?.collection) ? 98 : undefined;
  const picture = nft && getNFTThumbnail(nft, { height, width, quality });
  const [isLoaded, setIsLoaded] = useState(false);

  if (media) return <MovingMedia key={media.address} media={media} poster={nft?.imageUrl ? picture : undefined} />;
  if (!picture) return <View style={[styles.box, styles.page]} />;
  return (
    <View>
      {isKnown ? (
        <Image
          aria-label={nft?.name}
          source={{ uri: picture }}
          onLoadEnd={() => setIsLoaded(true)}
          style={[styles.box, { height }]}
        />
      ) : (
        <View style={[styles.box, { height }]} />
      )}
      <LoadingIndicator loading={!isKnown || !isLoaded} />
    </View>
  );
}

function MovingMedia({ media: { address, isPage }, poster }: { media: Media; poster: string | undefined }) {
  const [styles] = useThemedStyles(createStyles);
  const [isWanted, setIsWanted] = useState(!poster);
  // What plays is not heard beneath other pages.
  const isInFront = useIsFocused();
  if (!isWanted)
    return (
      <Touchable role="none" onPress={() => setIsWanted(true)}>
        <Image aria-hidden source={{ uri: poster }} style={[styles.box, styles.poster]} />
        <PlayButton onPress={() => setIsWanted(true)} />
      </Touchable>
    );
  if (!isPage) return <Video address={address} isPlaying={!!poster} isInFront={isInFront} />;
  return isInFront ? <Page address={address} /> : <View style={[styles.box, styles.page]} />;
}

function PlayButton({ onPress }: { onPress: () => void }) {
  const [styles] = useThemedStyles(createStyles);
  const { t } = useLocale();
  return (
    <View pointerEvents="box-none" style={styles.middle}>
      <Touchable aria-label={t('nft.play')} onPress={onPress} style={styles.play}>
        <VideoIcon />
      </Touchable>
    </View>
  );
}

function Page({ address }: { address: string }) {
  const [styles] = useThemedStyles(createStyles);
  const [isLoaded, setIsLoaded] = useState(false);
  return (
    <View style={[styles.box, styles.page]}>
      <WebView
        source={{ html: writeFrame(address) }}
        isSealed
        allowsInlineMediaPlayback
        bounces={false}
        onLoadEnd={() => setIsLoaded(true)}
        style={styles.clear}
      />
      <LoadingIndicator loading={!isLoaded} />
    </View>
  );
}

function Video({ address, isPlaying, isInFront }: { address: string; isPlaying: boolean; isInFront: boolean }) {
  const [styles] = useThemedStyles(createStyles);
  const player = useVideoPlayer({ uri: `${address}/manifest/video.m3u8`, contentType: 'hls' }, (created) => {
    created.loop = true;
    if (isPlaying) created.play();
  });
  useEffect(() => {
    if (!isInFront) player.pause();
  }, [isInFront, player]);
  const { status } = useEvent(player, 'statusChange', { status: player.status });
  const { isPlaying: plays } = useEvent(player, 'playingChange', { isPlaying: player.playing });
  return (
    <View style={[styles.box, styles.poster]}>
      <VideoView player={player} contentFit="contain" style={styles.video} />
      {Platform.OS === 'android' && !plays && <PlayButton onPress={() => player.play()} />}
      <LoadingIndicator loading={status === 'loading' && !plays} />
    </View>
  );
}

const createStyles = (colors: ThemeColors) =>
  StyleSheet.create({
    box: {
      marginHorizontal: edge.exchange,
      overflow: 'hidden',
      borderRadius: 12,
      backgroundColor: colors.rules,
    },
    page: { height: 330 },
    poster: { height: posterHeight },
    video: { width: '100%', height: '100%' },
    clear: { flex: 1, backgroundColor: 'transparent' },
    middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
    play: {
      width: 60,
      height: 60,
      alignItems: 'center',
      justifyContent: 'center',
      paddingLeft: 4,
      borderRadius: 30,
      backgroundColor: 'rgba(20, 18, 30, 0.72)',
    },
  });
