import { useState } from 'react';
import { useTovraPriceInUSD } from '../../invest/portfolioValue.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { AmountPage, MaximumLine } from '../../ui/pages/AmountPage.tsx';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { findMaximum, smallDeposits } from './amount.ts';
import { useNuveiEurLimits } from './hooks.ts';
import { type NuveiDepositForm, useNuveiNavigation } from './pages.ts';

export function NuveiAmountFormView() {
  const { text2 } = useThemeColors();
  const { t, formatFiatCurrency, parseLocalizedNumber } = useLocale();
  const { goForward } = useNuveiNavigation();
  const [{ amount, assetSymbol: fiat, size }, , replace] = useForm<NuveiDepositForm>();
  const coin = useTovraCoinBySymbol(fiat);
  const price = useTovraPriceInUSD(fiat);
  const limits = useNuveiEurLimits();
  const maximum = findMaximum(limits);
  const [isMissing, setIsMissing] = useState(false);
  const [isTooMuch, setIsTooMuch] = useState(false);
  const [areLimitsShown, showLimits, hideLimits] = useModalState();

  const next = () => {
    setIsMissing(!(amount > 0));
    if (!(amount > 0)) return;
    if (maximum === undefined || amount <= maximum) return goForward();
    setIsTooMuch(true);
    showLimits();
  };
  const { below, fee } = smallDeposits(price);
  const write = (amount = 0) => formatFiatCurrency(amount);
  return (
    <AmountPage
      coin={coin}
      size={size}
      setSize={(typed) => {
        replace({ size: typed, amount: parseLocalizedNumber(typed) });
        setIsMissing(false);
      }}
      isWrong={isMissing}
      source={
        <VLText
          textStyle="small"
          color={text2}
          textAlign="center"
          style={{ marginHorizontal: edge.text, marginBottom: space[16] }}
        >
          {t('nuvei.fee', { size: write(below), coin: fiat, feeSize: write(fee) })}
        </VLText>
      }
      button={{ onPress: next, children: t('form.next') }}
      overlay={
        <PromptModal
          visible={areLimitsShown}
          titleText={t('deposit.limits')}
          subText={t('nuvei.depositLimitPerPeriodAlreadyDepositedAmount', {
            pastDayLimit: write(limits?.pastDayLimit),
            pastDay: write(limits?.pastDay),
            pastMonth: write(limits?.pastMonth),
            pastMonthLimit: write(limits?.pastMonthLimit),
            maxSize: write(maximum),
          })}
          buttonText={t('form.ok')}
          onButtonPress={hideLimits}
        />
      }
    >
      {fiat === 'EUR' && maximum !== undefined && (
        <MaximumLine coin={coin} isWrong={isTooMuch} onPress={showLimits}>
          {maximum}
        </MaximumLine>
      )}
    </AmountPage>
  );
}
