/*
 * Lays out the rows of the sell forms: prices, the optional reserve price and the duration of an
 * auction. `SellRow` is the common frame, and both price rows put a `PriceField` into it. The
 * fields are controlled: typed text is normalized, handed to `onChangeValue`, and shown once it
 * comes back as `value`. The duration row itself keeps only whether its sheet is open, as the
 * chosen duration belongs to the caller.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormInputRow } from '../../track/transactionInputs/FormInputRow.tsx';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { GenericRow } from '../../ui/rows/GenericRow.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, heights, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { Sheet, sheetRow } from '../market/sheets.tsx';
import type { useQuoteCoin } from '../NftPrice.tsx';
import { getDecimals } from '../rules/amounts.ts';
import { type Duration, durations, getDurationText } from './durations.ts';

type QuoteCoin = ReturnType<typeof useQuoteCoin>;

/** A label, and a value or a field at the right. */
export function SellRow({
  label,
  disabled = false,
  children,
}: {
  /**
   * A string gets the standard text style. Any other node is rendered as it is, which lets the
   * reserve price put a button beside its text.
   */
  label: ReactNode;
  /**
   * Dims the label and nothing else: the child has to lock itself.
   */
  disabled?: boolean;
  children: ReactNode;
}) {
  const { rules, text2 } = useThemeColors();
  return (
    <View style={[styles.row, { borderBottomColor: rules }]}>
      <View style={[styles.label, disabled && styles.dimmed]}>
        {typeof label === 'string' ? (
          <VLText textStyle="p" color={text2} style={styles.shrinking}>
            {label}
          </VLText>
        ) : (
          label
        )}
      </View>
      <View style={styles.value}>{children}</View>
    </View>
  );
}

interface FieldProps {
  label: string;
  value: string;
  onChangeValue: (value: string) => void;
  quoteCoin: QuoteCoin;
  isWrong?: boolean;
  /** It cannot be changed now. */
  edit?: boolean;
}

/**
 * The placeholder takes the error colour too, so that an empty field can also look wrong. A fiat
 * sign stands before the amount, a coin's id after it, and the same `fiat` flag decides how many
 * decimals the typed text is normalized to.
 */
function PriceField({ label, value, onChangeValue, quoteCoin, isWrong, edit = false }: FieldProps) {
  const { down, text3 } = useThemeColors();
  const { normalizeOSKeyboardDecimalInput } = useLocale();
  return (
    <FormInputRow
      shouldRightAlign
      aria-label={label}
      placeholder="0"
      value={value}
      editable={!edit}
      disabled={edit}
      keyboardType="decimal-pad"
      prependToTextInput={quoteCoin.fiat ? (quoteCoin.currencySign ?? '') : ''}
      appendToTextInput={quoteCoin.fiat ? undefined : quoteCoin.id}
      textColorOverride={isWrong ? down : undefined}
      placeholderTextColor={isWrong ? down : text3}
      onChangeText={(text) => onChangeValue(normalizeOSKeyboardDecimalInput(text, getDecimals(quoteCoin.fiat)))}
    />
  );
}

/**
 * `edit` is used twice: it dims the label here, and it locks the input through the spread props.
 */
export const NftPriceInputRow = (props: FieldProps) => (
  <SellRow label={props.label} disabled={props.edit}>
    <PriceField {...props} />
  </SellRow>
);

interface ReserveProps extends Pick<FieldProps, 'value' | 'onChangeValue' | 'quoteCoin'> {
  /** It is less than the first bid. */
  error: boolean;
  /**
   * Colours the field without a message, whereas `error` does both.
   */
  isWrong?: boolean;
  onIconPress: () => void;
}

