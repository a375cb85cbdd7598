import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useGenericPaymentRailsPress } from '../../account/useGenericPaymentRailsPress.ts';
import type { RequestAction } from '../../core/requests/types.ts';
import { useAppDispatch, useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectTovraRegion } from '../../core/tovraUser/selectors.ts';
import { selectRecurringPlansById } from '../../invest/recurring/selectors.ts';
import { RecurringPlanStatus } from '../../invest/recurring/types.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { showVLSuccessBanner } from '../../ui/banners/banner.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { IconWithCircle } from '../../ui/controls/IconWithCircle.tsx';
import type { GlyphName } from '../../ui/icons/glyphs.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { BottomModal } from '../../ui/modals/BottomModal.tsx';
import { SheetTitle } from '../../ui/modals/SheetTitle.tsx';
import { OptionRow } from '../../ui/rows/OptionRow.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { deleteCircleACHAccount } from '../../wallet/rails/ach.ts';
import { deleteCircleCard, getCircleCards } from '../../wallet/rails/cards.ts';
import {
  selectCircleAchAccountByIdThunk,
  selectCircleAchAccounts,
  selectCircleCards,
} from '../../wallet/wallets/selectors.ts';
import { useSelectCardById } from '../../wallet/wallets/useSelectCardById.ts';
import { useGetCircleCreditCardSupport } from '../options/paymentRails.ts';
import { loadAchAccounts } from './accounts.ts';
import { findAchTask } from './LinkedAccountRow.tsx';
import { nameAccount } from './pages.ts';
import { useOpenPlaid } from './useOpenPlaid.ts';
import { useUpdatePlaidLink, useVerifyPlaidDeposits } from './usePlaidUpdate.ts';

/** What a sheet shows stays while it closes. */
function useLastPresent<Value>(value: Value | undefined): Value | undefined {
  const [last, setLast] = useState(value);
  if (value !== undefined && value !== last) setLast(value);
  return value ?? last;
}

interface SheetProps {
  show: boolean;
  dismiss: () => void;
  iconName: GlyphName;
  title: string;
  action?: { text: string; onPress: () => void };
  remove: () => void;
}

function AccountSheet({ show, dismiss, iconName, title, action, remove }: SheetProps) {
  const { t } = useLocale();
  const { down, foreground } = useThemeColors();
  return (
    <BottomModal show={show} dismiss={dismiss} label={title}>
      <View style={styles.account}>
        <IconWithCircle name={iconName} size={32} diameter={56} />
        <VLText role="heading" textStyle="H5" color={foreground} textAlign="center" numberOfLines={2}>
          {title}
        </VLText>
      </View>
      {action && (
        <View style={styles.action}>
          <Button onPress={action.onPress}>{action.text}</Button>
        </View>
      )}
      <Touchable onPress={remove} style={styles.remove}>
        <VLText textStyle="pBold" color={down} textAlign="center">
          {t('removeAccount')}
        </VLText>
      </Touchable>
    </BottomModal>
  );
}

/** Once, however often it is pressed. The sheet stays when that fails; without an answer the list tells. */
function useRemove(request: RequestAction, dismiss: () => void, isStillThere: () => Promise<boolean>) {
  const dispatch = useAppDispatch();
  const { t } = useLocale();
  return useAsyncCallbackWithLock(async () => {
    const result = await dispatch(request);
    if (result.error && (await isStillThere())) return;
    showVLSuccessBanner(t('successfullyRemoved'));
    dismiss();
  });
}

interface CardModalProps {
  /** Shown while there is one. */
  cardId: string | undefined;
  dismiss: () => void;
}

export function LinkedCardModal({ cardId, dismiss }: CardModalProps) {
  const { dispatch, getState } = useAppStore();
  const { t } = useLocale();
  const card = useLastPresent(useSelectCardById(cardId));
  const id = card?.id ?? '';
  const remove = useRemove(deleteCircleCard(id), dismiss, async () => {
    await dispatch(getCircleCards());
    return id in selectCircleCards(getState());
  });
  const { status, depositVerificationStatus: verification } = card ?? {};
  const hasFailed = verification === 'submissionFailed' || verification === 'failed';
  const isAwaited = status === 'needsDepositVerification' && verification === 'awaitingVerification';
  const open = () => {
    dismiss();
    if (isAwaited) mainNav.navigate('VerifyCard', { id });
    else mainNav.navigate('CreditDebitCardDepositStack', { id });
  };
  return (
    <AccountSheet
      show={cardId !== undefined}
      dismiss={dismiss}
      iconName="Card"
      title={card ? `${card.name} ***${card.data?.mask ?? ''}` : ''}
      action={hasFailed ? undefined : { text: t(isAwaited ? 'verify' : 'wallet.deposit'), onPress: open }}
      remove={() => card && remove()}
    />
  );
}

