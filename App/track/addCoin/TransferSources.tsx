import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { ScrollView, StyleSheet } from 'react-native';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { Divider } from '../../ui/rows/Divider.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { withRouteParamsAsProps } from '../../ui/utils/withRouteParamsAsProps.tsx';
import { TransactionSourceTypes } from '../portfolios/types.ts';
import { ExchangeSelector } from '../transactionInputs/ExchangeSelector.tsx';

export interface TransferSourcesParams {
  coinId: string;
  /** What is chosen now: the id of an exchange, or a kind of place. */
  exchangeId?: string;
  /** Where the coins come from, and not where they go. */
  isTransferTypeFrom: boolean;
  onSelect: (id: string, source: TransactionSourceTypes) => void;
}

const { EXCHANGE, EXTERNAL, WALLET } = TransactionSourceTypes;

function Sources({ coinId, exchangeId, isTransferTypeFrom, onSelect }: TransferSourcesParams) {
  const { tLegacy } = useLocale();
  const { pop } = useNavigation<NativeStackNavigationProp<Record<string, undefined>>>();
  const choose = (id: string, source: TransactionSourceTypes) => {
    onSelect(id, source);
    pop();
  };
  return (
    <SafeAreaScreen setInsets={{ top: true }}>
      <ScreenHeader title={tLegacy(isTransferTypeFrom ? 'from' : 'to')} showDismiss />
      <ScrollView contentContainerStyle={styles.list}>
        <ExchangeSelector
          coinId={coinId}
          exchangeId={exchangeId}
          allExchangesForCoin
          updateExchangeId={(id) => choose(id, EXCHANGE)}
          renderControl={({ onPress }) => <Row label={tLegacy('my_exchange')} leadsOn onPress={onPress} />}
        />
        <Divider />
        <Row label={tLegacy('my_wallet')} onPress={() => choose(WALLET, WALLET)} />
        <Divider />
        <Row label={tLegacy('external_source')} onPress={() => choose(EXTERNAL, EXTERNAL)} />
        <Divider />
      </ScrollView>
    </SafeAreaScreen>
  );
}

/** One end of a transfer. */
export const TransferSources = withRouteParamsAsProps(Sources);

function Row({ label, leadsOn = false, onPress }: { label: string; leadsOn?: boolean; onPress: () => void }) {
  const { foreground, text3 } = useThemeColors();
  return (
    <Touchable onPress={onPress} style={styles.row}>
      <VLText textStyle="pBold" color={foreground}>
        {label}
      </VLText>
      {leadsOn && <Icon name="arrowright--nopadding" size={13} color={text3} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: edge.text },
  row: { height: 60, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
