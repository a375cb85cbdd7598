import { type ComponentRef, type RefObject, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';
import { takeScreenshot } from '../../settings/share/takeScreenshot.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { CheckmarkAnimation } from '../../ui/controls/CheckmarkAnimation.tsx';
import { useForm } from '../../ui/form/useForm.ts';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useDismiss } from '../../ui/utils/DismissContext.ts';
import { useAnnouncement } from '../../ui/utils/useAnnouncement.ts';
import { SIDES } from '../enums.ts';
import type { Prize } from '../quotes/types.ts';
import { PrizeCard } from './PrizeCard.tsx';

interface Look {
  /** Of the card. */
  color?: string;
  filledTextTransKey?: string;
  /** Under the card. */
  subtextTransKey?: string;
}

interface Props extends Look {
  /** The card reads it from the route, which must carry the same. */
  prize?: Prize | null;
  /** A plan was made, and nothing traded. */
  recurringBuyFlow?: boolean;
}

type Screen = RefObject<ComponentRef<typeof View> | null>;

/** The happy end of a trade, with what it has earned. */
export function PrizePage({ prize, recurringBuyFlow, ...look }: Props) {
  const screen: Screen = useRef(null);
  return (
    <SafeAreaScreen ref={screen} setInsets={{ top: true, bottom: 40 }}>
      <ScreenHeader showBackArrow={false} showDismiss dismissArg />
      {prize?.coin ? (
        <PrizeContent {...look} coin={prize.coin} screen={screen} />
      ) : (
        <NoPrizeContent recurringBuyFlow={recurringBuyFlow} />
      )}
    </SafeAreaScreen>
  );
}

function Headline({ children }: { children: string }) {
  const { foreground } = useThemeColors();
  useAnnouncement(children);
  return (
    <VLText role="heading" textStyle="H3" color={foreground} textAlign="center" style={styles.headline}>
      {children}
    </VLText>
  );
}

function NoPrizeContent({ recurringBuyFlow }: Pick<Props, 'recurringBuyFlow'>) {
  const { t } = useLocale();
  const dismiss = useDismiss();
  const [side] = useForm<SIDES | undefined>('side');
  return (
    <>
      <View style={styles.middle}>
        <CheckmarkAnimation size={130} />
        <Headline>{t(recurringBuyFlow ? 'recurring.recurringBuySet' : 'trading.orderFilled')}</Headline>
      </View>
      <View style={styles.button}>
        <Button variant={side === SIDES.SELL ? 'secondary' : 'primary'} onPress={() => dismiss?.(true)}>
          {t('form.done')}
        </Button>
      </View>
    </>
  );
}

const easing = Easing.inOut(Easing.cubic);
const fade = (to: number, duration: number) => withTiming(to, { duration, easing });

/** First the order is confirmed; then the card takes the place of that. */
function PrizeContent({
  coin,
  screen,
  color,
  filledTextTransKey = 'trading.orderFilled',
  subtextTransKey = 'prize.getACoin',
}: Look & { coin: string; screen: Screen }) {
  const { t, tLegacy } = useLocale();
  const { foreground } = useThemeColors();
  const headline = useSharedValue(0);
  const check = useSharedValue(0);
  const confirmation = useSharedValue(1);
  const card = useSharedValue(0);
  const below = useSharedValue(0);

  // Once for each prize.
  useEffect(() => {
    headline.set(fade(1, 1000));
    check.set(fade(1, 2000));
    confirmation.set(withDelay(2000, fade(0, 1000)));
    card.set(withDelay(3000, fade(1, 2000)));
    below.set(withDelay(3000, fade(1, 1000)));
  }, [coin, headline, check, confirmation, card, below]);

  const headlineStyle = useAnimatedStyle(() => ({ opacity: headline.get() }));
  const confirmationStyle = useAnimatedStyle(() => ({ opacity: confirmation.get() }));
  const cardStyle = useAnimatedStyle(() => ({ opacity: card.get() }));
  const belowStyle = useAnimatedStyle(() => ({ opacity: below.get() }));
  return (
    <>
      <View style={styles.stage}>
        <Animated.View pointerEvents="none" style={[StyleSheet.absoluteFill, styles.middle, confirmationStyle]}>
          <CheckmarkAnimation size={130} progress={check} />
          <Animated.View style={headlineStyle}>
            <Headline>{t(filledTextTransKey)}</Headline>
          </Animated.View>
        </Animated.View>
        <Animated.View style={[styles.card, cardStyle]}>
          <PrizeCard color={color} />
        </Animated.View>
      </View>
      <Animated.View style={[styles.below, belowStyle]}>
        <VLText textStyle="p" color={foreground} textAlign="center">
          {t(subtextTransKey)}
        </VLText>
        <Touchable onPress={() => takeScreenshot(screen.current, {})} style={styles.share}>
          <Icon name="shareAndroid" size={24} color={foreground} />
          <VLText textStyle="pBold" color={foreground}>
            {tLegacy('share')}
          </VLText>
        </Touchable>
      </Animated.View>
    </>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', marginHorizontal: space[32] },
  headline: { marginTop: space[32] },
  button: { marginHorizontal: edge.box },
  stage: { flex: 1 },
  card: { flex: 1, marginHorizontal: edge.box },
  below: { alignItems: 'center', gap: space[16], marginTop: space[24], marginHorizontal: edge.text },
  share: { flexDirection: 'row', alignItems: 'center', gap: space[8] },
});
