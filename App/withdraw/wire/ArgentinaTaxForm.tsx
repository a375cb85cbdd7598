import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { View } from 'react-native';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { submitAdditionalKyc } from '../../kyc/actions.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { ButtonSize, ButtonVariant } from '../../ui/buttons/types.ts';
import { WellInput, type WellInputProps } from '../../ui/inputs/WellInput.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { FormError } from '../../ui/pages/FormPage.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { getArgentinianCbuCvu, getArgentinianCuitCuil } from '../../wallet/wallets/actions.ts';
import { selectArgentinianCbuCvu, selectArgentinianCuitCuil } from '../../wallet/wallets/selectors.ts';
import { createDepositWireStyles } from './styles.ts';
import { TaxHint } from './TaxHint.tsx';
import { isCbuCvu, isCuitCuil } from './taxNumbers.ts';

interface Props {
  argentinianCuitCuil: string;
  argentinianCbuCvu: string;
  setArgentinianCuitCuil: (text: string) => void;
  setArgentinianCbuCvu: (text: string) => void;
  setRequiredTaxInfoIsValid: (isValid: boolean) => void;
  /** The page was refused: what is missing is marked. */
  nextPressed: boolean;
  /** For withdrawals: the account behind this number gets the money. */
  showCbuCvuField: boolean;
  hideLines?: boolean;
}

/**
 * The numbers of an Argentine, which the exchange keeps on file. They are submitted here, apart from the page's own way
 * on, and count only while the fields show what the exchange holds.
 */
export function ArgentinaTaxForm({
  argentinianCuitCuil: cuitCuil,
  argentinianCbuCvu: cbuCvu,
  setArgentinianCuitCuil,
  setArgentinianCbuCvu,
  setRequiredTaxInfoIsValid,
  nextPressed,
  showCbuCvuField,
  hideLines = false,
}: Props) {
  const { t } = useLocale();
  const dispatch = useAppDispatch();
  const [styles] = useThemedStyles(createDepositWireStyles);
  const storedCuitCuil = useAppSelector(selectArgentinianCuitCuil) ?? '';
  const storedCbuCvu = useAppSelector(selectArgentinianCbuCvu) ?? '';
  const [submitted, setSubmitted] = useState<{ cuitCuil: string; cbuCvu: string }>();
  const [submitPressed, setSubmitPressed] = useState(false);
  const [isSending, setIsSending] = useState(false);

  const held = submitted ?? { cuitCuil: storedCuitCuil, cbuCvu: storedCbuCvu };
  const isEdited = cuitCuil !== held.cuitCuil || (showCbuCvuField && cbuCvu !== held.cbuCvu);
  const isStored = !!storedCuitCuil && !!storedCbuCvu;
  const isOnFile = (!!submitted || isStored) && !isEdited;
  const hasCuitCuil = isCuitCuil(cuitCuil);
  const hasCbuCvu = !showCbuCvuField || isCbuCvu(cbuCvu);
  const isValid = hasCuitCuil && hasCbuCvu && isOnFile;

  const load = () => {
    dispatch(getArgentinianCuitCuil());
    dispatch(getArgentinianCbuCvu());
  };
  const filled = useRef({ cuitCuil: storedCuitCuil, cbuCvu: storedCbuCvu });
  const fill = useEffectEvent((stored: { cuitCuil: string; cbuCvu: string }) => {
    const last = filled.current;
    filled.current = stored;
    if (isSending) return;
    if (!submitted) {
      // What was typed stays.
      if (!cuitCuil || cuitCuil === last.cuitCuil) setArgentinianCuitCuil(stored.cuitCuil);
      if (!cbuCvu || cbuCvu === last.cbuCvu) setArgentinianCbuCvu(stored.cbuCvu);
    } else if (stored.cuitCuil !== submitted.cuitCuil || stored.cbuCvu !== submitted.cbuCvu) {
      // What was on file when the page opened may be told after its successor was submitted.
      load();
    }
  });
  useEffect(() => fill({ cuitCuil: storedCuitCuil, cbuCvu: storedCbuCvu }), [storedCuitCuil, storedCbuCvu]);
  const report = useEffectEvent(setRequiredTaxInfoIsValid);
  useEffect(() => report(isValid), [isValid]);

  const submit = useAsyncCallbackWithLock(async () => {
    setSubmitPressed(true);
    if (!hasCuitCuil || !hasCbuCvu) return;
    setIsSending(true);
    const { error } = await dispatch(
      submitAdditionalKyc({
        argentinianCuitCuil: cuitCuil === held.cuitCuil ? undefined : cuitCuil,
        argentinianCbuCvu: !showCbuCvuField || cbuCvu === held.cbuCvu ? undefined : cbuCvu,
      }),
    );
    setIsSending(false);
    if (!error) setSubmitted({ cuitCuil, cbuCvu: showCbuCvuField ? cbuCvu : held.cbuCvu });
    // Also after an error: only the answer may have got lost. And the next page that shows them starts from these.
    load();
  });

  const buttonText = submitted && !isEdited ? 'submitted' : isStored || submitted ? 'updateTaxInfo' : 'submitTaxInfo';
  return (
    <View style={styles.taxInputContainerWithButton}>
      {!hideLines && <View style={styles.horizontalLine} />}
      <VLText textStyle="p" style={styles.taxNotes}>
        {t(
          showCbuCvuField
            ? 'pleaseEnsureYouAreEnteringYourFullCuitWithdraw'
            : 'pleaseEnsureYouAreEnteringYourFullCuitDeposit',
        )}
      </VLText>
      <NumberField
        label="pleaseEnterYourCUITCUIL"
        placeholder="CUITCUIL"
        hint="yourCUITCUILNumberMustBeElevenDigits"
        isWrong={submitPressed && !hasCuitCuil}
        editable={!isSending}
        value={cuitCuil}
        onChangeText={setArgentinianCuitCuil}
        highlightBorder={nextPressed && !cuitCuil}
      />
      {showCbuCvuField && (
        <NumberField
          label="pleaseEnterYourCBUCVU"
          placeholder="CBUCVU"
          hint="yourCBUCVUNumberMustBeTwnetyTwoDigits"
          isWrong={submitPressed && !hasCbuCvu}
          editable={!isSending}
          value={cbuCvu}
          onChangeText={setArgentinianCbuCvu}
          highlightBorder={nextPressed && !cbuCvu}
        />
      )}
      <View style={styles.taxSubmit}>
        <Button
          variant={ButtonVariant.flat}
          size={ButtonSize.small}
          horizontalMargin={space[16]}
          loading={isSending}
          onPress={submit}
        >
          {t(buttonText)}
        </Button>
        <FormError visible={nextPressed && !isOnFile}>{t('pleaseSubmitTaxInfoFirst')}</FormError>
      </View>
      {!hideLines && <View style={styles.horizontalLine} />}
    </View>
  );
}

interface NumberFieldProps extends WellInputProps {
  label: string;
  placeholder: string;
  /** How many digits there must be. */
  hint: string;
  isWrong: boolean;
}

function NumberField({ label, placeholder, hint, isWrong, ...input }: NumberFieldProps) {
  const { t } = useLocale();
  const [styles] = useThemedStyles(createDepositWireStyles);
  return (
    <View style={styles.taxInputContainer}>
      <VLText textStyle="p" style={styles.confirmTax}>
        {t(label)}
      </VLText>
      <WellInput {...input} placeholder={t(placeholder)} keyboardType="numbers-and-punctuation" autoComplete="off" />
      <TaxHint isWrong={isWrong}>{t(hint)}</TaxHint>
    </View>
  );
}
