import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectTovraUserWhitelistEnabled } from '../../core/tovraUser/selectors.ts';
import { GhostButton } from '../../ui/buttons/GhostButton.tsx';
import { EmptyList } from '../../ui/empty/EmptyList.tsx';
import { HistorySkeleton } from '../../ui/empty/HistorySkeleton.tsx';
import { useForm } from '../../ui/form/useForm.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { FormError } from '../../ui/pages/FormPage.tsx';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { edge } from '../../ui/theme/space.ts';
import { usePersonalLoad } from '../../ui/utils/usePersonalLoad.ts';
import { getWhitelistedAddresses } from '../../wallet/wallets/actions.ts';
import { selectSavedAddressByCoin } from '../../wallet/wallets/selectors.ts';
import { SavedAddressListEmptyState } from '../addresses/SavedAddressListEmptyState.tsx';
import { SavedAddressRow } from './SavedAddressRow.tsx';

interface Props {
  selectedId?: string | number | null;
  setSelectedId: (id: number) => void;
  /** Marks the list while nothing is selected. */
  error?: boolean;
  /** For wires, whose form names no coin. */
  wireFlowAssetSymbol?: string;
  /** Only a user who may send anywhere is offered it. */
  enterAddressManually?: () => void;
}

/** The saved addresses of the coin that leaves, to choose one. */
export function SavedAddressList({
  selectedId,
  setSelectedId,
  error = false,
  wireFlowAssetSymbol,
  enterAddressManually,
}: Props) {
  const { t } = useLocale();
  const [assetSymbol] = useForm<string | undefined>('assetSymbol');
  const symbol = assetSymbol || wireFlowAssetSymbol || '';
  const coin = useTovraCoinBySymbol(symbol);
  const addresses = useAppSelector(selectSavedAddressByCoin)(symbol);
  const isWhitelisting = useAppSelector(selectTovraUserWhitelistEnabled);
  const load = usePersonalLoad(() => [getWhitelistedAddresses()]);
  const hasError = error && !addresses.some(({ id }) => id === selectedId);
  return (
    <View>
      {addresses.length ? (
        <View role="radiogroup">
          {addresses.map(({ id }) => (
            <SavedAddressRow
              key={id}
              withdrawalAddressId={id}
              selectedId={selectedId}
              onPress={() => setSelectedId(id)}
              error={hasError}
            />
          ))}
        </View>
      ) : (
        <EmptyList {...load} skeleton={<HistorySkeleton />}>
          <SavedAddressListEmptyState coinName={coin?.name ?? symbol} wireFlowAssetSymbol={wireFlowAssetSymbol} />
        </EmptyList>
      )}
      {!isWhitelisting && enterAddressManually && (
        <View style={styles.manual}>
          <GhostButton onPress={enterAddressManually}>{t('withdrawalAddresses.enterTheAddressManually')}</GhostButton>
        </View>
      )}
      {(!isWhitelisting || addresses.length > 0) && (
        <View style={styles.error}>
          <FormError visible={hasError}>{t('withdrawalAddresses.pleaseSelectWithdrawalAddress')}</FormError>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  manual: { flexDirection: 'row', marginTop: 36, marginHorizontal: edge.text },
  // On one line with the addresses.
  error: { marginTop: 20, marginHorizontal: edge.text - 42 },
});
