import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { unasked } from '../../core/requests/exchange.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import {
  selectIsUserTradingEnabled,
  selectTovraRegion,
  selectTovraUserSwipeStatus,
} from '../../core/tovraUser/selectors.ts';
import { getRecurringPlans } from '../../invest/recurring/actions.ts';
import { SwipeBannerContent } from '../../rewards/banners/SwipeBannerContent.tsx';
import { Button } from '../../ui/buttons/Button.tsx';
import { ButtonSize } from '../../ui/buttons/types.ts';
import { BottomBar } from '../../ui/controls/BottomBar.tsx';
import { EmptyList } from '../../ui/empty/EmptyList.tsx';
import { EmptyState } from '../../ui/empty/EmptyState.tsx';
import { HistorySkeleton } from '../../ui/empty/HistorySkeleton.tsx';
import { LoadFailed } from '../../ui/empty/LoadFailed.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { usePersonalLoad } from '../../ui/utils/usePersonalLoad.ts';
import { getCircleCards } from '../../wallet/rails/cards.ts';
import type { CircleAchAccountRecord, CircleCardRecord } from '../../wallet/wallets/records.ts';
import { selectCircleAchAccountsList, selectCircleCards } from '../../wallet/wallets/selectors.ts';
import { SwipeWalletItem } from '../../wallet/walletTab/otherRows.tsx';
import { loadAchAccounts } from './accounts.ts';
import { CircleAchItem, CircleCardItem } from './LinkedAccountRow.tsx';
import { AddNewAccountModal, LinkedACHModal, LinkedCardModal } from './LinkedAccountSheets.tsx';

type Item = CircleAchAccountRecord | CircleCardRecord;

const isBank = (item: Item): item is CircleAchAccountRecord => 'identity' in item;

/** The banks and cards that can pay, and what can be done with each. */
export function LinkedAccounts() {
  const dispatch = useAppDispatch();
  const { foreground } = useThemeColors();
  const { t } = useLocale();
  const isAmerican = useAppSelector(selectTovraRegion) === TOVRA_REGIONS.TOVRA_US;
  const hasDebitCard = !!useAppSelector(selectTovraUserSwipeStatus)?.approved;
  const canHaveDebitCard = useAppSelector(selectIsUserTradingEnabled) && isAmerican;
  const banks = useAppSelector(selectCircleAchAccountsList);
  const cards = useAppSelector(selectCircleCards);
  const accounts = [...banks, ...Object.values(cards)];

  const [cardId, setCardId] = useState<string>();
  const [accountId, setAccountId] = useState<string>();
  const [isAddShown, showAdd, hideAdd] = useModalState();
  const [isWarningShown, showWarning, hideWarning] = useModalState();
  const [hasUnderstood, setHasUnderstood] = useState(false);

  const load = usePersonalLoad(() => {
    // Whose account pays for a plan is warned before removing it.
    dispatch(unasked(getRecurringPlans()));
    return [loadAchAccounts(), getCircleCards()];
  });

  return (
    <SafeAreaScreen setInsets={{ top: true }}>
      <ScreenHeader title={t(isAmerican ? 'bankAccounts.linkedBanksAndCards' : 'bankAccounts.linkedCards')} />
      <FlatList<Item>
        data={accounts}
        keyExtractor={(item) => `${isBank(item) ? 'bank' : 'card'} ${item.id}`}
        contentContainerStyle={styles.list}
        ListHeaderComponent={
          <>
            {(hasDebitCard || canHaveDebitCard) && (
              <View style={styles.debitCard}>{hasDebitCard ? <SwipeWalletItem /> : <SwipeBannerContent />}</View>
            )}
            <VLText role="heading" textStyle="H5" color={foreground} style={styles.heading}>
              {t('accounts')}
            </VLText>
          </>
        }
        ListEmptyComponent={
          <EmptyList {...load} skeleton={<HistorySkeleton />}>
            <EmptyState
              title={t(isAmerican ? 'bankAccounts.connectBankAndCardToDeposit' : 'bankAccounts.connectCardToDeposit')}
            />
          </EmptyList>
        }
        // The banks may be there, and the cards not.
        ListFooterComponent={accounts.length && load.hasFailed ? <LoadFailed onRetry={load.retry} /> : undefined}
        renderItem={({ item }) =>
          isBank(item) ? (
            <CircleAchItem account={item} setAccountId={setAccountId} />
          ) : (
            <CircleCardItem card={item} setCardId={setCardId} />
          )
        }
      />
      <BottomBar>
        <Button size={ButtonSize.small} onPress={showAdd}>
          {t('bankAccounts.addNewAccount')}
        </Button>
      </BottomBar>
      <LinkedCardModal cardId={cardId} dismiss={() => setCardId(undefined)} />
      <LinkedACHModal
        accountId={accountId}
        dismiss={() => setAccountId(undefined)}
        recurringBuyConfirmation={hasUnderstood}
        showRecurringBuyWarning={showWarning}
      />
      <AddNewAccountModal visible={isAddShown} dismiss={hideAdd} />
      <PromptModal
        visible={isWarningShown}
        titleText={t('recurring.cancelRecurringBuys')}
        subText={t('circleACH.accountRemovalRemovesRecurringPlans')}
        buttonText={t('disclaimer.understand')}
        onButtonPress={() => {
          hideWarning();
          setHasUnderstood(true);
        }}
      />
    </SafeAreaScreen>
  );
}

const styles = StyleSheet.create({
  // The last row ends above the bar.
  list: { paddingBottom: 120 },
  debitCard: { marginHorizontal: edge.exchange, marginTop: space[16] },
  heading: { marginHorizontal: edge.text, marginTop: space[24], marginBottom: space[8] },
});
