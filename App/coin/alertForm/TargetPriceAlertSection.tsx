import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Coin } from '../../markets/coins/types.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { getCoinDisplaySymbol } from '../../ui/coins/getCoinDisplaySymbol.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { safelyGetCurrencySign } from '../../ui/price/currencySign.ts';
import { OldPrice } from '../../ui/price/OldPrice.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { AffixedTextInput } from './AffixedTextInput.tsx';
import { AlertSection, inputLine, OptionButton } from './AlertSection.tsx';
import type { AlertFrequency } from './types.ts';

interface Props {
  coin?: Coin;
  currentPrice?: number;
  effectiveBaseCoin?: Coin;
  price: string;
  selectedFrequency: AlertFrequency;
  onPriceChange: (text: string) => void;
  onUseCurrentPrice: () => void;
  onFocusChange: (isFocused: boolean) => void;
  openBottomSheet: () => void;
  children: ReactNode;
}

/** Fires when the price crosses a level. */
export function TargetPriceAlertSection({
  coin,
  currentPrice,
  effectiveBaseCoin,
  price,
  selectedFrequency,
  onPriceChange,
  onUseCurrentPrice,
  onFocusChange,
  openBottomSheet,
  children,
}: Props) {
  const { foreground, text2 } = useThemeColors();
  const { normalizeOSKeyboardDecimalInput, tLegacy } = useLocale();
  const sign = safelyGetCurrencySign(effectiveBaseCoin);
  const drawUnit = (unit: string) => (
    <VLText textStyle="H5" color={foreground}>
      {unit}
    </VLText>
  );
  return (
    <AlertSection
      sentence={tLegacy('target_price_alert_text', { coinSymbol: getCoinDisplaySymbol(coin) })}
      inputs={
        <>
          <View style={inputLine.line}>
            <AffixedTextInput
              aria-label={tLegacy('target_price')}
              keyboardType="numeric"
              value={price}
              onChangeText={(text) => onPriceChange(normalizeOSKeyboardDecimalInput(text))}
              onFocus={() => onFocusChange(true)}
              onBlur={() => onFocusChange(false)}
              prependedComponent={sign ? drawUnit(sign) : undefined}
              appendedComponent={sign ? undefined : drawUnit(` ${getCoinDisplaySymbol(effectiveBaseCoin)}`)}
              containerStyle={inputLine.field}
            />
            <OptionButton text={tLegacy(selectedFrequency)} onPress={openBottomSheet} />
          </View>
          <Touchable hitSlop={{ top: 4, bottom: 24 }} onPress={onUseCurrentPrice} style={styles.current}>
            <OldPrice
              abbreviate={false}
              textStyle="small"
              color={text2}
              price={currentPrice}
              displayCoin={effectiveBaseCoin}
              translationKey="coinview_alerts_tab_current_price_text"
            />
          </Touchable>
        </>
      }
    >
      {children}
    </AlertSection>
  );
}

const styles = StyleSheet.create({ current: { alignSelf: 'flex-start' } });
