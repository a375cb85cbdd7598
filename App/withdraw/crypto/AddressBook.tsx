import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { selectIsTovraJp, selectTovraUserWhitelistEnabled } from '../../core/tovraUser/selectors.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { FormPage } from '../../ui/pages/FormPage.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { getTravelRuleInfo } from '../../wallet/wallets/actions.ts';
import { selectSavedAddressByCoin } from '../../wallet/wallets/selectors.ts';
import { pickAddress, unpickAddress } from './form.ts';
import { useWithdrawCryptoForm, useWithdrawCryptoStackNavigation } from './navigation.ts';
import { SavedAddressList } from './SavedAddressList.tsx';
import { findMissingAnswer, type TravelRuleInfo } from './travelRule.ts';

/** What the exchange already knows of the owner of an address; only users of the Japanese exchange are asked. */
function useKnownOwner(address: string | undefined): TravelRuleInfo | undefined {
  const dispatch = useAppDispatch();
  const isAsked = !!useAppSelector(selectIsTovraJp) && !!address;
  const [known, setKnown] = useState<{ address: string; info: TravelRuleInfo }>();
  useEffect(() => {
    if (!isAsked) return;
    dispatch(getTravelRuleInfo({ address })).then((result) => {
      if (!result.error && result.payload.result) setKnown({ address, info: result.payload.result });
    });
  }, [dispatch, address, isAsked]);
  return known?.address === address ? known?.info : undefined;
}

export function AddressBook() {
  const { t } = useLocale();
  const { foreground, text2 } = useThemeColors();
  const { navigate, goForward } = useWithdrawCryptoStackNavigation();
  const [{ assetSymbol, savedAddressId }, change] = useWithdrawCryptoForm();
  const addresses = useAppSelector(selectSavedAddressByCoin)(assetSymbol);
  const isWhitelisting = useAppSelector(selectTovraUserWhitelistEnabled);
  const isJapanese = useAppSelector(selectIsTovraJp);
  const [hasError, setHasError] = useState(false);
  // It may have been removed since it was picked.
  const picked = addresses.find(({ id }) => id === savedAddressId);
  const owner = useKnownOwner(typeof picked?.address === 'string' ? picked.address : undefined);

  const review = () => {
    if (!picked) return setHasError(true);
    // The entry may have changed since, too.
    change(pickAddress(picked));
    if (isJapanese && findMissingAnswer(owner)) return navigate('TravelRulePage');
    if (isJapanese) change({ travelRuleInfo: owner });
    navigate('WithdrawCryptoReview');
  };
  const enterManually = () => {
    if (savedAddressId !== undefined) change(unpickAddress);
    goForward();
  };
  const manage = () => navigate('WithdrawalAddressesStack');
  const isLocked = isWhitelisting && !addresses.length;
  return (
    <FormPage
      header={{ title: t('sendTo') }}
      button={
        isLocked
          ? { children: t('withdrawalAddresses.manageAddresses'), onPress: manage }
          : { children: t('trading.review'), onPress: review }
      }
    >
      <SavedAddressList
        selectedId={savedAddressId}
        setSelectedId={(id) => {
          const saved = addresses.find((one) => one.id === id);
          if (saved) change(pickAddress(saved));
        }}
        error={hasError}
        enterAddressManually={enterManually}
      />
      {isWhitelisting && !isLocked && (
        <View style={styles.note}>
          <VLText textStyle="p" color={text2}>
            {t('withdrawalAddresses.noAddressWhitelistedSubtext')}
          </VLText>
          <Touchable hitSlop={10} onPress={manage} style={styles.link}>
            <VLText textStyle="pBold" color={foreground}>
              {t('withdrawalAddresses.manageAddresses')}
            </VLText>
          </Touchable>
        </View>
      )}
    </FormPage>
  );
}

const styles = StyleSheet.create({
  note: { gap: space[8], marginHorizontal: edge.text },
  link: { alignSelf: 'flex-start' },
});
