import { useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { WellInput } from '../../ui/inputs/WellInput.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { selectTaxId } from '../../wallet/wallets/selectors.ts';
import { createDepositWireStyles } from './styles.ts';
import { TaxHint } from './TaxHint.tsx';
import { isBrazilianTaxId } from './taxNumbers.ts';

interface Props {
  taxId: string;
  setTaxId: (text: string) => void;
  /** The page was refused: what is missing or wrong is marked. */
  nextPressed: boolean;
  setRequiredTaxInfoIsValid: (isValid: boolean) => void;
}

/** The tax number of a Brazilian. What the exchange has on file is filled in, also when it comes late. */
export function BrazilTaxIdForm({ taxId, setTaxId, nextPressed, setRequiredTaxInfoIsValid }: Props) {
  const { t } = useLocale();
  const [styles] = useThemedStyles(createDepositWireStyles);
  const stored = useAppSelector(selectTaxId) ?? '';
  const isValid = isBrazilianTaxId(taxId);

  const filled = useRef(stored);
  const fill = useEffectEvent(() => {
    // What was typed stays.
    if (!taxId || taxId === filled.current) setTaxId(stored);
    filled.current = stored;
  });
  useEffect(() => fill(), [stored]);
  const report = useEffectEvent(setRequiredTaxInfoIsValid);
  useEffect(() => report(isValid), [isValid]);

  return (
    <View style={styles.taxInputContainer}>
      <VLText textStyle="p" style={styles.taxNotes}>
        {t(stored ? 'pleaseConfirmYourTaxIdNumber' : 'pleaseEnterYourTaxIdNumber')}
      </VLText>
      <WellInput
        placeholder={t('taxIdNumberCnpjOrCpf')}
        keyboardType="numbers-and-punctuation"
        autoComplete="off"
        value={taxId}
        onChangeText={setTaxId}
        highlightBorder={nextPressed && !taxId}
      />
      <TaxHint isWrong={nextPressed && !isValid}>
        {t('yourBrazillianTaxIdNumberMustBeEitherFourteenDigitsOrEleven')}
      </TaxHint>
    </View>
  );
}
