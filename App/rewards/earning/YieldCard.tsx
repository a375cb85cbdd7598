import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useYieldEnabledJurisdiction } from '../../core/region/gates.ts';
import { selectHideBalancesMode } from '../../core/settings/selectors.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectAccount, selectTovraRegion } from '../../core/tovraUser/selectors.ts';
import { useOpenHelpArticle } from '../../shell/open/useOpenHelpArticle.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { ButtonSize, ButtonVariant } from '../../ui/buttons/types.ts';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { PRICE_FALLBACK_SYMBOL } from '../../ui/price/currencySign.ts';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { VLHairlineWidth } from '../../ui/theme/screen.ts';
import { edge, radius, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { CoinAmount } from '../../wallet/CoinAmount.tsx';
import { useNavToEnableYield } from '../useNavToEnableYield.ts';
import { selectUserYieldEnabled, useCalculatedRate, useEarnedOf, useHighestYield } from '../yield/selectors.ts';

const oneDigit = { minimumFractionDigits: 1, maximumFractionDigits: 1 };

/** On the page of an asset: what it has earned, or could earn. */
export function YieldCard({ assetSymbol }: { assetSymbol: string }) {
  const { rules, text2 } = useThemeColors();
  const { t } = useLocale();
  const isAllowed = useYieldEnabledJurisdiction();
  const isEligible = !!useTovraCoinBySymbol(assetSymbol)?.interestEligible;
  const isBorrowing = useAppSelector((state) => !!selectAccount(state)?.spotMarginEnabled);
  if (!isAllowed || !isEligible) return null;
  return (
    <View style={[styles.card, { backgroundColor: rules }]}>
      {isBorrowing ? (
        <VLText textStyle="small" color={text2} textAlign="center" style={styles.half}>
          {t('yield.yieldIsDisabled')}
        </VLText>
      ) : (
        <Figures assetSymbol={assetSymbol} />
      )}
    </View>
  );
}

function Figures({ assetSymbol }: { assetSymbol: string }) {
  const { ui1 } = useThemeColors();
  const { t, formatNumber } = useLocale();
  const isEarning = useAppSelector(selectUserYieldEnabled);
  const isUS = useAppSelector(selectTovraRegion) === TOVRA_REGIONS.TOVRA_US;
  const isHidden = useAppSelector(selectHideBalancesMode);
  const coin = useTovraCoinBySymbol(assetSymbol);
  const earned = useEarnedOf(assetSymbol);
  const highest = useHighestYield() ?? PRICE_FALLBACK_SYMBOL;
  const own = useCalculatedRate();
  const ownText = own === undefined ? PRICE_FALLBACK_SYMBOL : `${formatNumber(own, oneDigit)}%`;
  const enable = useNavToEnableYield();
  return (
    <>
      <Figure caption={t('yield.apy')} value={isEarning ? ownText : `${highest}%`} />
      {isEarning ? (
        <>
          <View style={[styles.divider, { backgroundColor: ui1 }]} />
          <Figure
            caption={t('yield.totalEarned')}
            value={
              isHidden ? (
                PRICE_FALLBACK_SYMBOL
              ) : (
                <CoinAmount coin={coin} useAbbreviation={false}>
                  {earned}
                </CoinAmount>
              )
            }
          />
        </>
      ) : (
        <View style={[styles.half, styles.button]}>
          <Button size={ButtonSize.small} variant={ButtonVariant.purple} onPress={enable}>
            {t(isUS ? 'yield.stakeYourCrypto' : 'yield.earn')}
          </Button>
        </View>
      )}
    </>
  );
}

function Figure({ caption, value }: { caption: string; value: ReactNode }) {
  const { foreground, text2 } = useThemeColors();
  const isUS = useAppSelector(selectTovraRegion) === TOVRA_REGIONS.TOVRA_US;
  const openHelp = useOpenHelpArticle(isUS ? 4403578444955 : 4407082596891);
  return (
    <View style={styles.half}>
      <Touchable role="link" onPress={openHelp} style={styles.caption}>
        <VLText textStyle="xs" color={text2}>
          {caption}
        </VLText>
        <Icon name="info" size={10} color={text2} />
      </Touchable>
      <VLText textStyle="pBold" color={foreground} numberOfLines={1} adjustsFontSizeToFit>
        {value}
      </VLText>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: edge.exchange,
    borderRadius: radius.chip,
  },
  half: { flex: 1, alignItems: 'center', gap: 2, paddingHorizontal: space[8] },
  button: { flexDirection: 'row' },
  caption: { flexDirection: 'row', alignItems: 'center', gap: space[4] },
  divider: { width: VLHairlineWidth, height: 32 },
});
