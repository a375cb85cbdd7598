import { FlatList, StyleSheet, View } from 'react-native';
import { useJurisdictionDefaultFiatCurrency } from '../../core/region/gates.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectTovraRegion, selectUserDefaultFiat } from '../../core/tovraUser/selectors.ts';
import { useOpenPlaid } from '../../deposit/ach/useOpenPlaid.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { GhostButton } from '../../ui/buttons/GhostButton.tsx';
import { EmptyState } from '../../ui/empty/EmptyState.tsx';
import { LoadFailed } from '../../ui/empty/LoadFailed.tsx';
import { useForm } from '../../ui/form/useForm.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { PickerRow } from '../../ui/rows/PickerRow.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useInsets } from '../../ui/theme/useInsets.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { usePersonalLoad } from '../../ui/utils/usePersonalLoad.ts';
import { getCircleACHAccounts } from '../../wallet/rails/ach.ts';
import { getBalances } from '../../wallet/wallets/actions.ts';
import type { CircleAchAccountRecord } from '../../wallet/wallets/records.ts';
import { selectCircleAchAccountsList, selectFiat, selectWallets } from '../../wallet/wallets/selectors.ts';
import { CoinRowsSkeleton } from '../CoinRowsSkeleton.tsx';
import { getCoinsAndStonks } from '../coins/actions.ts';
import { RecurringBuyFrequencies, RecurringBuySources, SIDES } from '../enums.ts';
import { AchAccountRow } from './AchAccountRow.tsx';
import { CoinRowWithBalance } from './CoinRowWithBalance.tsx';
import { changeCoins, type TradeForm } from './form.ts';
import { PickerPage } from './PickerPage.tsx';
import { useQuickTradeNavigation } from './pages.ts';
import { listPayers } from './pickers.ts';

/** What pays. Trades take any balance; plans take money, and in the United States also a linked bank account. */
export function BuyWithPicker() {
  const { t } = useLocale();
  const { text2 } = useThemeColors();
  const { bottom } = useInsets();
  const [form, , replace] = useForm<TradeForm>();
  const { assetSymbol, frequency, quoteSymbol, recurringBuyFlow, recurringSourceId, recurringSourceType, side } = form;
  const { goBack } = useQuickTradeNavigation();
  const isPlan = !!recurringBuyFlow || frequency !== RecurringBuyFrequencies.Onetime;
  // They pay dollars, and nobody buys those with dollars.
  const takesBanks = useAppSelector(selectTovraRegion) === TOVRA_REGIONS.TOVRA_US && isPlan && assetSymbol !== 'USD';
  const ownCurrency = useAppSelector(selectUserDefaultFiat);
  const bankCurrency = useJurisdictionDefaultFiatCurrency();
  const balances = listPayers(useAppSelector(isPlan ? selectFiat : selectWallets), { assetSymbol, ownCurrency });
  const banks = useAppSelector(selectCircleAchAccountsList);
  const isMissing = !balances.length || (takesBanks && !banks.length);
  const { isLoading, hasFailed, retry } = usePersonalLoad(() => {
    if (!isMissing) return [];
    // Which balances are money, the coins tell.
    const held = [getBalances(), getCoinsAndStonks()];
    return takesBanks ? [...held, getCircleACHAccounts()] : held;
  });
  const paysByBank = recurringSourceType === RecurringBuySources.CircleAchAccount;

  const choose = (source: Partial<TradeForm>) => {
    replace(changeCoins(form, { ...source, replacedQuoteSymbol: undefined }));
    goBack();
  };
  const chooseBank = ({ id, data }: CircleAchAccountRecord) =>
    choose({
      quoteSymbol: bankCurrency,
      recurringSourceId: id,
      recurringSourceMask: data?.mask ?? '',
      recurringSourceName: data?.institutionName ?? '',
      recurringSourceType: RecurringBuySources.CircleAchAccount,
    });
  const chooseBalance = (coin: string) =>
    choose({
      quoteSymbol: coin,
      recurringSourceId: coin,
      recurringSourceMask: '',
      recurringSourceName: t('trading.assetWallet', { asset: coin }),
      recurringSourceType: RecurringBuySources.TovraBalance,
    });

  // A list that grew under the finger would charge another account.
  if (isMissing && isLoading)
    return (
      <PickerPage title={t('buyWith')} close={goBack}>
        <CoinRowsSkeleton />
      </PickerPage>
    );
  return (
    <PickerPage title={t('buyWith')} close={goBack}>
      <FlatList
        data={balances}
        keyExtractor={({ coin }) => coin}
        contentContainerStyle={{ paddingBottom: bottom }}
        ListHeaderComponent={
          takesBanks ? (
            <>
              <VLText textStyle="p" color={text2} style={styles.note}>
                {t('recurring.connectBankAccountOrDepositFiat')}
              </VLText>
              {banks.map((bank) => (
                <PickerRow
                  key={bank.id}
                  selected={paysByBank && bank.id === recurringSourceId && 'up'}
                  onPress={() => chooseBank(bank)}
                >
                  <AchAccountRow account={bank} />
                </PickerRow>
              ))}
              <View style={styles.buttons}>
                <AddBankAccountButton />
                <BuyWithDepositButton />
              </View>
            </>
          ) : undefined
        }
        ListEmptyComponent={takesBanks || hasFailed ? undefined : <NothingToPayWith />}
        ListFooterComponent={isMissing && hasFailed ? <LoadFailed onRetry={retry} /> : undefined}
        renderItem={({ item: balance }) => (
          <PickerRow
            selected={
              !paysByBank && balance.coin === quoteSymbol && (side === SIDES.BUY || recurringBuyFlow ? 'up' : 'down')
            }
            onPress={() => chooseBalance(balance.coin)}
          >
            <CoinRowWithBalance symbol={balance.coin} />
          </PickerRow>
        )}
      />
    </PickerPage>
  );
}

function AddBankAccountButton() {
  const { t } = useLocale();
  return (
    <View style={styles.button}>
      <GhostButton onPress={useOpenPlaid()}>{t('bankAccounts.addNewBankAccount')}</GhostButton>
    </View>
  );
}

function BuyWithDepositButton() {
  const { t } = useLocale();
  return (
    <View style={styles.button}>
      <GhostButton onPress={() => mainNav.navigate('DepositStack')}>{t('wallet.deposit')}</GhostButton>
    </View>
  );
}

function NothingToPayWith() {
  const { t } = useLocale();
  return (
    <EmptyState title={t('deposit.pleaseDepositToGetStarted')}>
      <BuyWithDepositButton />
    </EmptyState>
  );
}

const styles = StyleSheet.create({
  note: { marginHorizontal: edge.text, marginVertical: space[8] },
  buttons: { gap: space[12], marginHorizontal: edge.box, marginVertical: space[16] },
  button: { flexDirection: 'row' },
});
