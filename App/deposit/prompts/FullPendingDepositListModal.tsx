import { FlatList, StyleSheet, View } from 'react-native';
import { unasked } from '../../core/requests/exchange.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { EmptyList } from '../../ui/empty/EmptyList.tsx';
import { EmptyState } from '../../ui/empty/EmptyState.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { ModalWindow } from '../../ui/modals/ModalWindow.tsx';
import { Divider } from '../../ui/rows/Divider.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { getAllCirclePayments } from '../../wallet/wallets/actions.ts';
import { useLoad } from '../useLoad.ts';
import { useHeldDeposits } from './heldDeposits.ts';
import type { PromptVisibility } from './OptOutPrompt.tsx';
import { PendingDepositHeading, PendingDepositItem } from './PendingDepositItem.tsx';

/** Every deposit that cannot be withdrawn yet, over the whole screen. */
export const FullPendingDepositListModal = ({ visible, dismiss }: PromptVisibility) => (
  <ModalWindow transparent={false} visible={visible} animationType="slide" onRequestClose={dismiss}>
    <DismissContext value={dismiss}>
      <HeldDeposits />
    </DismissContext>
  </ModalWindow>
);

function HeldDeposits() {
  const { foreground, text2 } = useThemeColors();
  const { t } = useLocale();
  const dispatch = useAppDispatch();
  const load = useLoad(() => dispatch(unasked(getAllCirclePayments())));
  return (
    <SafeAreaScreen>
      <ScreenHeader showBackArrow={false} showDismiss />
      <FlatList
        data={useHeldDeposits()}
        keyExtractor={({ id }) => String(id)}
        ItemSeparatorComponent={Divider}
        contentContainerStyle={styles.list}
        ListHeaderComponent={
          <View style={styles.heading}>
            <VLText role="heading" textStyle="H4" color={foreground}>
              {t('withdraw.priorDepositsWithPendingWithdrawals')}
            </VLText>
            <VLText textStyle="p" color={text2}>
              {t('withdraw.priorDepositsPendingDisclaimer')}
            </VLText>
            <PendingDepositHeading style={styles.columns} />
          </View>
        }
        ListEmptyComponent={
          <EmptyList {...load} inset={0} skeleton={null}>
            <EmptyState inset={0} title={t('withdraw.noPriorDepositsBlockedFromWithdrawal')} />
          </EmptyList>
        }
        renderItem={({ item }) => <PendingDepositItem deposit={item} />}
      />
    </SafeAreaScreen>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: edge.text, paddingBottom: space[24] },
  heading: { gap: space[8], marginTop: space[8] },
  columns: { marginTop: space[24] },
});
