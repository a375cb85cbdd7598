import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { unasked } from '../../core/requests/exchange.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { FullPendingDepositListModal } from '../../deposit/prompts/FullPendingDepositListModal.tsx';
import { HeldDeposit } from '../../deposit/prompts/HeldDeposit.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { space } from '../../ui/theme/space.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { CirclePaymentStatus } from '../../wallet/enums.ts';
import { getCirclePayments } from '../../wallet/wallets/actions.ts';

interface Props {
  visible: boolean;
  dismiss: () => void;
  /** What cannot leave yet, in US dollars. */
  pendingAmount: number;
}

/** Says which deposits lower what can be withdrawn. */
export function PendingDepositsListModal({ visible, dismiss, pendingAmount }: Props) {
  const dispatch = useAppDispatch();
  const { t, formatQuantity } = useLocale();
  const [isListShown, showList, hideList] = useModalState();
  useEffect(() => {
    dispatch(unasked(getCirclePayments(CirclePaymentStatus.PENDING, true)));
  }, [dispatch]);
  return (
    <>
      <PromptModal
        visible={visible}
        titleText={t('withdraw.priorDepositPending')}
        subText={t('deposit.pendingDepositsThatCannotBeWithdrawnRightNow', {
          amount: `$${formatQuantity(pendingAmount, { useAbbreviation: false })}`,
        })}
        buttonText={t('form.ok')}
        onButtonPress={dismiss}
      >
        <View style={styles.deposits}>
          <HeldDeposit
            seeAll={() => {
              showList();
              dismiss();
            }}
          />
        </View>
      </PromptModal>
      <FullPendingDepositListModal visible={isListShown} dismiss={hideList} />
    </>
  );
}

const styles = StyleSheet.create({ deposits: { alignSelf: 'stretch', marginVertical: space[24] } });
