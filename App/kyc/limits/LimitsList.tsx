import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { selectMissingPaymentStep } from '../../account/readiness.ts';
import { useNavToStockVerification } from '../../account/useNavToStockVerification.ts';
import { environment } from '../../core/environment.ts';
import { showGlobalDialog } from '../../core/globalDialogs/actions.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { getLoginStatus } from '../../core/tovraUser/actions.ts';
import { KYCLevel } from '../../core/tovraUser/enums.ts';
import { selectTovraUser } from '../../core/tovraUser/selectors.ts';
import { RefreshControl } from '../../device/RefreshControl';
import { mainNav } from '../../shell/open/mainNav.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { GhostButton } from '../../ui/buttons/GhostButton.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { Divider } from '../../ui/rows/Divider.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { edge, radius, space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { useIsInFront } from '../../ui/utils/useIsInFront.ts';
import { LimitRow } from './LimitRow.tsx';
import type { Limits, Step } from './limits.ts';
import { useTovraLoginStatusCallback } from './useTovraLoginStatusCallback.ts';

function useOpenStep(isAmerican: boolean) {
  const { dispatch, getState } = useAppStore();
  const verifyForStocks = useNavToStockVerification();
  const isInFront = useIsInFront();
  const [isAsking, setIsAsking] = useState(false);
  const verify = useAsyncCallbackWithLock(async () => {
    // Until the exchange has told who somebody is, those who are verified pass for newcomers.
    if (!selectTovraUser(getState())) {
      setIsAsking(true);
      const { error } = await dispatch(getLoginStatus());
      setIsAsking(false);
      if (error || !isInFront() || selectMissingPaymentStep(getState(), KYCLevel.TWO) !== 'verification') return;
    }
    mainNav.navigate(isAmerican ? 'Modal_KycStack' : 'Modal_IntlKycStack');
  });
  const openStep = (step: Step) => {
    switch (step) {
      case 'verification':
        return verify();
      case 'stockVerification':
        return verifyForStocks();
      case 'kycActionNeeded':
      case 'kycRejectedContactSupport':
        return dispatch(showGlobalDialog(step));
      default:
        return mainNav.navigate(step);
    }
  };
  return [openStep, isAsking] as const;
}

interface Props {
  limits: Limits;
  isAmerican?: boolean;
  /** Beside the login status. */
  onRefresh?: () => void;
}

export function LimitsList({ limits, isAmerican = false, onRefresh }: Props) {
  const [styles, { foreground, text2 }] = useThemedStyles(createStyles);
  const { t } = useLocale();
  const [refresh, isRefreshing] = useTovraLoginStatusCallback();
  const [openStep, isAsking] = useOpenStep(isAmerican);
  const { trading, isLimited, higherLimits, stocks, resubmit, button } = limits;
  const refreshAll = () => {
    onRefresh?.();
    void refresh();
  };
  const open = (step: Step | undefined) => step && (() => openStep(step));
  return (
    <>
      <ScrollView
        refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refreshAll} tintColor={foreground} />}
      >
        <LimitRow
          text={t('kyc.buyAndSellCryptocurrencies')}
          link={
            isLimited
              ? { text: t('accountLimits.limitedDepositsAndWithdrawals'), url: environment.limitsHelpUrl }
              : undefined
          }
          isLocked={trading.isLocked}
          onPress={open(trading.press)}
        />
        <Divider />
        {higherLimits && (
          <LimitRow
            text={t('accountLimits.higherDepositAndWithdrawalLimits')}
            link={{ text: t('learnMore'), url: environment.limitsHelpUrl }}
            isLocked={higherLimits.isLocked}
            onPress={open(higherLimits.press)}
          />
        )}
        {resubmit && (
          <View style={styles.resubmit}>
            <GhostButton onPress={open(resubmit)}>{t('resubmitDocumentation')}</GhostButton>
          </View>
        )}
        {stocks && (
          <>
            <Divider />
            <LimitRow
              text={t('tradeStocks')}
              link={{ text: t('stonks.buyAndSellTokenizedStonks'), url: environment.equitiesHelpUrl }}
              isLocked={stocks.isLocked}
              onPress={open(stocks.press)}
            />
          </>
        )}
      </ScrollView>
      {button && (
        <View style={styles.button}>
          {button.press ? (
            <Button
              variant={button.isUrgent ? 'secondary' : 'primary'}
              loading={isAsking}
              loadingText={t('loading...')}
              onPress={open(button.press)}
            >
              {t(button.text)}
            </Button>
          ) : (
            <View style={styles.held}>
              <VLText textStyle="button" color={text2}>
                {t(button.text)}
              </VLText>
            </View>
          )}
        </View>
      )}
    </>
  );
}

const createStyles = (colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    resubmit: {
      flexDirection: 'row',
      marginHorizontal: small ? space[16] : edge.text,
      marginBottom: space[24],
    },
    button: { height: small ? 52 : 64, marginHorizontal: space[16], marginVertical: space[16] },
    held: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.button,
      backgroundColor: colors.rules,
    },
  });
