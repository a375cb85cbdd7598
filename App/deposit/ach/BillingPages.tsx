import { ScrollView, StyleSheet } from 'react-native';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { showVLSuccessBanner } from '../../ui/banners/banner.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { HeadingText } from '../../ui/headers/HeadingText.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { WellInput } from '../../ui/inputs/WellInput.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { AddressFormPage } from '../../ui/pages/AddressFormPage.tsx';
import { FormPage } from '../../ui/pages/FormPage.tsx';
import { SelectorsRow } from '../../ui/rows/SelectorsRow.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { isSmall } from '../../ui/theme/screen.ts';
import { space } from '../../ui/theme/space.ts';
import { useDismiss } from '../../ui/utils/DismissContext.ts';
import { useDisableDismiss } from '../../ui/utils/useDisableDismiss.ts';
import { useStayingTask } from '../../ui/utils/useStayingTask.ts';
import { updateCircleACHAccountBillingInfo } from '../../wallet/rails/ach.ts';
import { selectCircleAchAccountByIdThunk } from '../../wallet/wallets/selectors.ts';
import { type BillingForm, readCandidate, toBillingInfo, useBillingNavigation } from './billing.ts';

const useAccount = () => {
  const [id] = useForm<string>('id');
  return useAppSelector((state) => selectCircleAchAccountByIdThunk(state)(id));
};

/** Why more is asked. */
export function CircleACHBillingDetails() {
  const { t } = useLocale();
  const { goForward } = useBillingNavigation();
  const [onDeposit] = useForm<boolean>('onDeposit');
  const dismiss = useDismiss();
  // The phone's back button asks what the later pages' cross asks.
  useDisableDismiss(true, () => dismiss?.());
  return (
    <FormPage
      header={{ showBackArrow: false, showDismiss: false }}
      heading={t('circleBillingDetails.heading')}
      subtext={t(onDeposit ? 'circleBillingDetails.confirmDataToFinishDeposit' : 'circleBillingDetails.subtext')}
      button={{ children: t('letsGo'), onPress: goForward }}
    />
  );
}

/** One of the names that the processor knows. */
const NameSelector = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <SelectorsRow text={text} onPress={onPress} style={styles.name} />
);

export function CircleACHBillingName() {
  const { t } = useLocale();
  const { goForward } = useBillingNavigation();
  const [{ name }, , replace] = useForm<BillingForm>();
  const account = useAccount();
  const names = account?.candidateBillingInfoNames ?? [];
  if (account && names.length)
    return (
      <SafeAreaScreen>
        <ScreenHeader showBackArrow={false} showDismiss />
        <ScrollView alwaysBounceVertical={false}>
          <HeadingText>{t('circleACH.selectNameForAccount')}</HeadingText>
          {names.map((candidate, position) => (
            <NameSelector
              key={candidate}
              text={candidate}
              onPress={() => {
                replace(readCandidate(account, position));
                goForward();
              }}
            />
          ))}
        </ScrollView>
      </SafeAreaScreen>
    );
  return (
    <FormPage
      header={{ showBackArrow: false }}
      heading={t('bankAccounts.whatISTheNameOnTheAccount')}
      button={{ children: t('form.next'), onPress: goForward }}
    >
      <WellInput
        placeholder={t('bankAccounts.fullLegalName')}
        autoComplete="name"
        textContentType="name"
        returnKeyType="done"
        value={name}
        onChangeText={(text) => replace({ name: text })}
        onSubmitEditing={goForward}
      />
    </FormPage>
  );
}

export function CircleACHBillingAddress() {
  const dispatch = useAppDispatch();
  const { t } = useLocale();
  const [form] = useForm<BillingForm>();
  const hasCandidates = !!useAccount()?.candidateBillingInfoNames?.length;
  const dismiss = useDismiss();
  const { isRunning, run } = useStayingTask();
  const submit = async () => {
    const result = await run(() => dispatch(updateCircleACHAccountBillingInfo(form.id, toBillingInfo(form))));
    if (!result || result.error) return;
    showVLSuccessBanner(t('successfullyAdded'));
    dismiss?.(true);
  };
  return (
    <AddressFormPage
      heading="billingAddress"
      subtext="enterAddressAssociatedWithAccount"
      buttonText="submit"
      billingAddress
      disableFieldsWithInitialValues={hasCandidates}
      loading={isRunning}
      onNext={submit}
    />
  );
}

// In line with the heading.
const styles = StyleSheet.create({ name: { marginHorizontal: isSmall() ? 32 : 40, marginTop: space[8] } });
