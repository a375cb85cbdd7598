/*
 * Draws an NFT's image in a rounded square, with its name centred below in at most three lines.
 * The record may be undefined: the square then still holds its place with its own background, and
 * the name stays empty.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { LoadingIndicator } from '../ui/controls/LoadingIndicator.tsx';
import { VLText } from '../ui/text/VLText.tsx';
import { height } from '../ui/theme/screen.ts';
import { radius, space } from '../ui/theme/space.ts';
import { useThemeColors } from '../ui/theme/useThemeColors.ts';
import type { NftRecord } from './types.ts';

/** What an order is about: large, with its name. */
export function NftPicture({ nft, size = height <= 667 ? 170 : 300 }: { nft: NftRecord | undefined; size?: number }) {
  const { foreground, rules } = useThemeColors();
  // Starts true only when there is an image to wait for. `onLoadEnd` comes after success and
  // failure alike, so a broken image also ends the indicator.
  const [isLoading, setIsLoading] = useState(!!nft?.imageUrl);
  const box = { width: size, height: size, borderRadius: radius.chip, backgroundColor: rules };
  return (
    <View style={styles.nft}>
      <View>
        <Image aria-hidden source={{ uri: nft?.imageUrl }} onLoadEnd={() => setIsLoading(false)} style={box} />
        <LoadingIndicator loading={isLoading} />
      </View>
      <VLText textStyle="H6" color={foreground} textAlign="center" numberOfLines={3}>
        {nft?.name}
      </VLText>
    </View>
  );
}

const styles = StyleSheet.create({ nft: { alignItems: 'center', gap: space[12], margin: space[16] } });
