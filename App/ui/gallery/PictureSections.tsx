/*
 * Lays out the app's drawn pictures in five groups: small pictures, brand marks, themed
 * illustrations, promotion cards and whole screens. The groups share no state, and those that need
 * theme colours call the hook for themselves. Ground paints a coloured box behind pictures, while
 * the fixed boxes in the styles at the end give many of the larger ones the room they are drawn
 * in. Order in the tree matters throughout, because a later sibling is painted over an earlier
 * one.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { CardGradientBackground } from '../../images/CardGradientBackground.tsx';
import { CardStackIllustration } from '../../images/CardStackIllustration.tsx';
import { OnboardingBackground } from '../../images/OnboardingBackground.tsx';
import * as pictures from '../../images/pictures.tsx';
import { ReferFriendIllustration } from '../../images/ReferFriendIllustration.tsx';
import { SwipeCardIllustration } from '../../images/SwipeCardIllustration.tsx';
import { type IllustrationName, ThemedIllustration } from '../../images/ThemedIllustration.tsx';
import { TradeArrowsBackground } from '../../images/TradeArrowsBackground.tsx';
import { TradeZerosBackground } from '../../images/TradeZerosBackground.tsx';
import { ScreenBackdrop } from '../screens/ScreenBackdrop.tsx';
import { VLText } from '../text/VLText.tsx';
import { nightColors } from '../theme/palettes.ts';
import { edge, radius, space } from '../theme/space.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';
import { Line, Section } from './Section.tsx';

/** What a picture lies on where it is used. */
const Ground = ({ color, children }: { color: string; children: ReactNode }) => (
  <View style={[styles.ground, { backgroundColor: color }]}>
    <Line>{children}</Line>
  </View>
);

/** Each picture at the sizes and on the grounds of its screens. */
export function PictureSections() {
  // The groups appear from top to bottom in this order. Each takes no props, so one can be moved
  // or removed without touching the others.
  return (
    <>
      <SmallPictures />
      <Marks />
      <Themed />
      <Promotions />
      <Screens />
    </>
  );
}

/**
 * Pictures drawn here without props show their own default size and colour. The others are given
 * theme colours, so they change along with the theme.
 */
function SmallPictures() {
  const colors = useThemeColors();
  // Taken out of the module object so that they can be written as plain JSX tags. The pictures
  // further down are written as pictures.Name, which JSX accepts as well.
  const { CircledHourGlass, ErrorIcon, FaceID, Fingerprint, TouchID, Arrow, Shutter, VideoIcon } = pictures;
  const { LeftArrowThin, RightArrowThin, NotificationBadge, ToggleButton } = pictures;
  // ErrorIcon is drawn twice, bare and on a coloured ground, to be compared on both. SearchDoc
  // lies on the night palette's background, taken straight from that palette, so its ground stays
  // the same in either theme; the other grounds here come from the hook.
  return (
    <>
      <Section title="Result pages">
        <Line>
          <CircledHourGlass />
          <ErrorIcon />
        </Line>
      </Section>
      <Section title="Prompts">
        <Ground color={colors.rules}>
          <ErrorIcon />
          <FaceID />
          <Fingerprint />
          <TouchID />
        </Ground>
      </Section>
      <Section title="Steps in the phone's settings">
        <Line>
          <View style={styles.step}>
            <NotificationBadge />
          </View>
          <View style={styles.step}>
            <ToggleButton />
          </View>
        </Line>
      </Section>
      <Section title="Controls">
        <Line>
          <Shutter />
          <Shutter color={colors.ui2} />
          <Ground color={colors.up}>
            <Arrow color={colors.foreground2} width={33} height={28} />
            <Arrow color={colors.foreground2} width={28} height={24} />
          </Ground>
          <Ground color={colors.color6}>
            <LeftArrowThin />
            <VideoIcon />
            <RightArrowThin />
          </Ground>
        </Line>
      </Section>
      <Section title="Rows of the wallet">
        <Line>
          <pictures.SwipeCardIcon />
          <pictures.NftWalletIcon />
        </Line>
      </Section>
      <Section title="In no screen yet">
        <Line>
          <pictures.Avatar />
          <pictures.CircledCheckmark fillColor={colors.foreground} />
          <pictures.EmailCheck />
          <pictures.Invest />
          <pictures.PhoneMoney />
          <pictures.Rocket />
          <pictures.EmailSent />
          <Ground color={nightColors.background}>
            <pictures.SearchDoc />
          </Ground>
        </Line>
      </Section>
    </>
  );
}

