import { useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { EmptyList } from '../../ui/empty/EmptyList.tsx';
import { HistorySkeleton } from '../../ui/empty/HistorySkeleton.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { usePersonalLoad } from '../../ui/utils/usePersonalLoad.ts';
import { getWhitelistedAddresses } from '../../wallet/wallets/actions.ts';
import { selectSavedAddresses } from '../../wallet/wallets/selectors.ts';
import { WithdrawalAddressOptionsModal } from './WithdrawalAddressOptionsModal.tsx';
import { WithdrawalAddressRow } from './WithdrawalAddressRow.tsx';

export function WithdrawalAddressList() {
  const { t } = useLocale();
  const { foreground, text2 } = useThemeColors();
  const addresses = useAppSelector(selectSavedAddresses);
  const load = usePersonalLoad(() => [getWhitelistedAddresses()]);
  const [chosenId, setChosenId] = useState<number>();
  const [isOpen, open, close] = useModalState();
  return (
    <>
      <FlatList
        data={addresses}
        keyExtractor={({ id }) => String(id)}
        ListHeaderComponent={
          <VLText role="heading" textStyle="H5" color={foreground} style={styles.heading}>
            {t('withdrawalAddresses.addressBook')}
          </VLText>
        }
        ListEmptyComponent={
          <EmptyList {...load} skeleton={<HistorySkeleton />}>
            <VLText textStyle="p" color={text2} style={styles.empty}>
              {t('withdrawalAddresses.emptyState')}
            </VLText>
          </EmptyList>
        }
        renderItem={({ item: { id } }) => (
          <WithdrawalAddressRow
            withdrawalAddressId={id}
            onPress={() => {
              setChosenId(id);
              open();
            }}
          />
        )}
        contentContainerStyle={styles.list}
      />
      <WithdrawalAddressOptionsModal visible={isOpen} dismiss={close} withdrawalAddressId={chosenId} />
    </>
  );
}

const styles = StyleSheet.create({
  list: { paddingBottom: space[24] },
  heading: { marginHorizontal: edge.text, marginTop: space[24], marginBottom: space[8] },
  empty: { marginHorizontal: edge.text },
});
