import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { selectSavedAddresses } from '../../wallet/wallets/selectors.ts';
import { WithdrawalAddressOptionsModal } from './WithdrawalAddressOptionsModal.tsx';
import { WithdrawalAddressRow } from './WithdrawalAddressRow.tsx';

export function WithdrawalAddressList() {
  const { t } = useLocale();
  const { foreground, text2 } = useThemeColors();
  const addresses = useAppSelector(selectSavedAddresses);
  const [chosenId, setChosenId] = useState<number>();
  const [isOpen, open, close] = useModalState();
  return (
    <>
      <FlatList
        data={addresses}
        keyExtractor={({ id }) => String(id)}
        ListHeaderComponent={
          <View style={styles.heading}>
            <VLText role="heading" textStyle="H5" color={foreground}>
              {t('withdrawalAddresses.addressBook')}
            </VLText>
            {!addresses.length && (
              <VLText textStyle="p" color={text2}>
                {t('withdrawalAddresses.emptyState')}
              </VLText>
            )}
          </View>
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
  heading: { gap: space[8], marginHorizontal: edge.text, marginTop: space[24], marginBottom: space[8] },
});