function Marks() {
  // The first colour fills the lettering of the two logos that lie straight on the page; the
  // second paints the ground under the last logo.
  const { foreground, color3 } = useThemeColors();
  const { TovraIcon, TovraUSIcon, TovraLogo, TovraUSLogo, TovraLogoUS, VellarinLogo } = pictures;
  // Each icon appears at its default size, then at heights of 28, 24 and 20 with no width given,
  // and last with both sides set to 20 by 18. The key is the component function's own name, so the
  // two icons must be named functions with different names, or their keys would clash.
  return (
    <Section title="Brand marks">
      {[TovraIcon, TovraUSIcon].map((Icon) => (
        <Line key={Icon.name}>
          <Icon />
          <Icon height={28} />
          <Icon height={24} />
          <Icon height={20} />
          <Icon width={20} height={18} />
        </Line>
      ))}
      <Line>
        <TovraLogo textColor={foreground} />
        <TovraUSLogo textColor={foreground} />
      </Line>
      <Ground color={nightColors.background}>
        <VellarinLogo />
        <VellarinLogo width="200" height="41" />
        <TovraLogo width={190} height={58} />
      </Ground>
      <Ground color={color3}>
        <TovraLogoUS />
      </Ground>
    </Section>
  );
}

/**
 * The annotation checks each string against the known illustrations, so a misspelt name fails
 * here. Without it the array would be string[], which the name prop wouldn't accept.
 */
const tradeIcons: IllustrationName[] = ['Buy', 'Sell', 'Fee', 'Transfer'];
/**
 * Kept apart from the trade icons because these are drawn as large squares inside bordered boxes,
 * not as a row of height 30.
 */
const chartFaces: IllustrationName[] = ['CandlestickChart', 'LineChart'];

/**
 * The illustrations are asked for by name through one component and get no colour from here, only
 * sizes.
 */
function Themed() {
  // On a window 370 wide this gives a square of 200. Two of those and the gap of 10 need 410, so
  // each square is wider than its box, which centres it and cuts off both sides. The hook also
  // renders again when the window changes, so the squares follow a rotation.
  const face = useWindowDimensions().width / 1.85;
  // The two pictures at 100% take their width from the section, and isWide drops its side margins
  // so that they reach both edges. The splash picture is given no size of its own, so its wrapper
  // sets the height.
  return (
    <>
      <Section title="Trades">
        <Line>
          {tradeIcons.map((name) => (
            <ThemedIllustration key={name} name={name} height={30} />
          ))}
        </Line>
      </Section>
      <Section title="Charts">
        <View style={styles.faces}>
          {chartFaces.map((name) => (
            <View key={name} style={styles.face}>
              <ThemedIllustration name={name} width={face} height={face} />
            </View>
          ))}
        </View>
      </Section>
      <Section title="Not listed" isWide>
        <ThemedIllustration name="CoinDetailHeaderPlaceholder" width="100%" />
        <ThemedIllustration name="VolumePlaceHolder" width="100%" />
      </Section>
      <Section title="Announcement" isWide>
        <View style={styles.announcement}>
          <ThemedIllustration name="OnboardingSplash" />
        </View>
      </Section>
    </>
  );
}

/**
 * Both cards use one frame of fixed height and differ in what lies behind the content: a flat
 * theme colour in the first, a gradient picture in the second.
 */
