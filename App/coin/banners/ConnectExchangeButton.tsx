import { type NavigationProp, type ParamListBase, StackActions } from '@react-navigation/native';
import { use } from 'react';
import { Image, StyleSheet } from 'react-native';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { VLEvent } from '../../core/analytics/events.ts';
import { selectVfsMediaBaseUrl } from '../../core/config/selectors.ts';
import { lookUp } from '../../core/data.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectThunkGetExchangeById } from '../../markets/exchanges/selectors.ts';
import { selectSelectedPortfolioId } from '../../track/portfolios/selectors.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { heights, radius, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { CoinViewContext } from '../coinView/CoinViewContext.ts';
import { connectExchangeInfo } from './connectExchangeInfo.ts';
import { GradientFillButton } from './GradientFillButton.tsx';

interface Props {
  navigation: NavigationProp<ParamListBase>;
  getActionButtonProperties: () => Record<string, unknown>;
}

/** Invites to have transactions imported: from the exchange in view where that is known, else from any. */
export function ConnectExchangeButton({ navigation, getActionButtonProperties }: Props) {
  const { exchangeId } = use(CoinViewContext);
  const { foreground2, gradientFill01 } = useThemeColors();
  const { tLegacy } = useLocale();
  const exchange = useAppSelector((state) => selectThunkGetExchangeById(state)(exchangeId));
  const portfolioId = useAppSelector(selectSelectedPortfolioId);
  const mediaUrl = useAppSelector(selectVfsMediaBaseUrl);
  const info = lookUp(connectExchangeInfo, exchange?.slug);

  const press = () => {
    const stack = { dismissible: true, portfolioId };
    const details = { screen: 'Connection Details', initial: false, params: { exchangeId, portfolioId } };
    navigation.dispatch(StackActions.push('Modal_ExchangeConnectionStack', { ...stack, ...(info && details) }));
    AnalyticsLegacy.logEvent(VLEvent.COINVIEW_ACTION_BUTTON_TAP, getActionButtonProperties());
  };

  if (!info)
    return (
      <GradientFillButton fill={gradientFill01} width="100%" textStyle="pBold" onPress={press}>
        {tLegacy('automatically_sync')}
      </GradientFillButton>
    );
  return (
    <Touchable onPress={press} style={[styles.branded, { backgroundColor: info.color }]}>
      <Image aria-hidden resizeMode="contain" source={{ uri: `${mediaUrl}/${info.logo}` }} style={styles.logo} />
      <VLText textStyle="pBold" color={foreground2} numberOfLines={1} adjustsFontSizeToFit minimumFontScale={0.7}>
        {tLegacy('connect_exchange_to_sync', { exchange: exchange?.name ?? '' })}
      </VLText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  branded: {
    height: heights.button,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space[8],
    paddingHorizontal: space[16],
    borderRadius: radius.button,
  },
  logo: { width: 18, height: 18 },
});
