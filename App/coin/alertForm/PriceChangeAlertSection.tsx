import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { Coin } from '../../markets/coins/types.ts';
import { getCoinDisplaySymbol } from '../../ui/coins/getCoinDisplaySymbol.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { AffixedTextInput } from './AffixedTextInput.tsx';
import { AlertSection, inputLine, OptionButton } from './AlertSection.tsx';
import type { AlertTimeRange } from './types.ts';

interface Props {
  coin?: Coin;
  changePercentage: string;
  selectedTimeRange: AlertTimeRange;
  onChangePercentageUpdate: (text: string) => void;
  onFocusChange: (isFocused: boolean) => void;
  openBottomSheet: () => void;
  children: ReactNode;
}

/** Fires when the price moves by a percentage within a time. */
export function PriceChangeAlertSection({
  coin,
  changePercentage,
  selectedTimeRange,
  onChangePercentageUpdate,
  onFocusChange,
  openBottomSheet,
  children,
}: Props) {
  const { foreground, text2 } = useThemeColors();
  const { normalizeOSKeyboardDecimalInput, tLegacy } = useLocale();
  return (
    <AlertSection
      sentence={tLegacy('price_change_alert_text', { coinSymbol: getCoinDisplaySymbol(coin) })}
      inputs={
        <View style={inputLine.line}>
          <AffixedTextInput
            aria-label={tLegacy('price_change')}
            keyboardType="numeric"
            value={changePercentage}
            onChangeText={(text) => onChangePercentageUpdate(normalizeOSKeyboardDecimalInput(text))}
            onFocus={() => onFocusChange(true)}
            onBlur={() => onFocusChange(false)}
            appendedComponent={
              <VLText textStyle="H5" color={foreground}>
                %
              </VLText>
            }
            containerStyle={inputLine.field}
          />
          <VLText textStyle="p" color={text2}>
            {tLegacy('in')}
          </VLText>
          <OptionButton text={tLegacy(selectedTimeRange)} onPress={openBottomSheet} />
        </View>
      }
    >
      {children}
    </AlertSection>
  );
}
