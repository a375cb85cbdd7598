import { StyleSheet, View } from 'react-native';
import { useOpenHelpArticle } from '../../shell/open/useOpenHelpArticle.ts';
import { GhostButton } from '../../ui/buttons/GhostButton.tsx';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { PRICE_FALLBACK_SYMBOL } from '../../ui/price/currencySign.ts';
import { DenominatedPrice } from '../../ui/price/DenominatedPrice.tsx';
import { DenominationToggle } from '../../ui/price/DenominationToggle.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { tabularLarge } from '../../ui/text/textStyles.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { useCalculatedRate, useTotalEarned } from '../yield/selectors.ts';
import { EARNING_ARTICLE } from './articles.ts';
import { StopEarningPrompt } from './StopEarningPrompt.tsx';
import { YieldEarnedList } from './YieldEarnedList.tsx';

/** What the user's balances have earned, and what they earn now. */
export function YieldEarnedSummary() {
  const { foreground, text2, text3, yield1 } = useThemeColors();
  const { t, formatNumber } = useLocale();
  const leave = useLeaveScreen();
  const total = useTotalEarned();
  const ownRate = useCalculatedRate();
  const rate =
    ownRate === undefined ? undefined : formatNumber(ownRate, { minimumFractionDigits: 1, maximumFractionDigits: 1 });
  const openHelp = useOpenHelpArticle(EARNING_ARTICLE);
  const [isAsked, ask, close] = useModalState();
  return (
    <SafeAreaScreen>
      <ScreenHeader title={t('yield.totalEarned')} />
      <View style={styles.figures}>
        <DenominationToggle style={styles.figure}>
          <VLText textStyle="H3" color={foreground} numberOfLines={1} adjustsFontSizeToFit style={tabularLarge}>
            <DenominatedPrice useAbbreviation={false}>{total}</DenominatedPrice>
          </VLText>
        </DenominationToggle>
        <Touchable role="link" onPress={openHelp} style={styles.line}>
          <VLText textStyle="small" color={text2}>
            {t('yield.annualPercentageYield')}
          </VLText>
          <Icon name="info" size={12} color={text3} />
        </Touchable>
        <VLText textStyle="H5" color={yield1}>
          {rate === undefined ? PRICE_FALLBACK_SYMBOL : `${rate}%`}
        </VLText>
      </View>
      <YieldEarnedList />
      <View style={styles.button}>
        <GhostButton textStyle={{ color: foreground }} onPress={ask}>
          {t('yield.stopEarningYieldOnASsets')}
        </GhostButton>
      </View>
      <StopEarningPrompt visible={isAsked} rate={rate ?? PRICE_FALLBACK_SYMBOL} close={close} onStop={leave} />
    </SafeAreaScreen>
  );
}

const styles = StyleSheet.create({
  figures: { gap: space[4], paddingHorizontal: edge.text, paddingVertical: space[16] },
  figure: { alignSelf: 'flex-start', maxWidth: '100%' },
  line: { alignSelf: 'flex-start', flexDirection: 'row', alignItems: 'center', gap: space[4] },
  button: { flexDirection: 'row', marginHorizontal: edge.box, marginVertical: space[16] },
});
