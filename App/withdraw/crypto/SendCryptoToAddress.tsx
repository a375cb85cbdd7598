import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useNetworkDisabledJurisdiction } from '../../core/region/gates.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectIsTovraJp } from '../../core/tovraUser/selectors.ts';
import { WellVariants } from '../../ui/inputs/useWellVariantStyles.ts';
import { WellInput } from '../../ui/inputs/WellInput.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { FormError, FormPage } from '../../ui/pages/FormPage.tsx';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { selectSavedAddresses } from '../../wallet/wallets/selectors.ts';
import { AddressInput } from '../addresses/AddressInput.tsx';
import { CheckRow } from '../addresses/CheckRow.tsx';
import { NameInput } from '../addresses/NameInput.tsx';
import { NetworkButton } from '../addresses/NetworkButton.tsx';
import { findNameFault, takesTag } from '../addresses/savedAddress.ts';
import { useAddressCheck } from '../addresses/useAddressCheck.ts';
import { useWithdrawCryptoForm, useWithdrawCryptoStackNavigation } from './navigation.ts';
import { getNetworkType } from './networks.ts';

/** What the last press found wrong. */
type Fault = 'address' | 'name' | 'tag';

export function SendCryptoToAddress() {
  const { t } = useLocale();
  const { text2 } = useThemeColors();
  const { navigate } = useWithdrawCryptoStackNavigation();
  const [form, change] = useWithdrawCryptoForm();
  const { assetSymbol, destinationAddress, nftId, saveAddress = false, addressName } = form;
  const coin = useTovraCoinBySymbol(assetSymbol);
  const coinName = coin?.name ?? '';
  const isJapanese = useAppSelector(selectIsTovraJp);
  const book = useAppSelector(selectSavedAddresses);
  const closed = useNetworkDisabledJurisdiction();
  const methods = (coin?.methods ?? []).filter((one) => !closed.includes(one));
  // An NFT leaves by the network that it lies on, whatever its coin could do.
  const method = nftId || methods.some((one) => one === form.method) ? form.method : methods[0];
  const hasTag = !nftId && takesTag({ address: destinationAddress, method, hasTag: coin?.hasTag, methods });
  const tag = hasTag ? form.tag : '';
  const networks = (nftId ? [method] : methods).map(getNetworkType).join(', ');
  const isXrp = assetSymbol.toLowerCase() === 'xrp';

  const [fault, setFault] = useState<Fault>();
  const [isChecking, setIsChecking] = useState(false);
  const nameFault = findNameFault(addressName, book);
  const [check] = useAddressCheck({
    coin: assetSymbol,
    address: destinationAddress,
    tag,
    method,
    name: saveAddress ? addressName : undefined,
  });
  const clear = (repaired: Fault) => setFault((last) => (last === repaired ? undefined : last));

  const findFault = (): Fault | undefined => {
    if (!destinationAddress) return 'address';
    if (saveAddress && nameFault) return 'name';
    return hasTag && !tag && isXrp ? 'tag' : undefined;
  };
  const goOn = useAsyncCallbackWithLock(async () => {
    const found = findFault();
    setFault(found);
    if (found) return;
    setIsChecking(true);
    const isValid = await check();
    setIsChecking(false);
    if (isValid === false) setFault('address');
    if (!isValid) return;
    // What was typed here is no entry of the address book.
    change({ tag, method, savedAddressId: undefined, name: undefined });
    navigate(isJapanese ? 'TravelRulePage' : 'WithdrawCryptoReview');
  });

  return (
    <FormPage
      header={{ title: t(nftId ? 'nft.sendNFTTo' : 'sendTo') }}
      button={{
        children: t(isJapanese ? 'continue' : 'trading.review'),
        loading: isChecking,
        loadingText: t('validating'),
        onPress: () => void goOn(),
      }}
    >
      <AddressInput
        value={destinationAddress}
        onChangeText={(address) => {
          change({ destinationAddress: address });
          clear('address');
        }}
        coinName={coinName}
        isWrong={fault === 'address'}
      />
      {hasTag && (
        <WellInput
          variant={WellVariants.SingleField}
          autoCapitalize="none"
          placeholder={t(isXrp ? 'tagIsRequired' : 'memoOptional')}
          value={form.tag ?? ''}
          onChangeText={(typed) => {
            change({ tag: typed });
            clear('tag');
          }}
          highlightBorder={fault === 'tag'}
        />
      )}
      <FormError visible={fault === 'address' || fault === 'tag'}>
        {fault === 'tag' ? t('pleaseEnterValidTag') : t('pleaseEnterValidAssetAddress', { asset: coinName })}
      </FormError>
      {methods.length > 1 && !nftId && (
        <NetworkButton
          method={method}
          methods={methods}
          onUpdateMethod={(picked) => {
            change({ method: picked });
            clear('address');
          }}
        />
      )}
      {networks && (
        <VLText textStyle="small" color={text2} style={styles.note}>
          {t('weAutomaticallySupportNetworks', { networks })}
        </VLText>
      )}
      {coin?.id === 'UST' && (
        <VLText textStyle="small" color={text2} style={styles.note}>
          {t('ustWarningWithdrawals')}
        </VLText>
      )}
      {nftId && (
        <VLText textStyle="small" color={text2} style={styles.note}>
          {t('nft.withdrawalAddressWarning', { asset: assetSymbol })}
        </VLText>
      )}
      {!nftId && (
        <CheckRow
          text={t('withdrawalAddresses.saveAddress')}
          checked={saveAddress}
          error={fault === 'name'}
          onChange={(isSaved) => {
            change({ saveAddress: isSaved });
            clear('name');
          }}
        />
      )}
      {saveAddress && (
        <>
          <NameInput
            value={addressName}
            onChangeText={(name) => {
              change({ addressName: name });
              clear('name');
            }}
            isWrong={fault === 'name'}
          />
          <FormError visible={fault === 'name'}>{nameFault ? t(nameFault) : ''}</FormError>
        </>
      )}
    </FormPage>
  );
}

const styles = StyleSheet.create({ note: { marginHorizontal: 42 } });
