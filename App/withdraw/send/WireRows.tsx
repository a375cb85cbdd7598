import { lookUp } from '../../core/data.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { GenericPaymentRailsOptionRow } from '../../deposit/options/GenericPaymentRailsOptionRow.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { selectTotalOf } from '../../wallet/wallets/selectors.ts';
import { ARS_DOMESTIC_BASE_FEE, BRL_DOMESTIC_BASE_FEE } from '../enums.ts';
import { findInternationalWire, type SendDestination } from './destinations.ts';
import { useFindDomesticWire } from './useFindDomesticWire.ts';

interface Props {
  assetSymbol: string;
  /** Closes the sheet or flow around the row. */
  dismiss: () => void;
  onSelect: (destination: SendDestination) => void;
}

const baseFees: Record<string, number | undefined> = {
  BRL: BRL_DOMESTIC_BASE_FEE,
  BRZ: BRL_DOMESTIC_BASE_FEE,
  ARS: ARS_DOMESTIC_BASE_FEE,
};

/** Wires within a currency's own country, for currencies that have them. */
export function DomesticWireTransferRow({
  assetSymbol,
  dismiss,
  onSelect,
  showInsufficientFundsModal,
}: Props & {
  /** Says that the fee would take all there is. */
  showInsufficientFundsModal?: () => void;
}) {
  const { t } = useLocale();
  const wire = useFindDomesticWire()(assetSymbol);
  const total = useAppSelector((state) => selectTotalOf(state, assetSymbol)) ?? Number.NaN;
  if (!wire) return null;
  const isTooLittle = total <= (lookUp(baseFees, assetSymbol) ?? Number.NEGATIVE_INFINITY);
  return (
    <GenericPaymentRailsOptionRow
      dismiss={dismiss}
      icon="Wire"
      optionText={
        assetSymbol === 'BRZ' ? t('wireTransfers.assetDomesticWireTransfer', { asset: 'BRL' }) : t(wire.method)
      }
      onPress={() => (isTooLittle && showInsufficientFundsModal ? showInsufficientFundsModal() : onSelect(wire))}
    />
  );
}

/** Wires to another country, for currencies that have them. */
export function IntlWireWithdrawRow({ assetSymbol, dismiss, onSelect }: Props) {
  const { t } = useLocale();
  const wire = findInternationalWire(assetSymbol);
  if (!wire) return null;
  return (
    <GenericPaymentRailsOptionRow
      dismiss={dismiss}
      icon="Wire"
      optionText={t(wire.method)}
      onPress={() => onSelect(wire)}
    />
  );
}