export function ReservePriceRow({ error, isWrong, onIconPress, ...field }: ReserveProps) {
  const { down, text2 } = useThemeColors();
  const { t } = useLocale();
  // Kept as a string because the input needs it for `aria-label`, while the row gets a fragment
  // that holds a button as well.
  const label = t('nft.reservePriceOptional');
  return (
    <>
      <SellRow
        label={
          <>
            <VLText textStyle="p" color={text2} style={styles.shrinking}>
              {label}
            </VLText>
            <Touchable aria-label={t('nft.reservePrice')} onPress={onIconPress}>
              <Icon name="info" size={18} color={text2} />
            </Touchable>
          </>
        }
      >
        <PriceField {...field} label={label} isWrong={error || isWrong} />
      </SellRow>
      {error && (
        <VLText role="alert" textStyle="small" color={down} textAlign="right" style={styles.error}>
          {t('nft.reservePriceNeedsToBeHigher')}
        </VLText>
      )}
    </>
  );
}

interface CheckmarkRowProps {
  text: string;
  subText?: string;
  selected?: boolean;
  onPress: () => void;
}

/**
 * Without `selected` the row still reports `aria-selected` as false, and shows no check mark.
 */
export function CheckmarkRow({ text, subText, selected = false, onPress }: CheckmarkRowProps) {
  const { foreground, text2, up } = useThemeColors();
  return (
    <GenericRow
      rowStyle={sheetRow}
      aria-selected={selected}
      iconAction={selected && <Icon flush="right" name="Checkmark" size={24} color={up} />}
      onPress={onPress}
    >
      <VLText textStyle="pBold" color={foreground}>
        {text}
      </VLText>
      {subText && (
        <VLText textStyle="small" color={text2}>
          {subText}
        </VLText>
      )}
    </GenericRow>
  );
}

interface DurationProps {
  value: Duration;
  onChangeValue: (value: Duration) => void;
}

/**
 * Offers the keys of `durations` in the order they are written there, since keys like '1d' are not
 * integers and keep their insertion order. A duration added there appears here without further
 * changes.
 */
export function AuctionDurationSheet({
  value,
  onChangeValue,
  visible,
  dismiss,
}: DurationProps & { visible: boolean; dismiss: () => void }) {
  const locale = useLocale();
  return (
    <Sheet show={visible} dismiss={dismiss} title={locale.t('nft.auctionDuration')}>
      {(Object.keys(durations) as Duration[]).map((duration) => (
        <CheckmarkRow
          key={duration}
          text={getDurationText(duration, locale) ?? ''}
          selected={duration === value}
          onPress={() => {
            // Pressing the duration that is already selected also reports it and closes the sheet.
            onChangeValue(duration);
            dismiss();
          }}
        />
      ))}
    </Sheet>
  );
}

/**
 * `edit` disables the press that opens the sheet and dims the whole row. `SellRow` is not told
 * `disabled` as well, or its label would be dimmed twice, to 0.3 × 0.3 = 0.09.
 */
export function AuctionDurationRow({ edit = false, ...choice }: DurationProps & { edit?: boolean }) {
  const { foreground } = useThemeColors();
  const locale = useLocale();
  const [isShown, show, hide] = useModalState();
  return (
    <>
      <Touchable disabled={edit} onPress={show} style={edit && styles.dimmed}>
        <SellRow label={locale.t('nft.auctionDuration')}>
          <View style={styles.choice}>
            <VLText textStyle="pBold" color={foreground}>
              {getDurationText(choice.value, locale)}
            </VLText>
            <Icon name="arrow_down" size={24} color={foreground} />
          </View>
        </SellRow>
      </Touchable>
      <AuctionDurationSheet {...choice} visible={isShown} dismiss={hide} />
    </>
  );
}

/**
 * Label and value may both shrink, but the value keeps at least 28% of the row, so a long
 * translation cannot squeeze out the field.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: heights.rowForm,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space[12],
    marginHorizontal: edge.text,
    borderBottomWidth: 1,
  },
  label: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: space[8] },
  shrinking: { flexShrink: 1 },
  value: { flexGrow: 1, flexShrink: 1, minWidth: '28%', alignItems: 'flex-end' },
  dimmed: { opacity: 0.3 },
  error: { marginTop: space[8], marginHorizontal: edge.text },
  choice: { flexDirection: 'row', alignItems: 'center', gap: space[4] },
});
