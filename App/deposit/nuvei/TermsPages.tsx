import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { environment } from '../../core/environment.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { useOpenUrlInAppBrowser } from '../../shell/open/browser.ts';
import { CheckBox } from '../../ui/controls/CheckBox.tsx';
import { useForm } from '../../ui/form/useForm.ts';
import { WellInput } from '../../ui/inputs/WellInput.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { FormError, FormPage } from '../../ui/pages/FormPage.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { useStayingTask } from '../../ui/utils/useStayingTask.ts';
import { verifyIban } from './actions.ts';
import { useNuveiRedirectUrl } from './hooks.ts';
import type { NuveiDepositForm } from './pages.ts';

interface TermsProps {
  agreedToTerms: boolean;
  setAgreedToTerms: (hasAgreed: boolean) => void;
  nextPressed: boolean;
}

/** What the provider of open banking asks its users to agree to. */
function NuveiTerms({ agreedToTerms, setAgreedToTerms, nextPressed }: TermsProps) {
  const [styles, { foreground, text2 }] = useThemedStyles(createStyles);
  const { t } = useLocale();
  const openTerms = useOpenUrlInAppBrowser(environment.openBankingTermsUrl);
  const isMissing = nextPressed && !agreedToTerms;
  return (
    <>
      <VLText textStyle="p" color={text2} style={styles.terms}>
        {`${t('nuvei.byClickingAccept')} `}
        <VLText role="link" textStyle="pBold" color={foreground} onPress={openTerms}>
          {t('nuvei.agreeTerms')}
        </VLText>
        {` ${t('nuvei.termsOf')}`}
      </VLText>
      <View style={[styles.terms, styles.agreement]}>
        <CheckBox
          aria-label={t('nuvei.agreeToTerms')}
          checked={agreedToTerms}
          error={isMissing}
          onChange={setAgreedToTerms}
        />
        <VLText textStyle="p" color={foreground} onPress={() => setAgreedToTerms(!agreedToTerms)}>
          {t('nuvei.agreeToTerms')}
        </VLText>
      </View>
      <FormError isUnderBox visible={isMissing}>
        {t('form.legal.pleaseConfirm')}
      </FormError>
    </>
  );
}

/** Agreed, the way leads to the bank's page outside of the app; `check` may stop it. */
function useGoToBank(check: (iban: string | null) => Promise<boolean> = async () => true) {
  const [{ bank, iban, sessionToken, billingAddress }] = useForm<NuveiDepositForm>();
  const redirect = useNuveiRedirectUrl();
  const { isRunning, run } = useStayingTask();
  const [agreedToTerms, setAgreedToTerms] = useState(false);
  const [nextPressed, setNextPressed] = useState(false);
  const next = () => {
    setNextPressed(true);
    if (!agreedToTerms || !bank || !sessionToken || !billingAddress) return;
    void run(async () => {
      if (await check(iban)) await redirect(bank, iban, sessionToken, billingAddress);
    });
  };
  return { isBusy: isRunning, next, terms: { agreedToTerms, setAgreedToTerms, nextPressed } };
}

/** For banks that need no more than that. */
export function NuveiTermsView() {
  const { t } = useLocale();
  const { isBusy, next, terms } = useGoToBank();
  return (
    <FormPage header={{ title: t('terms') }} button={{ loading: isBusy, onPress: next, children: t('form.next') }}>
      <NuveiTerms {...terms} />
    </FormPage>
  );
}

/** For banks that ask which account is to pay. */
export function NuveiIbanFormView() {
  const dispatch = useAppDispatch();
  const { t } = useLocale();
  const [iban, , setIban] = useForm<string | null>('iban');
  const [refused, setRefused] = useState<string | null>();
  const { isBusy, next, terms } = useGoToBank(async (typed) => {
    const isRight = !!typed && !(await dispatch(verifyIban(typed))).error;
    setRefused(isRight ? undefined : typed);
    return isRight;
  });
  return (
    <FormPage
      header={{ title: t('wireTransfers.bankAccount') }}
      heading={t('nuvei.ibanFull')}
      button={{ loading: isBusy, onPress: next, children: t('form.next') }}
    >
      <WellInput
        value={iban ?? ''}
        onChangeText={setIban}
        placeholder={t('nuvei.iban')}
        autoCapitalize="characters"
        returnKeyType="next"
        highlightBorder={(terms.nextPressed && !iban) || (!!iban && iban === refused)}
      />
      <NuveiTerms {...terms} />
    </FormPage>
  );
}

const createStyles = (_colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    terms: { marginHorizontal: small ? 32 : 40, marginTop: space[12] },
    agreement: { flexDirection: 'row', alignItems: 'center', gap: space[12] },
  });