interface AchModalProps {
  /** Shown while there is one. */
  accountId: string | undefined;
  dismiss: () => void;
  /** The user knows that plans end with the account that pays for them. */
  recurringBuyConfirmation: boolean;
  showRecurringBuyWarning: () => void;
}

/** The time in which the sheet closes. */
const afterSheet = (action: () => void) => setTimeout(action, 400);

export function LinkedACHModal({
  accountId,
  dismiss,
  recurringBuyConfirmation,
  showRecurringBuyWarning,
}: AchModalProps) {
  const { dispatch, getState } = useAppStore();
  const { t } = useLocale();
  const account = useLastPresent(
    useAppSelector((state) =>
      accountId === undefined ? undefined : selectCircleAchAccountByIdThunk(state)(accountId),
    ),
  );
  const id = account?.id ?? '';
  const plans = Object.values(useAppSelector(selectRecurringPlansById));
  const paysForPlan = plans.some(
    ({ achAccountId, status }) => String(achAccountId) === String(id) && status !== RecurringPlanStatus.DELETED,
  );
  const remove = useRemove(deleteCircleACHAccount(id), dismiss, async () => {
    await dispatch(loadAchAccounts());
    return id in selectCircleAchAccounts(getState());
  });
  const updatePlaid = useUpdatePlaidLink(id);
  const verifyDeposits = useVerifyPlaidDeposits(id, true);

  const tasks: Record<string, { text: string; act: () => void }> = {
    'bankAccounts.updateRequired': { text: 'update', act: () => afterSheet(updatePlaid) },
    'bankAccounts.billingInfoRequired': {
      text: 'circleBillingDetails.heading',
      act: () => mainNav.navigate('CircleBillingDetailsStack', { id }),
    },
    'bankAccounts.depositVerificationRequired': {
      text: 'bankAccounts.verifyDeposits',
      act: () => afterSheet(verifyDeposits),
    },
  };
  const deposit = { text: 'wallet.deposit', act: () => mainNav.navigate('DepositFiatACHStack', { id }) };
  const { text, act } = tasks[(account && findAchTask(account)) ?? ''] ?? deposit;

  const press = () => {
    if (!account) return;
    if (!paysForPlan || recurringBuyConfirmation) return remove();
    showRecurringBuyWarning();
    dismiss();
  };
  return (
    <AccountSheet
      show={accountId !== undefined}
      dismiss={dismiss}
      iconName="Bank"
      title={account ? `${nameAccount(account)}${account.data?.mask ? ` ***${account.data.mask}` : ''}` : ''}
      action={{
        text: t(text),
        onPress: () => {
          dismiss();
          act();
        },
      }}
      remove={press}
    />
  );
}

export function AddNewAccountModal({ visible, dismiss }: { visible: boolean; dismiss: () => void }) {
  const { t } = useLocale();
  return (
    <BottomModal show={visible} dismiss={dismiss} label={t('bankAccounts.addNewAccount')}>
      <SheetTitle>{t('bankAccounts.addNewAccount')}</SheetTitle>
      <NewAccounts dismiss={dismiss} />
    </BottomModal>
  );
}

function NewAccounts({ dismiss }: { dismiss: () => void }) {
  const { t } = useLocale();
  const isAmerican = useAppSelector(selectTovraRegion) === TOVRA_REGIONS.TOVRA_US;
  const takesCreditCards = useGetCircleCreditCardSupport();
  const title = t('cards.enableCardDeposits');
  const linkCard = useGenericPaymentRailsPress(() => mainNav.navigate('Modal_CreditDebitCardStack'), {
    intlKycTitle: title,
    usKycTitle: title,
  });
  return (
    <View style={styles.options}>
      {isAmerican && <NewBankRow dismiss={dismiss} />}
      <OptionRow
        icon="Card"
        text={t(takesCreditCards ? 'cards.creditDebitCard' : 'cards.debitCard')}
        onPress={() => {
          dismiss();
          linkCard();
        }}
      />
    </View>
  );
}

function NewBankRow({ dismiss }: { dismiss: () => void }) {
  const { t } = useLocale();
  return <OptionRow icon="Bank" text={t('bankAccounts.bankAccount')} onPress={useOpenPlaid(dismiss, dismiss)} />;
}

const styles = StyleSheet.create({
  account: { alignItems: 'center', gap: space[16], marginHorizontal: edge.text, marginBottom: space[32] },
  action: { marginHorizontal: edge.box },
  remove: { paddingVertical: space[24] },
  options: { marginBottom: space[16] },
});
