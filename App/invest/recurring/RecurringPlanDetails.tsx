import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { quietly } from '../../core/requests/exchange.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import type { RootRoutes } from '../../shell/open/routes.ts';
import { showFailure } from '../../ui/banners/showFailure.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { GhostButton } from '../../ui/buttons/GhostButton.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { ExactAmount } from '../../ui/price/ExactAmount.tsx';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { OrderConfirmationRow } from '../../ui/rows/OrderConfirmationRow.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { textStyles } from '../../ui/text/textStyles.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { selectCircleAchAccountByIdThunk } from '../../wallet/wallets/selectors.ts';
import { getRecurringPlans, updateRecurringPlan } from './actions.ts';
import { useSelectBuyAttemptByAttemptId, useSelectBuyHistoryByPlanId, useSelectRecurringPlanById } from './hooks.ts';
import { getNextPurchase } from './plan.ts';
import { selectRecurringPlansById } from './selectors.ts';
import { RecurringPlanStatus } from './types.ts';

/** One plan: what it buys, when it does so next, and the ways to revive or to end it. */
export function RecurringPlanDetails() {
  const { t, tLegacy, formatDateTime } = useLocale();
  const { foreground } = useThemeColors();
  const { dispatch, getState } = useAppStore();
  const leave = useLeaveScreen();
  const { itemId, periodString } =
    useRoute<RouteProp<Pick<RootRoutes, 'RecurringPlanDetails'>, 'RecurringPlanDetails'>>().params;
  const plan = useSelectRecurringPlanById(itemId);
  const latest = useSelectBuyAttemptByAttemptId(useSelectBuyHistoryByPlanId(itemId)?.[0]);
  const account = useAppSelector((state) => selectCircleAchAccountByIdThunk(state)(String(plan?.achAccountId)));
  const payer = useTovraCoinBySymbol(plan?.coin);
  const bought = useTovraCoinBySymbol(plan?.convert_to_coin);
  const [isAsked, ask, hide] = useModalState();
  const [isChanging, setIsChanging] = useState(false);

  // One change at a time: after the second one, the page below would close, too.
  const change = useAsyncCallbackWithLock(async (status: RecurringPlanStatus) => {
    setIsChanging(true);
    const result = await dispatch(updateRecurringPlan({ recurringPlanId: itemId, status }));
    if (result.error) {
      // The answer may have got lost, or a repeated request been refused what the first one had done.
      await dispatch(quietly(getRecurringPlans()));
      const now = selectRecurringPlansById(getState())[itemId]?.status ?? RecurringPlanStatus.DELETED;
      if (now !== status) showFailure(result);
    }
    setIsChanging(false);
    if (status === RecurringPlanStatus.DELETED) leave();
  });
  const cancel = () => {
    hide();
    void change(RecurringPlanStatus.DELETED);
  };

  const title = t('recurring.recurringAssetBuy', { asset: bought?.name ?? '' });
  if (!plan)
    return (
      <SafeAreaScreen>
        <ScreenHeader title={title} />
      </SafeAreaScreen>
    );
  const source = plan.achAccount
    ? account
      ? (account.data?.institutionName ?? '')
      : plan.achAccount
    : t('trading.assetWallet', { asset: plan.coin });
  const isDisabled = plan.status === RecurringPlanStatus.DISABLED;
  const mask = plan.achAccount ? account?.data?.mask : undefined;
  return (
    <SafeAreaScreen>
      <ScreenHeader title={title} />
      <ExactAmount coin={payer} style={[textStyles.H1, styles.size, { color: foreground }]}>
        {plan.size}
      </ExactAmount>
      <OrderConfirmationRow border label={t('trading.source')} value={source} subtext={mask && `***${mask}`} />
      <OrderConfirmationRow border label={t('recurring.recurring')} value={periodString && t(periodString)} />
      {!isDisabled && (
        <OrderConfirmationRow
          label={t('recurring.nextPurchase')}
          value={formatDateTime(getNextPurchase(plan, latest?.time, Date.now()), 'MMMM D, YYYY')}
        />
      )}
      <View style={styles.buttons}>
        {isDisabled && (
          <Button loading={isChanging} onPress={() => change(RecurringPlanStatus.ENABLED)}>
            {t('recurring.reenable')}
          </Button>
        )}
        <View style={styles.cancel}>
          <GhostButton disabled={isChanging} onPress={ask}>
            {tLegacy('cancel_order')}
          </GhostButton>
        </View>
      </View>
      <PromptModal
        visible={isAsked}
        titleText={t('recurring.cancelRecurringBuy')}
        subText={t('recurring.yourRecurringBuyWillBeCancelled')}
        buttonText={tLegacy('buttons_confirm')}
        onButtonPress={cancel}
        textOptionText={t('dontCancel')}
        onTextOptionPress={hide}
      />
    </SafeAreaScreen>
  );
}

const styles = StyleSheet.create({
  size: { marginVertical: space[24], marginHorizontal: edge.text, textAlign: 'center' },
  buttons: { flex: 1, justifyContent: 'flex-end', gap: space[16], marginHorizontal: edge.box, marginBottom: space[16] },
  cancel: { flexDirection: 'row' },
});
