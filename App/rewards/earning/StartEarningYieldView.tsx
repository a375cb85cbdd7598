import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { environment } from '../../core/environment.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { selectIsTovraJp, selectTovraUser } from '../../core/tovraUser/selectors.ts';
import { useOpenUrlInAppBrowser } from '../../shell/open/browser.ts';
import { useOpenHelpArticle } from '../../shell/open/useOpenHelpArticle.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { ButtonSize, ButtonVariant } from '../../ui/buttons/types.ts';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { PRICE_FALLBACK_SYMBOL } from '../../ui/price/currencySign.ts';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { height } from '../../ui/theme/screen.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { changeYieldSetting } from '../yield/changeYieldSetting.ts';
import { useHighestYield } from '../yield/selectors.ts';
import { useLoadRates } from '../yield/useLoadRates.ts';
import { AgreeToTerms } from './AgreeToTerms.tsx';
import { useEarningTexts } from './texts.ts';
import { YieldRateIcon } from './YieldRateIcon.tsx';

/** The offer: what balances earn, and how. */
export function StartEarningYieldView() {
  const { foreground, text2, yield1 } = useThemeColors();
  const { t } = useLocale();
  const dispatch = useAppDispatch();
  const { navigate } = useNavigation<NavigationProp<{ YieldEnabledConfirmation: undefined }>>();
  useLoadRates();
  const rate = useHighestYield() ?? PRICE_FALLBACK_SYMBOL;
  const texts = useEarningTexts();
  const isKnown = useAppSelector((state) => !!selectTovraUser(state));
  const isJapanese = !!useAppSelector(selectIsTovraJp);
  const openHelp = useOpenHelpArticle(4407082596891);
  const openTerms = useOpenUrlInAppBrowser(environment.legal.international.terms);
  const website = environment.tovraSites.TOVRA_COM.name;

  // Only in Japan does the law ask for a tick.
  const [knowsRegulator, setKnowsRegulator] = useState(false);
  const [agreesToTerms, setAgreesToTerms] = useState(false);
  const [showError, setShowError] = useState(false);
  const scroller = useRef<ScrollViewInstance>(null);
  const [isLoading, setIsLoading] = useState(false);
  const start = useAsyncCallbackWithLock(async () => {
    if (isJapanese && !(knowsRegulator && agreesToTerms)) {
      setShowError(true);
      // On a small phone the boxes are out of sight.
      setTimeout(() => scroller.current?.scrollToEnd(), 50);
      return;
    }
    setIsLoading(true);
    const isEarning = await dispatch(changeYieldSetting(true));
    setIsLoading(false);
    if (isEarning) navigate('YieldEnabledConfirmation');
  });

  const points = [
    texts.accrued,
    texts.available,
    'yield.apyIsAnEstimateActualRewardsBasedUponStakingReturns',
    ...(isJapanese ? ['Only applies to crypto'] : []),
  ];
  return (
    <SafeAreaScreen>
      <ScreenHeader showBackArrow={false} showDismiss />
      <ScrollView ref={scroller} alwaysBounceVertical={false} contentContainerStyle={styles.content}>
        <View style={styles.picture}>
          <YieldRateIcon />
        </View>
        <VLText role="heading" textStyle="H4" color={foreground}>
          {t(isJapanese ? 'Earn up to {{ rate }}% APY on crypto' : 'yield.earnRateAPYOnAllCryptoFiat', { rate })}
        </VLText>
        <View style={styles.points}>
          {points.map((key) => (
            <View key={key} style={styles.point}>
              <VLText aria-hidden textStyle="p" color={text2}>
                •
              </VLText>
              <VLText textStyle="p" color={text2} style={styles.fill}>
                {t(key)}
              </VLText>
            </View>
          ))}
        </View>
        {isJapanese && (
          <>
            <AgreeToTerms
              agreed={knowsRegulator}
              setAgreed={setKnowsRegulator}
              showError={showError}
              terms={t(
                'I understand that Earn program is not regulated by Japanese regulators and is offered by {{ website }}, not Tovra JP',
                { website },
              )}
            />
            <AgreeToTerms
              agreed={agreesToTerms}
              setAgreed={setAgreesToTerms}
              showError={showError}
              terms={
                <VLText textStyle="small" color={text2}>
                  {t('I agree to the {{ website }} Terms and Conditions.', { website })}{' '}
                  <VLText role="link" textStyle="smallBold" color={yield1} onPress={openTerms}>
                    {t('termsOfService')}
                  </VLText>
                </VLText>
              }
            />
          </>
        )}
      </ScrollView>
      <VLText textStyle="small" color={text2} textAlign="center" style={styles.services}>
        {t(texts.providedBy)}{' '}
        <VLText role="link" textStyle="smallBold" color={yield1} onPress={openHelp}>
          {t('learnMore')}
        </VLText>
      </VLText>
      <View style={styles.button}>
        <Button
          size={ButtonSize.small}
          variant={ButtonVariant.purple}
          loading={isLoading || !isKnown}
          loadingText={isKnown ? undefined : t(texts.start)}
          onPress={() => void start()}
        >
          {t(texts.start)}
        </Button>
      </View>
    </SafeAreaScreen>
  );
}

const isShort = height <= 667;
const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: {
    flexGrow: 1,
    justifyContent: 'center',
    gap: space[isShort ? 16 : 24],
    paddingHorizontal: edge.text,
    paddingVertical: space[16],
  },
  picture: { height: isShort ? 100 : 200, alignItems: 'center' },
  points: { gap: space[12] },
  point: { flexDirection: 'row', gap: space[12] },
  services: { marginHorizontal: edge.text },
  button: { flexDirection: 'row', marginHorizontal: edge.box, marginVertical: space[16] },
});