function Promotions() {
  const { color4, foreground2 } = useThemeColors();
  // The coins come before the words in the tree, so the words are painted on top where the two
  // meet. In the second card the gradient fills the frame absolutely and comes first, which puts
  // it behind the cards without taking space from them. The card stack is drawn twice without
  // props, so only the boxes around it differ, 80 by 50 and 64 by 36.
  return (
    <>
      <Section title="Promotion cards">
        <View style={[styles.promotion, { backgroundColor: color4 }]}>
          <View style={styles.coins}>
            <ReferFriendIllustration />
          </View>
          <VLText textStyle="H5" color={foreground2}>
            Words stand before the coins and are read first
          </VLText>
        </View>
        <View style={styles.promotion}>
          <View style={StyleSheet.absoluteFill}>
            <CardGradientBackground />
          </View>
          <Line>
            <View style={styles.cards}>
              <CardStackIllustration />
            </View>
            <View style={styles.compactCards}>
              <CardStackIllustration />
            </View>
          </Line>
        </View>
      </Section>
      <Section title="New card numbers" isWide>
        <View style={styles.newCard}>
          <SwipeCardIllustration />
        </View>
      </Section>
    </>
  );
}

/** A phone's screen, with the panel that covers most of a shared trade. */
function Phone({
  children,
  hasPanel = true,
  ...backdrop
}: ComponentProps<typeof ScreenBackdrop> & { hasPanel?: boolean }) {
  // The panel takes the theme's background, while the variant in the remaining props is left to
  // ScreenBackdrop. hasPanel is taken out beforehand so that it isn't passed on with them.
  const { background } = useThemeColors();
  // The panel follows the children so that it covers them. With the frame 844 high and the panel
  // 130 from the top and 110 from the bottom, the panel is 604 high, and the picture shows only
  // around its edges.
  return (
    <View style={styles.phone}>
      <ScreenBackdrop {...backdrop}>
        {children}
        {hasPanel && <View style={[styles.panel, { backgroundColor: background }]} />}
      </ScreenBackdrop>
    </View>
  );
}

/**
 * Four screens one below another, each of full height, so this group is by far the longest to
 * scroll through.
 */
function Screens() {
  const { foreground2 } = useThemeColors();
  // The second screen reuses the arrows of the first, turned by half a circle; the wrapper fills
  // the screen so that the turn is about its centre. The last one switches the panel off, because
  // the panel would start at 130 and cover the headline, which begins at 260.
  return (
    <Section title="Whole screens" isWide>
      <Phone variant="primary">
        <View style={StyleSheet.absoluteFill}>
          <TradeArrowsBackground />
        </View>
      </Phone>
      <Phone variant="secondary">
        <View style={[StyleSheet.absoluteFill, styles.upsideDown]}>
          <TradeArrowsBackground />
        </View>
      </Phone>
      <Phone variant="grey">
        <View style={StyleSheet.absoluteFill}>
          <TradeZerosBackground />
        </View>
      </Phone>
      <Phone variant="purple" hasPanel={false}>
        <OnboardingBackground style={styles.wallpaper} />
        <VLText textStyle="H3" color={foreground2} textAlign="center" style={styles.headline}>
          A headline is easy to read on the coins
        </VLText>
      </Phone>
    </Section>
  );
}

/**
 * The clipping on promotion, face and phone is needed because their pictures may reach past the
 * frame. The coins start at 70% of the card's width, 210 on a card 300 wide, and whatever runs
 * over the right edge is cut. wallpaper is absolute so that it takes no room in the column;
 * otherwise the headline's top margin would be counted from the end of the picture.
 */
const styles = StyleSheet.create({
  ground: { padding: space[16], borderRadius: radius.card },
  step: { width: 55, alignItems: 'center' },
  faces: { flexDirection: 'row', gap: 10 },
  face: {
    flex: 1,
    alignItems: 'center',
    paddingTop: 30,
    backgroundColor: 'black',
    borderWidth: 1,
    borderColor: '#626262',
    borderRadius: 10,
    overflow: 'hidden',
  },
  announcement: { height: 330, marginHorizontal: edge.coin },
  promotion: { height: 240, paddingTop: 36, paddingHorizontal: 24, borderRadius: 12, overflow: 'hidden' },
  coins: { position: 'absolute', top: 0, left: 0, marginLeft: '70%' },
  cards: { width: 80, height: 50 },
  compactCards: { width: 64, height: 36 },
  newCard: { height: 400 },
  phone: { height: 844, overflow: 'hidden' },
  upsideDown: { transform: [{ rotate: '180deg' }] },
  panel: { position: 'absolute', top: 130, bottom: 110, left: 40, right: 40, borderRadius: radius.card },
  wallpaper: { position: 'absolute' },
  headline: { marginTop: 260, marginHorizontal: edge.text },
});
