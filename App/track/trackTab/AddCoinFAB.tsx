import { StyleSheet } from 'react-native';
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useAppSelector } from '../../core/store/hooks.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { lift } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { selectPortfolioColorArrayByIdThunk, selectPortfolioIds } from '../portfolios/selectors.ts';
import { getPortfolioCardColor } from './cardColor.ts';

interface Props {
  /** The pager's position in pages. Without one the button stands as it does at rest. */
  animatedValue?: SharedValue<number>;
  disabled?: boolean;
}

const clear = '#00000000';

/** Adds a coin. It has the colour of the portfolio on screen, and blends into the next one's during a swipe. */
export function AddCoinFAB({ animatedValue, disabled }: Props) {
  const colors = useThemeColors();
  const { t } = useLocale();
  const portfolioIds = useAppSelector(selectPortfolioIds);
  const getColorArray = useAppSelector(selectPortfolioColorArrayByIdThunk);
  const cardColors = portfolioIds.map((portfolioId) => getPortfolioCardColor(portfolioId, getColorArray, colors));
  // Without a portfolio there is nothing to add a coin to.
  if (!cardColors.length) return null;
  // The last layer belongs to the page that creates a portfolio.
  const layers = [...cardColors, clear];
  return (
    <Touchable
      aria-label={t('track.addCoin')}
      disabled={disabled}
      onPress={() => mainNav.navigate('Modal_AddCoinStack')}
      style={styles.button}
    >
      {layers.map((color, index) => (
        <Layer
          // biome-ignore lint/suspicious/noArrayIndexKey: a layer is the place of a page.
          key={index}
          color={color}
          iconColor={index === layers.length - 1 ? clear : colors.foreground2}
          index={index}
          position={animatedValue}
        />
      ))}
    </Touchable>
  );
}

interface LayerProps {
  color: string;
  iconColor: string;
  index: number;
  position?: SharedValue<number>;
}

function Layer({ color, iconColor, index, position }: LayerProps) {
  const fading = useAnimatedStyle(() => ({
    opacity: position ? interpolate(position.get(), [index - 1, index, index + 1], [0, 1, 0], 'clamp') : 1,
  }));
  return (
    <Animated.View style={[styles.disc, color !== clear && lift, { backgroundColor: color }, fading]}>
      <Icon name="plus" size={24} color={iconColor} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  button: { position: 'absolute', right: 20, bottom: 20, width: 56, height: 56, zIndex: 1 },
  disc: { ...StyleSheet.absoluteFill, borderRadius: 28, alignItems: 'center', justifyContent: 'center' },
});
