import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useNetworkDisabledJurisdiction } from '../../core/region/gates.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { WellVariants } from '../../ui/inputs/useWellVariantStyles.ts';
import { WellInput } from '../../ui/inputs/WellInput.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { FormError, FormPage } from '../../ui/pages/FormPage.tsx';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { selectSavedAddresses } from '../../wallet/wallets/selectors.ts';
import { getNetworkType } from '../crypto/networks.ts';
import { useCodeRequest } from '../useCodeRequest.ts';
import { AddressInput } from './AddressInput.tsx';
import { useAddressForm, useAddWithdrawalAddressCodeEmail, useAddWithdrawalAddressStackNavigation } from './adding.ts';
import { NameInput } from './NameInput.tsx';
import { NetworkButton } from './NetworkButton.tsx';
import { findNameFault, takesTag } from './savedAddress.ts';
import { useAddressCheck } from './useAddressCheck.ts';

/** A coin's address, and the name under which it will be found. */
export function AddWithdrawalAddress() {
  const { t } = useLocale();
  const { text2 } = useThemeColors();
  const { navigate } = useAddWithdrawalAddressStackNavigation();
  const [form, change] = useAddressForm();
  const { assetSymbol, addressName, wallet } = form;
  const address = typeof form.address === 'string' ? form.address : '';
  const coin = useTovraCoinBySymbol(assetSymbol);
  const coinName = coin?.name ?? '';
  const methods = coin?.methods ?? [];
  const closed = useNetworkDisabledJurisdiction();
  const book = useAppSelector(selectSavedAddresses);
  const hasTag = takesTag({ address, hasTag: coin?.hasTag, methods });

  const [fault, setFault] = useState<'address' | 'name'>();
  const [isBusy, setIsBusy] = useState(false);
  const isSaved = book.some((one) => one.coin === assetSymbol && one.address === address && one.wallet === wallet);
  const nameFault = findNameFault(addressName, book);
  const [check, isUnchanged] = useAddressCheck({
    coin: assetSymbol,
    address,
    tag: form.tag,
    method: wallet,
    name: addressName,
  });
  const { askForCode } = useCodeRequest({
    mail: useAddWithdrawalAddressCodeEmail(false),
    onConfirm: (isMailed) => {
      // Only what was checked, and what the mail says, goes on.
      if (isUnchanged()) navigate(isMailed ? 'AddWithdrawalAddressCheckEmail' : 'AddWithdrawalAddressEnterAuthCode');
    },
  });

  const setDefaultNetwork = useEffectEvent(() => {
    if (methods.length && !methods.some((one) => one === wallet)) change({ wallet: methods[0] });
  });
  useEffect(() => {
    if (coin) setDefaultNetwork();
  }, [coin]);

  const save = useAsyncCallbackWithLock(async () => {
    const found = !address || isSaved ? 'address' : nameFault ? 'name' : undefined;
    setFault(found);
    if (found) return;
    setIsBusy(true);
    const isValid = await check();
    if (isValid === false) setFault('address');
    if (isValid) await askForCode();
    setIsBusy(false);
  });
  const edit = (changes: Parameters<typeof change>[0]) => {
    change(changes);
    setFault(undefined);
  };
  return (
    <FormPage
      header={{ title: t('withdrawalAddresses.addAssetAddress', { asset: assetSymbol }) }}
      button={{
        children: t('withdrawalAddresses.saveAddress'),
        loading: isBusy,
        loadingText: t('validating'),
        onPress: () => void save(),
      }}
    >
      <AddressInput
        value={address}
        onChangeText={(typed) => {
          // With its field goes what was typed there.
          const keepsTag = takesTag({ address: typed, hasTag: coin?.hasTag, methods });
          edit({ address: typed, ...(!keepsTag && { tag: undefined }) });
        }}
        coinName={coinName}
        isWrong={fault === 'address'}
      />
      {hasTag && (
        <WellInput
          variant={WellVariants.SingleField}
          autoCapitalize="none"
          placeholder={t(assetSymbol.toLowerCase() === 'xrp' ? 'tagOptional' : 'memoOptional')}
          value={form.tag ?? ''}
          onChangeText={(tag) => edit({ tag })}
        />
      )}
      <FormError visible={fault === 'address'}>
        {isSaved
          ? t('withdrawalAddresses.addressIsAlreadySaved')
          : t('pleaseEnterValidAssetAddress', { asset: coinName })}
      </FormError>
      <NameInput value={addressName} onChangeText={(name) => edit({ addressName: name })} isWrong={fault === 'name'} />
      <FormError visible={fault === 'name'}>{nameFault ? t(nameFault) : ''}</FormError>
      {methods.length > 1 && (
        <NetworkButton
          method={wallet}
          methods={methods.filter((one) => !closed.includes(one))}
          onUpdateMethod={(picked) => edit({ wallet: picked })}
        />
      )}
      <VLText textStyle="small" color={text2} style={styles.note}>
        {t('weAutomaticallySupportNetworks', { networks: methods.map(getNetworkType).join(', ') })}
      </VLText>
    </FormPage>
  );
}

const styles = StyleSheet.create({ note: { marginHorizontal: 42 } });
