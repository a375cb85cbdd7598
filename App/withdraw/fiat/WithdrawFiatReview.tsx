import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { unasked } from '../../core/requests/exchange.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { loadAchAccounts } from '../../deposit/ach/accounts.ts';
import { loadJapanAccounts } from '../../deposit/options/accountLoaders.ts';
import { useReturnToApp } from '../../device/appState.ts';
import { LoadFailed } from '../../ui/empty/LoadFailed.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { ExactAmount } from '../../ui/price/ExactAmount.tsx';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { OrderConfirmationRow } from '../../ui/rows/OrderConfirmationRow.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { isSmall } from '../../ui/theme/screen.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { usePersonalLoad } from '../../ui/utils/usePersonalLoad.ts';
import { ACHAccountStatus, JapanBankStatus } from '../../wallet/enums.ts';
import { useAchAuthorization } from '../../wallet/rails/useAchAuthorization.ts';
import {
  selectCircleAchAccountByIdThunk,
  selectJapanBankAccounts,
  selectWithdrawalLimits,
} from '../../wallet/wallets/selectors.ts';
import { useDefaultJapanAccount } from '../japan/useDefaultJapanAccount.ts';
import { AmountRow } from '../review/AmountRow.tsx';
import { ReviewPage } from '../review/ReviewPage.tsx';
import { isToJapan, useWithdrawFiatForm, useWithdrawFiatStackNavigation, type WithdrawFiatForm } from './form.ts';
import { useSendFiatWithdrawCodeEmail } from './useFiatSubmission.ts';

const achFee = 1.5;
/** In line with the rows. */
const inset = isSmall() ? space[16] : edge.text;

/** The account that gets the money. What the route called it counts only while its record is missing. */
function useDestination(form: WithdrawFiatForm) {
  const american = useAppSelector((state) => selectCircleAchAccountByIdThunk(state)(String(form.achAccountId)));
  const accounts = useAppSelector(selectJapanBankAccounts);
  const toJapan = isToJapan(form);
  const japanese = accounts.find(({ id }) => String(id) === String(form.jpAccountId));
  const isKnown = !!(toJapan ? japanese : american);
  const name = toJapan ? japanese?.bankName : american?.data?.institutionName || american?.name;
  const mask = toJapan ? japanese?.accountNumber : american?.data?.mask;
  const status = toJapan ? japanese?.approvalStatus : american?.status;
  return {
    id: toJapan ? form.jpAccountId : form.achAccountId,
    name: (isKnown ? name : form.selectedBankName) ?? '',
    mask: ((isKnown ? mask : form.selectedBankMask) ?? '').slice(-4),
    holder: american?.billingInfo?.name ?? '',
    /** The exchange looks at new accounts before it pays them. */
    isWaiting: status === JapanBankStatus.REQUESTED || status === ACHAccountStatus.PENDING,
    isRejected: status === JapanBankStatus.REJECTED,
  };
}

/** Reads the accounts: the phone may not know that one has been approved since. */
function useFreshAccounts(isOff: boolean) {
  const dispatch = useAppDispatch();
  const [form, change] = useWithdrawFiatForm();
  const toJapan = isToJapan(form);
  const read = () => (toJapan ? loadJapanAccounts() : loadAchAccounts());
  const load = usePersonalLoad(() => [read()]);
  // A mail tells of it, in another app.
  useReturnToApp(() => {
    if (isOff) void dispatch(unasked(read()));
  });
  const preferredId = useDefaultJapanAccount()?.id;
  const isReplaceable = toJapan && !form.isAccountPicked && isOff;
  const replace = useEffectEvent(() => change({ jpAccountId: preferredId }));
  useEffect(() => {
    if (isReplaceable && preferredId) replace();
  }, [isReplaceable, preferredId]);
  return load;
}

export function WithdrawFiatReview() {
  const { foreground, text2 } = useThemeColors();
  const { t } = useLocale();
  const { navigate } = useWithdrawFiatStackNavigation();
  const [form, change] = useWithdrawFiatForm();
  const { assetSymbol, size } = form;
  const coin = useTovraCoinBySymbol(assetSymbol);
  const to = useDestination(form);
  const isOff = !to.id || to.isWaiting || to.isRejected;
  const { hasFailed, retry } = useFreshAccounts(isOff);
  const isFree = useAppSelector(selectWithdrawalLimits)?.feesWaivedForNextAchWithdrawal === true;

  const mail = useSendFiatWithdrawCodeEmail(false);
  /** The slide confirms the account, too: what comes late must not send the money elsewhere. */
  const keepAccount = () => change({ isAccountPicked: true });

  const hasAmount = size > 0;
  const toJapan = isToJapan(form);
  const authorization = useAchAuthorization(to.holder, assetSymbol, size);
  const disclaimer = toJapan ? t('withdrawalsAreOnlyProcessedDuringBankBusinessHours') : hasAmount && authorization;
  return (
    <ReviewPage
      title={t('withdrawAsset', { asset: coin?.name ?? assetSymbol })}
      isOff={isOff}
      lacksAmountOf={hasAmount ? undefined : assetSymbol}
      mail={() => {
        keepAccount();
        return mail();
      }}
      onConfirm={(isMailed) => {
        keepAccount();
        // The link pays to America alone: for Japan, the mail is there for its code.
        navigate(isMailed && !toJapan ? 'WithdrawFiatCheckEmail' : 'WithdrawFiatEnterAuthCode');
      }}
    >
      {hasAmount && <AmountRow coin={coin}>{size}</AmountRow>}
      {!toJapan && !isFree && (
        <OrderConfirmationRow
          border
          label={t('bankAccounts.withdrawalFees')}
          value={<ExactAmount coin={coin}>{achFee}</ExactAmount>}
        />
      )}
      <OrderConfirmationRow border label={t('To')} value={to.name} subtext={to.mask && `***${to.mask}`} />
      <OrderConfirmationRow
        border={!!disclaimer}
        label={t('bankAccounts.fundsWillArrive')}
        value={t(toJapan ? 'bankAccounts.instant' : 'bankAccounts.fundArrivalTime')}
      />
      {hasFailed && isOff ? (
        <LoadFailed inset={inset} onRetry={retry} />
      ) : (
        (to.isWaiting || to.isRejected) && (
          <VLText textStyle="pBold" color={foreground} style={styles.disclaimer}>
            {t(to.isRejected ? 'theBankYouAddedHasBeenRejected' : 'bankAccounts.youCanWithdrawWhenAccountApproved')}
          </VLText>
        )
      )}
      {disclaimer && (
        <VLText textStyle="small" color={text2} style={styles.disclaimer}>
          {disclaimer}
        </VLText>
      )}
    </ReviewPage>
  );
}

const styles = StyleSheet.create({
  disclaimer: { marginHorizontal: inset, marginVertical: space[16] },
});
