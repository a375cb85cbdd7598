import { useRoute } from '@react-navigation/native';
import { useContext, useEffect, useState } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { AuthModalContext } from '../../account/AuthModalContext.ts';
import { quietly } from '../../core/requests/exchange.ts';
import type { RequestAction } from '../../core/requests/types.ts';
import { selectExchangeSession } from '../../core/sessions/sessions.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { selectIsUserTovraAuthenticated } from '../../core/tovraUser/selectors.ts';
import { showVLErrorBanner } from '../../ui/banners/banner.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { LoadFailed } from '../../ui/empty/LoadFailed.tsx';
import { createFormStackSequence, type FormStackScreens } from '../../ui/form/createFormStackSequence.tsx';
import { useForm } from '../../ui/form/useForm.ts';
import { useFormStackNavigation } from '../../ui/form/useFormStackNavigation.ts';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { PRICE_FALLBACK_SYMBOL } from '../../ui/price/currencySign.ts';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { edge, radius, space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { useDismiss } from '../../ui/utils/DismissContext.ts';
import { useDecisiveRequest } from '../../ui/utils/useDecisiveRequest.ts';
import { useStayingTask } from '../../ui/utils/useStayingTask.ts';
import { getBalances } from '../../wallet/wallets/actions.ts';
import { watchBalances } from '../../wallet/wallets/watchBalances.ts';
import { buyNftPack, getCollection, getNFTBalances, getNftPack } from '../actions.ts';
import { NFTMedia } from '../details/NFTMedia.tsx';
import { useSelectNFTPackById, useSelectNftById } from '../hooks.ts';
import { getCollectionPicture, useCollection } from '../market/useCollection.ts';
import { useWritePrice } from '../NftPrice.tsx';
import { getQuoteCurrency } from '../rules/amounts.ts';
import type { NftPackRecord } from '../types.ts';

interface PackPages {
  MintNft: undefined;
  MintNftConfirmation: { nftId?: string };
}
type PackForm = { collection: string; nftPackId: string };

function MintNft() {
  const [styles, { foreground, text2 }] = useThemedStyles(createStyles);
  const { t } = useLocale();
  const { dispatch, getState } = useAppStore();
  const session = useAppSelector(selectExchangeSession);
  const askToSignIn = useContext(AuthModalContext);
  const [{ collection, nftPackId }] = useForm<PackForm>();
  const { finish } = useFormStackNavigation<PackPages>();
  const known = useCollection(collection, { isOpened: true });
  const pack = useSelectNFTPackById(nftPackId);
  const write = useWritePrice(getQuoteCurrency(pack));
  const { send, isSending } = useDecisiveRequest();
  const { isRunning, run } = useStayingTask();
  /** The pack as it was shown when the user was asked. */
  const [asked, ask] = useState<NftPackRecord>();
  /** The order names no price: nobody may agree to one that was read some other time. */
  const [hasPrice, setHasPrice] = useState<boolean | null>(false);

  const load = async () => {
    setHasPrice(false);
    const { error, payload } = await dispatch(getNftPack(nftPackId));
    const now = error ? undefined : payload?.result;
    setHasPrice(error ? null : typeof now?.price === 'number');
    return now;
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each pack and user.
  useEffect(() => {
    if (!nftPackId) return;
    void load();
    // An order is judged by how they change.
    if (selectIsUserTovraAuthenticated(getState())) void dispatch(quietly(getBalances()));
  }, [nftPackId, session]);

  const mint = async () => {
    ask(undefined);
    // The page may have been open for long.
    const now = await run(load);
    if (now?.price === undefined) return;
    if (now.price !== asked?.price || getQuoteCurrency(now) !== getQuoteCurrency(asked))
      return showVLErrorBanner({ message: t('nft.priceHasChanged') });
    const { outcome, result } = await send(buyNftPack(nftPackId), {
      subject: { kind: 'nftTrade' },
      // The network may repeat an order: the second is refused when the first has taken the money.
      watch: () => dispatch(watchBalances(getQuoteCurrency(now), now.price)),
    });
    for (const read of [getCollection(collection), getNFTBalances(), getBalances()])
      void dispatch(quietly<RequestAction>(read));
    if (outcome === 'accepted')
      finish('MintNftConfirmation', { nftId: result?.error ? undefined : result?.payload?.result?.nft?.id });
  };

  const picture = getCollectionPicture(known, 'bannerImageUrl');
  const initial = pack?.initialSize ?? 0;
  const minted = known.record ? initial - (known.record.nftPackRemaining ?? 0) : PRICE_FALLBACK_SYMBOL;
  const isBusy = isSending || isRunning;
  return (
    <SafeAreaScreen>
      <ScreenHeader />
      <ScrollView style={styles.fill} contentContainerStyle={styles.content}>
        {hasPrice === null ? (
          <LoadFailed inset={0} onRetry={load} />
        ) : (
          <>
            <View style={styles.picture}>
              {picture && <Image aria-hidden source={{ uri: picture }} style={styles.fill} />}
            </View>
            <VLText role="heading" textStyle="H4" color={foreground}>
              {pack?.collection?.name ?? pack?.name}
            </VLText>
            <VLText textStyle="small" color={text2}>
              {pack?.description}
            </VLText>
            <VLText textStyle="pBold" color={foreground}>
              {t('nft.ratioMinted', { minted, initial })}
            </VLText>
          </>
        )}
      </ScrollView>
      <View style={[styles.button, !hasPrice && !isBusy && styles.off]}>
        <Button
          disabled={!hasPrice}
          loading={isBusy}
          onPress={() => (selectIsUserTovraAuthenticated(getState()) ? ask(pack) : askToSignIn())}
        >
          {`${t('nft.mint')} ${pack?.price === undefined ? '—' : write(pack.price)}`}
        </Button>
      </View>
      <PromptModal
        visible={!!asked}
        titleText={t('nft.mintConfirmation')}
        subText={t('nft.mintConfirmationQuestion')}
        buttonText={t('nft.mint')}
        onButtonPress={mint}
        textOptionText={t('form.cancel.button')}
        onTextOptionPress={() => ask(undefined)}
      />
    </SafeAreaScreen>
  );
}

function MintNftConfirmation() {
  const [styles, { foreground, text2 }] = useThemedStyles(createStyles);
  const { t } = useLocale();
  const dismiss = useDismiss();
  const nft = useSelectNftById((useRoute().params as PackPages['MintNftConfirmation'] | undefined)?.nftId);
  return (
    <SafeAreaScreen>
      <ScreenHeader showBackArrow={false} showDismiss />
      <ScrollView style={styles.fill} contentContainerStyle={styles.minted}>
        <VLText role="heading" textStyle="H4" color={foreground} style={styles.text}>
          {t('nft.mintYourNewNFT')}
        </VLText>
        <NFTMedia nft={nft} />
        <View style={styles.text}>
          <VLText textStyle="p" color={text2}>
            {nft?.collection}
          </VLText>
          <VLText textStyle="H5" color={foreground}>
            {nft?.name}
          </VLText>
        </View>
      </ScrollView>
      <View style={styles.button}>
        <Button onPress={() => dismiss?.(true)}>{t('form.done')}</Button>
      </View>
    </SafeAreaScreen>
  );
}

/** Mints one piece of a pack after the other. */
export const NFTPackStack = createFormStackSequence(
  'NFTPackStack',
  { MintNft, MintNftConfirmation } satisfies FormStackScreens<PackPages>,
  ({ collection = '', nftPackId = '' }): PackForm => ({ collection, nftPackId }),
);

const createStyles = (colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    fill: { flex: 1 },
    content: { gap: space[12], paddingHorizontal: edge.exchange, paddingBottom: space[24] },
    picture: {
      width: '100%',
      aspectRatio: 1,
      maxWidth: 350,
      alignSelf: 'center',
      overflow: 'hidden',
      marginBottom: space[4],
      borderRadius: radius.card,
      backgroundColor: colors.rules,
    },
    minted: { gap: space[16], paddingBottom: space[24] },
    text: { marginHorizontal: edge.exchange },
    button: { height: small ? 52 : 64, marginHorizontal: 40, marginVertical: space[16] },
    off: { opacity: 0.4 },
  });
