import { Image, Platform, StyleSheet, View } from 'react-native';
import Animated, { Extrapolation, interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { NftWalletIcon } from '../../images/NftWalletIcon.tsx';
import { useOpenUrlInAppBrowser } from '../../shell/open/browser.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import type { GlyphName } from '../../ui/icons/glyphs.ts';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { height } from '../../ui/theme/screen.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';

const isShort = height <= 667;
const isIos = Platform.OS === 'ios';
/** One of three values: for a short screen, for an iPhone, and for all others. */
const pick = <Value,>(short: Value, ios: Value, other: Value) => (isShort ? short : isIos ? ios : other);

const bannerHeight = 133;
const pictureSize = 73;
/** How far the banner goes up. */
const rise = pick(64, 36, 84);
/** What is left of it over a list that was scrolled: the list begins there. */
export const foldedHeight = bannerHeight - rise;
/** Between the top of the list and its first line, so that nothing lies under the picture. */
export const headRoom = rise + pictureSize / 2 + space[24];

/** Values against the scroll offset, straight in between and constant beyond. */
type Way = readonly [offsets: readonly number[], values: readonly number[]];
const ways = {
  banner: [
    [0, pick(76, 42, 95)],
    [0, -rise],
  ],
  dim: [
    [0, 42],
    [1, 0.5],
  ],
  scale: [
    [0, isIos ? 25 : 20],
    [1, 0.5],
  ],
  picture: [
    [0, isIos ? 27 : 22, pick(120, 100, 140)],
    [40, pick(27, 30, 35), pick(-53, -70, -85)],
  ],
  links: [
    [0, pick(105, 100, 130)],
    [0, pick(-108, -100, -130)],
  ],
  title: [
    [0, 140],
    [115, 0],
  ],
  titleOpacity: [
    [0, isIos ? 120 : 160, 200],
    [0, 0, 1],
  ],
  header: [
    [0, 80],
    [100, 8],
  ],
  bannerOrder: [
    [0, 30],
    [5, 6],
  ],
  stripOrder: [
    [0, 30],
    [4, 5],
  ],
  rowOrder: [
    [0, 50],
    [9, 4],
  ],
} as const satisfies Record<string, Way>;

const at = (offset: number, [offsets, values]: Way) => {
  'worklet';
  return interpolate(offset, [...offsets], [...values], Extrapolation.CLAMP);
};
const order = (offset: number, way: Way) => {
  'worklet';
  return Math.round(at(offset, way));
};

const most = isShort ? 19 : 28;
const shorten = (text: string) => (text.length > most ? `${text.slice(0, most)}...` : text);

interface Props {
  bannerImage: string | null;
  profileImage: string | null;
  homepageUrl: string;
  twitterUrl: string;
  discordUrl: string;
  text: string;
  goBack: () => void;
  /** How far the list below was scrolled. */
  position: SharedValue<number>;
}

/** Lies over a list, and folds up as that is scrolled. */
export function AnimatedProfileHeader({ bannerImage, profileImage, text, goBack, position, ...links }: Props) {
  const [styles, { foreground }] = useThemedStyles(createStyles);
  const { t } = useLocale();
  const moving = useAnimatedStyle(() => ({ zIndex: order(position.get(), ways.header) }));
  const banner = useAnimatedStyle(() => ({
    zIndex: order(position.get(), ways.bannerOrder),
    opacity: at(position.get(), ways.dim),
    transform: [{ translateY: at(position.get(), ways.banner) }],
  }));
  const strip = useAnimatedStyle(() => ({
    zIndex: order(position.get(), ways.stripOrder),
    transform: [{ translateY: at(position.get(), ways.banner) }],
  }));
  const row = useAnimatedStyle(() => ({ zIndex: order(position.get(), ways.rowOrder) }));
  const picture = useAnimatedStyle(() => ({
    transform: [{ translateY: at(position.get(), ways.picture) }, { scale: at(position.get(), ways.scale) }],
  }));
  const icons = useAnimatedStyle(() => ({ transform: [{ translateY: at(position.get(), ways.links) }] }));
  const title = useAnimatedStyle(() => ({
    opacity: at(position.get(), ways.titleOpacity),
    transform: [{ translateY: at(position.get(), ways.title) }],
  }));
  return (
    <Animated.View pointerEvents="box-none" style={[styles.header, moving]}>
      <Animated.View style={[styles.strip, strip]} />
      <Animated.View style={[styles.banner, banner]}>
        {bannerImage && <Image aria-hidden source={{ uri: bannerImage }} blurRadius={2} style={styles.all} />}
      </Animated.View>
      <Animated.View pointerEvents="box-none" style={[styles.row, row]}>
        <Animated.View style={[styles.picture, picture]}>
          {profileImage ? (
            <Image aria-hidden source={{ uri: profileImage }} style={styles.all} />
          ) : (
            <NftWalletIcon width={32} height={32} />
          )}
        </Animated.View>
        <Animated.View style={[styles.links, icons]}>
          <Link name="website" label={t('nft.website')} size={20} url={links.homepageUrl} />
          <Link name="twitter" label="Twitter" size={20} url={links.twitterUrl} />
          <Link name="Discord" label="Discord" size={23.5} url={links.discordUrl} />
        </Animated.View>
      </Animated.View>
      <Animated.View pointerEvents="none" style={[styles.title, title]}>
        <VLText textStyle="H6" color={foreground} textAlign="center" numberOfLines={1}>
          {shorten(text)}
        </VLText>
      </Animated.View>
      <View style={styles.back}>
        <Touchable aria-label={t('back')} onPress={goBack} style={styles.disc}>
          <Icon name="Arrow" size={24} color={foreground} />
        </Touchable>
      </View>
    </Animated.View>
  );
}

function Link({ name, label, size, url }: { name: GlyphName; label: string; size: number; url: string }) {
  const [styles, { foreground }] = useThemedStyles(createStyles);
  const open = useOpenUrlInAppBrowser(url);
  if (!url) return null;
  return (
    <Touchable role="link" aria-label={label} onPress={open} style={styles.link}>
      <Icon name={name} size={size} color={foreground} />
    </Touchable>
  );
}

const createStyles = (colors: ThemeColors, _small: boolean, insets: { top: number }) =>
  StyleSheet.create({
    all: { width: '100%', height: '100%' },
    header: { position: 'absolute', top: 0, left: 0, right: 0 },
    strip: {
      position: 'absolute',
      top: 0,
      left: 0,
      right: 0,
      height: bannerHeight,
      backgroundColor: colors.background,
    },
    banner: { position: 'absolute', top: 0, left: 0, right: 0, height: bannerHeight, backgroundColor: colors.ui1 },
    // The picture stands on the lower edge of the banner.
    row: {
      position: 'absolute',
      top: bannerHeight - 40 - pictureSize / 2,
      left: edge.exchange,
      right: edge.exchange,
      flexDirection: 'row',
      justifyContent: 'space-between',
    },
    picture: {
      width: pictureSize,
      height: pictureSize,
      alignItems: 'center',
      justifyContent: 'center',
      overflow: 'hidden',
      borderRadius: pictureSize / 2,
      borderWidth: 1,
      borderColor: colors.background,
      backgroundColor: colors.rules,
    },
    links: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: space[16],
      top: 40 + pictureSize / 2 + space[12],
      height: 24,
    },
    link: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center' },
    title: {
      position: 'absolute',
      zIndex: 10,
      top: foldedHeight - 34,
      left: 64,
      right: 64,
    },
    back: { position: 'absolute', zIndex: 11, top: Math.max(insets.top, space[8]), left: edge.box },
    disc: {
      width: 32,
      height: 32,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 16,
      backgroundColor: `${colors.background}66`,
    },
  });
