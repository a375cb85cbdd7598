import { StyleSheet, View } from 'react-native';
import { useYieldEnabledJurisdiction } from '../../core/region/gates.ts';
import { selectHideBalancesMode } from '../../core/settings/selectors.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectAccount } from '../../core/tovraUser/selectors.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { useOpenHelpArticle } from '../../shell/open/useOpenHelpArticle.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { PRICE_FALLBACK_SYMBOL } from '../../ui/price/currencySign.ts';
import { DenominatedPrice } from '../../ui/price/DenominatedPrice.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { radius, space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { useNavToEnableYield } from '../useNavToEnableYield.ts';
import { selectUserYieldEnabled, useHighestYield, useTotalEarned } from '../yield/selectors.ts';
import { EARNING_ARTICLE } from './articles.ts';

/** Beside the wallet's total: what it has earned, or could earn. */
export function YieldBox() {
  const [styles, { foreground, text2 }] = useThemedStyles(createStyles);
  const { t } = useLocale();
  const isAllowed = useYieldEnabledJurisdiction();
  const isBorrowing = useAppSelector((state) => !!selectAccount(state)?.spotMarginEnabled);
  const isEarning = useAppSelector(selectUserYieldEnabled);
  if (!isAllowed) return null;
  if (isBorrowing)
    return (
      <View style={styles.box}>
        <VLText textStyle="xs" color={text2}>
          {t('yield.yieldIsDisabled')}
        </VLText>
      </View>
    );
  return isEarning ? <Earned foreground={foreground} text2={text2} /> : <Offer />;
}

function Earned({ foreground, text2 }: Pick<ThemeColors, 'foreground' | 'text2'>) {
  const [styles] = useThemedStyles(createStyles);
  const { t } = useLocale();
  const isHidden = useAppSelector(selectHideBalancesMode);
  const total = useTotalEarned();
  const openHelp = useOpenHelpArticle(EARNING_ARTICLE);
  const figure = { textStyle: 'pBold', color: foreground, numberOfLines: 1, adjustsFontSizeToFit: true } as const;
  return (
    <View style={styles.box}>
      <Touchable
        role="link"
        onPress={openHelp}
        hitSlop={{ top: 12, left: 12, right: 12, bottom: 0 }}
        style={styles.label}
      >
        <VLText textStyle="xs" color={text2} numberOfLines={1}>
          {t('yield.totalEarned')}
        </VLText>
        <Icon name="info" size={10} color={text2} />
      </Touchable>
      {isHidden ? (
        <VLText {...figure}>{PRICE_FALLBACK_SYMBOL}</VLText>
      ) : (
        <Touchable
          role="link"
          onPress={() => mainNav.navigate('YieldEarnedSummary')}
          hitSlop={{ top: 0, left: 12, right: 12, bottom: 16 }}
        >
          <VLText {...figure}>
            <DenominatedPrice useAbbreviation={false}>{total}</DenominatedPrice>
          </VLText>
        </Touchable>
      )}
    </View>
  );
}

function Offer() {
  const [styles, { foreground2 }] = useThemedStyles(createStyles);
  const { t } = useLocale();
  const rate = useHighestYield();
  const enable = useNavToEnableYield();
  if (rate === undefined) return null;
  return (
    <Touchable onPress={enable} style={[styles.box, styles.offer]}>
      <VLText textStyle="xsBold" color={foreground2} textAlign="center">
        {t('yield.earnRateOnYourFunds', { rate })}
      </VLText>
    </Touchable>
  );
}

const createStyles = ({ rules, yield2 }: ThemeColors) =>
  StyleSheet.create({
    box: {
      width: 130,
      minHeight: 52,
      justifyContent: 'center',
      gap: 2,
      paddingHorizontal: space[12],
      paddingVertical: space[8],
      borderRadius: radius.chip,
      backgroundColor: rules,
    },
    offer: { backgroundColor: yield2 },
    label: { flexDirection: 'row', alignItems: 'center', gap: space[4] },
  });
