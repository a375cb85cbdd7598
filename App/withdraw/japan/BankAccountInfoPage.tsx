import { useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { Easing, FadeIn } from 'react-native-reanimated';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { SearchBar } from '../../ui/inputs/SearchBar.tsx';
import { useAutoFocus } from '../../ui/inputs/useAutoFocus.ts';
import { WellButton } from '../../ui/inputs/WellButton.tsx';
import { WellInput } from '../../ui/inputs/WellInput.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { FormError, FormPage } from '../../ui/pages/FormPage.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useDisableDismiss } from '../../ui/utils/useDisableDismiss.ts';
import { BankNameSearchView } from './BankNameSearchView.tsx';
import { type BankEntry, banks, getBranches } from './banks.ts';
import { useJapanBankAccountsNavigation, useJapanBankForm } from './form.ts';

const fading = FadeIn.duration(200).easing(Easing.linear);

/** Which account at which branch of which bank. */
export function BankAccountInfoPage() {
  const { text2 } = useThemeColors();
  const { t } = useLocale();
  const { goForward } = useJapanBankAccountsNavigation();
  const [{ accountNumber, bankBranch, bankCode, bankName }, change] = useJapanBankForm();
  const [wanted, setWanted] = useState<'bank' | 'branch' | null>(null);
  const [wasTried, setWasTried] = useState(false);

  // Another bank has other branches: none may stay with it.
  const chooseBank = () => {
    change({ bankName: '', bankCode: '', bankBranch: '' });
    setWanted('bank');
  };
  const chooseBranch = () => {
    change({ bankBranch: '' });
    setWanted('branch');
  };
  if (wanted) {
    const isBank = wanted === 'bank';
    return (
      <BankSearch
        placeholder={t(isBank ? 'Bank Name' : 'bankBranch')}
        items={isBank ? banks : getBranches(bankCode)}
        close={() => setWanted(null)}
        onSelect={({ code, name }) => change(isBank ? { bankName: name, bankCode: code } : { bankBranch: code })}
      />
    );
  }

  const isComplete = !!(accountNumber && bankBranch && bankCode && bankName);
  return (
    <FormPage
      header={{ title: t('bankAccounts.connectNewBank') }}
      button={{ children: t('form.next'), onPress: () => (isComplete ? goForward() : setWasTried(true)) }}
    >
      <WellButton
        placeholder={t('Bank Name')}
        value={bankName}
        highlightBorder={wasTried && !bankCode}
        onPress={chooseBank}
      />
      <WellInput
        editable={false}
        placeholder={t('wireTransfers.bankCode')}
        value={bankCode}
        highlightBorder={wasTried && !bankCode}
      />
      <WellButton
        placeholder={t('bankBranch')}
        value={bankBranch}
        highlightBorder={wasTried && !bankBranch}
        onPress={chooseBranch}
      />
      <WellInput
        placeholder={t('wireTransfers.accountNumber')}
        autoComplete="off"
        keyboardType="number-pad"
        returnKeyType="done"
        value={accountNumber}
        onChangeText={(text) => change({ accountNumber: text })}
        highlightBorder={wasTried && !accountNumber}
      />
      {wasTried && !isComplete ? (
        <FormError visible>{t('allFieldsMustBeFilledIn')}</FormError>
      ) : (
        <VLText textStyle="small" color={text2} style={styles.hint}>
          {t('allFieldsMustBeFilledIn')}
        </VLText>
      )}
    </FormPage>
  );
}

interface SearchProps {
  placeholder: string;
  items: readonly BankEntry[];
  close: () => void;
  onSelect: (entry: BankEntry) => void;
}

function BankSearch({ placeholder, items, close, onSelect }: SearchProps) {
  const { t } = useLocale();
  const [term, setTerm] = useState('');
  const input = useAutoFocus(true);
  useDisableDismiss(true, close);
  return (
    <SafeAreaScreen setInsets={{ top: true }}>
      <ScreenHeader title={t('bankAccounts.connectNewBank')} showBackArrow={false} showDismiss />
      <Animated.View entering={fading} style={styles.search}>
        <SearchBar
          ref={input}
          showCancel
          placeholder={placeholder}
          value={term}
          onChangeText={setTerm}
          onCancel={close}
          style={styles.bar}
        />
        <BankNameSearchView
          items={items}
          searchTerm={term}
          onSelect={(entry) => {
            onSelect(entry);
            close();
          }}
        />
      </Animated.View>
    </SafeAreaScreen>
  );
}

const styles = StyleSheet.create({
  hint: { marginHorizontal: 42 },
  search: { flex: 1 },
  bar: { marginHorizontal: edge.box, marginVertical: space[8] },
});
