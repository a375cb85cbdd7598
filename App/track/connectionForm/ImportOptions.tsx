import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { VLEvent } from '../../core/analytics/events.ts';
import { CompactButton } from '../../ui/buttons/CompactButton.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { Divider } from '../../ui/rows/Divider.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { heights, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { OptionSwitchRow } from './OptionSwitchRow.tsx';
import { explainReconciling } from './prompts.ts';
import type { ImportChoices } from './useConnectionForm.ts';

interface Props {
  choices: ImportChoices;
  onChange: (changes: Partial<ImportChoices>) => void;
  exchangeName: string;
  /** -1 for no limit. */
  transactionPastDaysMax?: number;
  allowsTransferRetrievals?: boolean;
  /** An import that was made cannot be made otherwise. */
  isEdit: boolean;
}

export function ImportOptions({
  choices,
  onChange,
  exchangeName,
  transactionPastDaysMax = -1,
  allowsTransferRetrievals = false,
  isEdit,
}: Props) {
  const { foreground } = useThemeColors();
  const { tLegacy } = useLocale();
  const [isShown, setIsShown] = useState(false);
  if (!isShown) {
    const show = () => {
      AnalyticsLegacy.logEvent(VLEvent.ADVANCED_IMPORT_OPTIONS);
      setIsShown(true);
    };
    return (
      <CompactButton height={heights.outlined} textStyle="smallBold" onPress={show} style={styles.more}>
        {tLegacy('advanced_import_options')}
      </CompactButton>
    );
  }

  const logChange = (Option: string, value: boolean) =>
    AnalyticsLegacy.logEvent(VLEvent.IMPORT_OPTION_TOGGLED, {
      Exchange: exchangeName,
      'New Value': value,
      'Old Value': !value,
      Option,
    });
  const readMore = () => {
    AnalyticsLegacy.logEvent(VLEvent.READ_MORE_TAPPED);
    explainReconciling();
  };
  const isUnlimited = transactionPastDaysMax === -1;
  const reach = isUnlimited
    ? tLegacy('will_remove_all_historical_txs')
    : exchangeName === 'OKEx'
      ? tLegacy('okex_import_past_transaction')
      : tLegacy('txs_from_max_days_added', { transactionPastDaysMax });
  const removal = 'exchange_connection_details_form_remove_past_tx_setting_description';

  return (
    <>
      <OptionSwitchRow
        disabled={isEdit}
        title={tLegacy('reconcile_balances')}
        text={
          <>
            <VLText>{`${tLegacy('reconcile_explanation')} `}</VLText>
            <VLText role="button" textStyle="smallBold" color={foreground} onPress={readMore}>
              {tLegacy('read_more')}
            </VLText>
          </>
        }
        value={choices.reconcileBalances}
        onValueChange={(reconcileBalances) => onChange({ reconcileBalances })}
      />
      <Divider />
      {allowsTransferRetrievals && (
        <>
          <OptionSwitchRow
            disabled={isEdit}
            title={tLegacy('import_deposits_withdraws')}
            text={tLegacy('added_as_transfer_transactions')}
            value={choices.syncTransfers}
            onValueChange={(syncTransfers) => {
              logChange('Import deposits/withdrawal', syncTransfers);
              onChange({ syncTransfers });
            }}
          />
          <Divider />
        </>
      )}
      <OptionSwitchRow
        disabled={isEdit}
        title={tLegacy('import_past_txs')}
        text={reach}
        value={choices.importPastTransactions}
        onValueChange={(importPastTransactions) => {
          logChange('Import Past Transactions', importPastTransactions);
          onChange({ importPastTransactions, removeExistingTransactions: false });
        }}
      />
      <Divider />
      {(isEdit || choices.importPastTransactions) && (
        <>
          <OptionSwitchRow
            disabled={isEdit}
            title={tLegacy('remove_existing_transactions', { exchangeName })}
            text={tLegacy(isUnlimited ? removal : `${removal}_days_max`, { exchangeName, transactionPastDaysMax })}
            value={choices.removeExistingTransactions}
            onValueChange={(removeExistingTransactions) => {
              logChange('Remove Existing', removeExistingTransactions);
              onChange({ removeExistingTransactions });
            }}
          />
          <Divider />
        </>
      )}
    </>
  );
}

const styles = StyleSheet.create({ more: { alignSelf: 'flex-start', marginTop: space[16] } });
