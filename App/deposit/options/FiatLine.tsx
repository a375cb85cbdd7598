import type { StyleProp, ViewStyle } from 'react-native';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

interface Props {
  fiat: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Names the currency whose ways are shown, and leads to the others. */
export function FiatLine({ fiat, onPress, style }: Props) {
  const { foreground, text2 } = useThemeColors();
  const { t } = useLocale();
  const name = useTovraCoinBySymbol(fiat)?.name ?? fiat;
  return (
    <Touchable onPress={onPress} style={style}>
      <VLText textStyle="small" color={text2}>
        {t('account.addFundsDepositOptions')}
        <VLText textStyle="smallBold" color={foreground}>
          {name}
        </VLText>
        {`. ${t('account.addFundsTapToView')}`}
      </VLText>
    </Touchable>
  );
}
