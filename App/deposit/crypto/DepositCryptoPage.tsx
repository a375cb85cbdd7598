import { useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useNetworkDisabledJurisdiction } from '../../core/region/gates.ts';
import { unasked, unaskedUnless } from '../../core/requests/exchange.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { getCoinsAndStonks } from '../../invest/coins/actions.ts';
import { selectTovraCoinInAnyCase } from '../../invest/coins/selectors.ts';
import type { RootRoutes } from '../../shell/open/routes.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { GhostButton } from '../../ui/buttons/GhostButton.tsx';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { CopyContainer } from '../../ui/controls/CopyContainer.tsx';
import { LoadingIndicator } from '../../ui/controls/LoadingIndicator.tsx';
import { LoadFailed } from '../../ui/empty/LoadFailed.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { QRCode } from '../../ui/images/QRCode.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { isSmall, windowDimensions } from '../../ui/theme/screen.ts';
import { edge, radius, space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { WalletMethod } from '../../wallet/enums.ts';
import { getWalletAddress } from '../../wallet/wallets/actions.ts';
import type { DepositAddress } from '../../wallet/wallets/records.ts';
import { selectWalletBySymbolThunk } from '../../wallet/wallets/selectors.ts';
import { getNetworkType } from '../../withdraw/crypto/networks.ts';
import { WalletMethodsModal } from '../../withdraw/crypto/WalletMethodsModal.tsx';
import { getFirstNetwork, getQrCodeSize, isUsable } from './address.ts';

type Params = RootRoutes['Modal_DepositCryptoStack'];

/** Where to send a coin, or an NFT: what is sent elsewhere is lost. */
export function DepositCryptoPage() {
  const { dispatch, getState } = useAppStore();
  const [styles, colors] = useThemedStyles(createStyles);
  const { t } = useLocale();
  const { assetSymbol: named, isNft = false } = useRoute().params as Params;
  const coin = useAppSelector((state) => selectTovraCoinInAnyCase(state, named));
  const assetSymbol = coin?.id ?? named;
  const disabled = useNetworkDisabledJurisdiction();
  const first = coin && getFirstNetwork(coin, disabled);
  /** The exchange can choose a network for a coin that names none, but not for an NFT. */
  const canAsk = (known: typeof coin) => !!known && (!isNft || !!getFirstNetwork(known, disabled));
  const isKnown = canAsk(coin);
  const stored = useAppSelector((state) => selectWalletBySymbolThunk(state)(assetSymbol));
  const address = stored && coin && isKnown && isUsable(stored, coin, isNft ? first : undefined) ? stored : undefined;
  const [isLoading, setIsLoading] = useState(!address);
  const [isPickerShown, showPicker, hidePicker] = useModalState();
  const [isTagShown, showTag, hideTag] = useModalState(!!address?.tag);
  const leave = useLeaveScreen();

  const load = async (method?: WalletMethod, isPressed = true) => {
    setIsLoading(true);
    await dispatch(unaskedUnless(isPressed, getWalletAddress(assetSymbol, method)));
    setIsLoading(false);
  };
  const [tries, setTries] = useState(0);
  const start = useEffectEvent(async () => {
    if (isKnown && !address) return load(first, tries > 0);
    setIsLoading(!isKnown);
    if (isKnown) return;
    // Once the coin has come, this begins anew.
    await dispatch(unasked(getCoinsAndStonks()));
    if (!canAsk(selectTovraCoinInAnyCase(getState(), named))) setIsLoading(false);
  });
  // Each try begins anew.
  useEffect(() => void start(), [isKnown, tries]);

  const methods = coin?.methods ?? [];
  return (
    <DismissContext value={leave}>
      <SafeAreaScreen>
        <ScreenHeader
          title={t(isNft ? 'nft.depositNftTitle' : 'depositAsset', { asset: coin?.name ?? assetSymbol })}
          showBackArrow={false}
          showDismiss
        />
        <View style={styles.page}>
          <ScrollView contentContainerStyle={styles.content}>
            {address && <AddressBox assetSymbol={assetSymbol} address={address} explainTag={showTag} />}
            {!address && !isLoading && <LoadFailed inset={edge.text + space[8]} onRetry={() => setTries(tries + 1)} />}
            {/* What stands below the address comes with it: it would jump. */}
            {(address || !isLoading) && methods.length > 1 && !isNft && (
              <View style={styles.network}>
                <VLText textStyle="small" color={colors.text2}>
                  {t('selectNetwork')}
                </VLText>
                <GhostButton style={styles.networkButton} textStyle={{ color: colors.foreground }} onPress={showPicker}>
                  {`${t('via').toUpperCase()} ${getNetworkType(address?.method ?? first)}`}
                </GhostButton>
              </View>
            )}
            {address && <Warnings assetSymbol={assetSymbol} name={coin?.name} isNft={isNft} />}
          </ScrollView>
          {/* Whoever waits in vain can still leave. */}
          <LoadingIndicator loading={isLoading} />
        </View>
        <View style={styles.button}>
          <Button onPress={leave}>{t('form.done')}</Button>
        </View>
        <WalletMethodsModal
          visible={isPickerShown}
          dismiss={hidePicker}
          methods={methods.filter((method) => !disabled.includes(method))}
          // Two answers could come in the other order, and change the address while it is being copied.
          onUpdateMethod={(method) => !isLoading && void load(method)}
        />
        <PromptModal
          visible={isTagShown}
          titleText={t(usesTag(address) ? 'tagIsRequired' : 'memoRequired')}
          subText={t(
            usesTag(address)
              ? 'youMustIncludeTheTagToSuccessfullyDeposit'
              : 'youMustIncludeTheMemoToSuccessfullyDeposit',
          )}
          buttonText={t('disclaimer.understand')}
          onButtonPress={hideTag}
        />
      </SafeAreaScreen>
    </DismissContext>
  );
}

/** What other networks call a memo. */
const usesTag = (address: DepositAddress | undefined) => address?.method === WalletMethod.XRP;

/** Everything in it comes from one record: a tag of another network would lead nowhere. */
function AddressBox({
  assetSymbol,
  address: record,
  explainTag,
}: {
  assetSymbol: string;
  address: DepositAddress;
  explainTag: () => void;
}) {
  const { address, tag, method } = record;
  const [styles, colors] = useThemedStyles(createStyles);
  const { t } = useLocale();
  const label = t('assetAddress', { asset: getNetworkType(method) || assetSymbol });
  return (
    <View style={styles.box}>
      <View style={styles.code}>
        <QRCode value={address} size={getQrCodeSize(windowDimensions.height, !!tag, isSmall())} label={label} />
      </View>
      <View style={styles.field}>
        <VLText textStyle="small" color={colors.text2}>
          {label}
        </VLText>
        <CopyContainer>{address}</CopyContainer>
      </View>
      {tag && (
        <View style={styles.field}>
          <Touchable onPress={explainTag} style={styles.tagLabel}>
            <VLText textStyle="small" color={colors.text2}>
              {t(usesTag(record) ? 'tag' : 'memo')}
            </VLText>
            <Icon name="info" size={12} color={colors.text2} />
          </Touchable>
          <CopyContainer>{tag}</CopyContainer>
          <VLText textStyle="smallBold" color={colors.color8}>
            {t('mustBeIncluded')}
          </VLText>
        </View>
      )}
    </View>
  );
}

function Warnings({ assetSymbol, name = '', isNft }: { assetSymbol: string; name?: string; isNft: boolean }) {
  const [styles, colors] = useThemedStyles(createStyles);
  const { t } = useLocale();
  const main = () => {
    if (isNft && assetSymbol === 'SOL') return t('nft.depositNftDisclaimer', { asset: `${name} Metaplex` });
    if (isNft && assetSymbol === 'ETH') return t('nft.depositEthNftDisclaimer');
    return t('sendOnlyAssetToThisAddress', { asset: assetSymbol });
  };
  return (
    <View style={styles.warnings}>
      <VLText textStyle="small" color={colors.text2}>
        {main()}
      </VLText>
      {isNft && assetSymbol === 'ETH' && (
        <VLText textStyle="smallBold" color={colors.down}>
          {t('nft.ethNftDepositWarning')}
        </VLText>
      )}
      {assetSymbol === 'UST' && (
        <VLText textStyle="small" color={colors.text2}>
          {t('ustWarningDeposits')}
        </VLText>
      )}
    </View>
  );
}

const createStyles = (colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    page: { flex: 1 },
    content: { gap: space[24], paddingBottom: space[24] },
    box: {
      gap: space[16],
      marginHorizontal: edge.box,
      padding: space[16],
      borderRadius: radius.card,
      backgroundColor: colors.rules,
    },
    code: {
      alignSelf: 'center',
      padding: space[16],
      borderRadius: radius.chip,
      backgroundColor: colors.foreground2,
    },
    field: { gap: space[4] },
    tagLabel: { alignSelf: 'flex-start', flexDirection: 'row', alignItems: 'center', gap: space[4] },
    network: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: space[12],
      marginHorizontal: edge.text + space[8],
    },
    // Phones take the button's own `flex` for a width of 0, whatever stands beside it.
    networkButton: { flex: 0, flexGrow: 0, flexShrink: 0, flexBasis: 'auto' },
    warnings: { gap: space[8], marginHorizontal: edge.text + space[8] },
    button: { height: small ? 52 : 64, marginHorizontal: edge.box, marginVertical: space[16] },
  });
