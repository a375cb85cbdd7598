import { StyleSheet, View } from 'react-native';
import { environment } from '../../core/environment.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { useOpenUrlInAppBrowser } from '../../shell/open/browser.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { space } from '../../ui/theme/space.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { selectWithdrawalLimits } from '../../wallet/wallets/selectors.ts';
import { FullPendingDepositListModal } from './FullPendingDepositListModal.tsx';
import { HeldDeposit } from './HeldDeposit.tsx';
import { OptOutPrompt, type PromptVisibility } from './OptOutPrompt.tsx';

/** Says why less can be withdrawn than there is. */
export function PriorDepositPendingModal({ visible, dismiss }: PromptVisibility) {
  const { t, formatQuantity } = useLocale();
  const amount = useAppSelector(selectWithdrawalLimits)?.notYetWithdrawable ?? 0;
  const [isListShown, showList, hideList] = useModalState();
  return (
    <>
      <OptOutPrompt
        visible={visible}
        dismiss={dismiss}
        title={t('withdraw.priorDepositPending')}
        text={t('deposit.pendingDepositsThatCannotBeWithdrawnRightNow', { amount: `$${formatQuantity(amount)}` })}
        flag="dontShowPriorDepositPrompt"
        learnMore={useOpenUrlInAppBrowser(environment.withdrawalsHelpUrl)}
      >
        <View style={styles.deposits}>
          <HeldDeposit
            seeAll={() => {
              showList();
              dismiss();
            }}
          />
        </View>
      </OptOutPrompt>
      <FullPendingDepositListModal visible={isListShown} dismiss={hideList} />
    </>
  );
}

const styles = StyleSheet.create({ deposits: { alignSelf: 'stretch', marginTop: space[16] } });
