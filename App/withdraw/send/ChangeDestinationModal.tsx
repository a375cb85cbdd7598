import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { lookUp } from '../../core/data.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectIsTovraJp, selectTovraRegion } from '../../core/tovraUser/selectors.ts';
import { loadAchAccounts } from '../../deposit/ach/accounts.ts';
import { useOpenPlaid } from '../../deposit/ach/useOpenPlaid.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { GhostButton } from '../../ui/buttons/GhostButton.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { BottomModal } from '../../ui/modals/BottomModal.tsx';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { SheetTitle } from '../../ui/modals/SheetTitle.tsx';
import { Divider } from '../../ui/rows/Divider.tsx';
import { OptionRow } from '../../ui/rows/OptionRow.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { Portal } from '../../ui/utils/Portal.tsx';
import { usePersonalLoad } from '../../ui/utils/usePersonalLoad.ts';
import { ACHAccountStatus } from '../../wallet/enums.ts';
import { selectCircleAchAccountsList, selectJapanBankAccounts } from '../../wallet/wallets/selectors.ts';
import { type SendDestination, toAchAccount, toJapaneseAccount } from './destinations.ts';
import { FiatStableCoinTransferRow } from './FiatStableCoinTransferRow.tsx';
import { DomesticWireTransferRow, IntlWireWithdrawRow } from './WireRows.tsx';

interface Props {
  assetSymbol: string;
  visible: boolean;
  dismiss: () => void;
  /** Before the sheet closes. */
  onSelect: (destination: SendDestination) => void;
  title?: string;
}

/** Why something in the sheet could not be chosen. */
const prompts = {
  pending: {
    title: 'bankAccounts.linkedAccountPendingApproval',
    text: 'bankAccounts.youCanWithdrawWhenAccountApproved',
  },
  funds: { title: 'withdraw.insufficientFunds', text: 'wireTransfers.brlWireFeesGreaterThanBalance' },
};

/** The coins as which a currency can leave. */
const stableCoins: Record<string, string[] | undefined> = { USD: ['USDC', 'TUSD'], BRZ: ['BRZ'] };
const withMask = (mask?: string) => (mask ? `***${mask.slice(-4)}` : undefined);

/** The bank accounts, wires and coins by which an asset can leave. */
export function ChangeDestinationModal({ assetSymbol, visible, dismiss, onSelect, title }: Props) {
  const { t, tLegacy } = useLocale();
  const achAccounts = useAppSelector(selectCircleAchAccountsList);
  const registered = useAppSelector(selectJapanBankAccounts);
  // Nothing but yen can be sent there.
  const japaneseAccounts = assetSymbol === 'JPY' ? registered : [];
  const isJapanese = useAppSelector(selectIsTovraJp);
  const isAmerican = useAppSelector(selectTovraRegion) === TOVRA_REGIONS.TOVRA_US;
  // The page that sets up a second factor comes up in between.
  const isInFront = useIsFocused();
  const [prompt, setPrompt] = useState<keyof typeof prompts>();
  const heading = title ?? t('wallet.changeDestination');
  const coins = lookUp(stableCoins, assetSymbol) ?? [];

  const { hasFailed, retry } = usePersonalLoad(() => [loadAchAccounts()]);

  const select = (destination: SendDestination) => {
    onSelect(destination);
    dismiss();
  };
  return (
    <>
      <BottomModal show={visible && isInFront} dismiss={dismiss} label={heading}>
        <SheetTitle>{heading}</SheetTitle>
        <ScrollView alwaysBounceVertical={false}>
          {isAmerican && hasFailed && !achAccounts.length && (
            <OptionRow
              leadsOn={false}
              icon="Bank"
              text={tLegacy('migration_title_error')}
              subText={t('retry')}
              onPress={retry}
            />
          )}
          {achAccounts.map((account) => (
            <OptionRow
              key={account.id}
              icon="Bank"
              text={account.data?.institutionName || account.name}
              subText={withMask(account.data?.mask)}
              onPress={() => select(toAchAccount(assetSymbol, account))}
            />
          ))}
          {japaneseAccounts.map((account) => (
            <OptionRow
              key={account.id}
              icon="Bank"
              text={account.bankName ?? ''}
              subText={withMask(account.accountNumber)}
              onPress={() => select(toJapaneseAccount(assetSymbol, account))}
            />
          ))}
          <DomesticWireTransferRow
            assetSymbol={assetSymbol}
            dismiss={dismiss}
            onSelect={onSelect}
            showInsufficientFundsModal={() => setPrompt('funds')}
          />
          <IntlWireWithdrawRow assetSymbol={assetSymbol} dismiss={dismiss} onSelect={onSelect} />
          {(isAmerican || isJapanese) && (
            <AddBankAccount assetSymbol={assetSymbol} dismiss={dismiss} onPending={() => setPrompt('pending')} />
          )}
          {assetSymbol === 'USD' && <Divider />}
          {coins.map((coin) => (
            <FiatStableCoinTransferRow key={coin} assetSymbol={coin} dismiss={dismiss} onSelect={onSelect} />
          ))}
        </ScrollView>
      </BottomModal>
      <Portal>
        <PromptModal
          visible={!!prompt}
          titleText={prompt && t(prompts[prompt].title)}
          subText={prompt && t(prompts[prompt].text)}
          buttonText={t('form.ok')}
          onButtonPress={() => setPrompt(undefined)}
        />
      </Portal>
    </>
  );
}

interface AddBankAccountProps {
  assetSymbol: string;
  dismiss: () => void;
  /** Those that there are have yet to be approved. */
  onPending: () => void;
}

/** There only while it is seen: it asks beforehand for the page that links accounts. */
function AddBankAccount({ assetSymbol, dismiss, onPending }: AddBankAccountProps) {
  const { t } = useLocale();
  const achAccounts = useAppSelector(selectCircleAchAccountsList);
  const isJapanese = useAppSelector(selectIsTovraJp);
  const openPlaid = useOpenPlaid(dismiss, () => {
    dismiss();
    mainNav.navigate('Modal_WithdrawFiatStack', { assetSymbol });
  });
  const press = () => {
    if (achAccounts.length && !achAccounts.some(({ status }) => status === ACHAccountStatus.APPROVED)) {
      dismiss();
      onPending();
    } else if (isJapanese) {
      dismiss();
      mainNav.navigate('JapanBankAccountsStack');
    } else void openPlaid();
  };
  return (
    <View style={styles.add}>
      <GhostButton onPress={press}>{t('account.addBankAccount')}</GhostButton>
    </View>
  );
}

const styles = StyleSheet.create({
  add: { flexDirection: 'row', marginHorizontal: edge.text, marginVertical: space[16] },
});
