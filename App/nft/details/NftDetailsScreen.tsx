import { type RouteProp, useRoute } from '@react-navigation/native';
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { unasked } from '../../core/requests/exchange.ts';
import { isVerdict } from '../../core/requests/outcome.ts';
import type { FailureAction } from '../../core/requests/types.ts';
import { selectExchangeSession, selectSignedInExchangeSession } from '../../core/sessions/sessions.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { CompactButton } from '../../ui/buttons/CompactButton.tsx';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { LoadingIndicator } from '../../ui/controls/LoadingIndicator.tsx';
import { EmptyState } from '../../ui/empty/EmptyState.tsx';
import { LoadFailed } from '../../ui/empty/LoadFailed.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { Divider } from '../../ui/rows/Divider.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { isSmall } from '../../ui/theme/screen.ts';
import { edge, heights, space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { getNFTAccountInfo } from '../actions.ts';
import { loadNft, selectStanding, useStanding } from '../loadNft.ts';
import { type NftRoutes, useNftNavigation } from '../routes.ts';
import { canBeWithdrawn, getWithdrawalChain } from '../rules/withdrawal.ts';
import type { NftAttribute } from '../types.ts';
import { NFTMedia } from './NFTMedia.tsx';
import { NftActionBar } from './NftActionBar.tsx';
import { getPlatformLinks, NftPlatformLink } from './NftPlatformLink.tsx';
import { NftPriceBlock } from './NftPriceBlock.tsx';
import { NftTradesList } from './NftTradesList.tsx';

function Origin({ label, onPress, children }: { label: string; onPress: () => void; children: string | undefined }) {
  const [styles, { foreground, text2 }] = useThemedStyles(createStyles);
  if (!children) return null;
  return (
    <View style={styles.origin}>
      <VLText textStyle="small" color={text2}>
        {label}
      </VLText>
      <Touchable role="link" onPress={onPress}>
        <VLText textStyle="pBold" color={foreground}>
          {children}
        </VLText>
      </Touchable>
    </View>
  );
}

function Attributes({ children: attributes }: { children: NftAttribute[] }) {
  const [styles, { foreground, text2 }] = useThemedStyles(createStyles);
  const { t } = useLocale();
  const [isOpen, setIsOpen] = useState(false);
  return (
    <View style={styles.section}>
      <Touchable aria-expanded={isOpen} onPress={() => setIsOpen(!isOpen)} style={styles.toggle}>
        <VLText textStyle="H6" color={foreground}>
          {t('nft.attributes')}
        </VLText>
        <Icon name={isOpen ? 'arrow_up' : 'arrow_down'} size={20} color={text2} />
      </Touchable>
      {isOpen && (
        <View style={styles.attributes}>
          {attributes.map(({ trait_type, value }) => (
            <View key={`${trait_type} ${value}`} style={styles.attribute}>
              <VLText textStyle="small" color={text2}>
                {trait_type}
              </VLText>
              <VLText textStyle="pBold" color={foreground}>
                {value}
              </VLText>
            </View>
          ))}
        </View>
      )}
    </View>
  );
}

const LowButton = ({ onPress, children }: { onPress: () => void; children: string }) => (
  <CompactButton height={heights.outlined} textStyle={isSmall() ? 'xsBold' : 'smallBold'} onPress={onPress}>
    {children}
  </CompactButton>
);

function Details({ nftId }: { nftId: string }) {
  const [styles, { foreground, text2 }] = useThemedStyles(createStyles);
  const { t } = useLocale();
  const { navigate } = useNftNavigation();
  const standing = useStanding(nftId);
  if (!standing) return null;
  const { nft, isOwner } = standing;
  const { issuer, collection } = nft;
  const links = getPlatformLinks(nft);
  const chain = getWithdrawalChain(nft);
  const buttons: ReactNode[] = [
    isOwner && nft.redeemable && !nft.redeemed && (
      <LowButton key="redeem" onPress={() => mainNav.navigate('NFTRedeemStack', { id: nftId })}>
        {t('nft.redeemNFT')}
      </LowButton>
    ),
    isOwner && canBeWithdrawn(nft) && (
      <LowButton
        key="withdraw"
        onPress={() =>
          mainNav.navigate('WithdrawCryptoStack', { assetSymbol: chain.assetSymbol, nftId, method: chain.method })
        }
      >
        {t(chain.label)}
      </LowButton>
    ),
    isOwner && (
      <LowButton key="notify" onPress={() => navigate('SetMinBidNotifications', { nftId })}>
        {t('nft.setMinimumBidNotification')}
      </LowButton>
    ),
  ].filter(Boolean);
  return (
    <View style={styles.details}>
      <NFTMedia nft={nft} />
      <VLText role="heading" textStyle="H4" color={foreground} style={styles.text}>
        {nft.name}
      </VLText>
      <NftPriceBlock nftId={nftId} />
      {nft.description ? (
        <VLText textStyle="p" color={text2} style={styles.text}>
          {nft.description}
        </VLText>
      ) : null}
      <View style={styles.origins}>
        <Origin label={t('nft.creator')} onPress={() => navigate('NftIssuer', { collection, issuer })}>
          {issuer}
        </Origin>
        <Origin label={t('nft.collection')} onPress={() => navigate('NftCollection', { collection, issuer })}>
          {collection}
        </Origin>
      </View>
      {buttons.length > 0 && <View style={styles.buttons}>{buttons}</View>}
      {!!nft.attributesList?.length && <Attributes>{nft.attributesList}</Attributes>}
      {links.length > 0 && (
        <View>
          <VLText role="heading" textStyle="H6" color={foreground} style={styles.heading}>
            {t('nft.viewOn')}
          </VLText>
          <View style={styles.text}>
            <Divider />
          </View>
          {links.map((link) => (
            <NftPlatformLink key={link.nftPlatform} {...link} />
          ))}
        </View>
      )}
      <VLText role="heading" textStyle="H6" color={foreground} style={styles.text}>
        {t('nft.tradeHistory')}
      </VLText>
    </View>
  );
}

/** One NFT, and all that can be done with it. */
export function NftDetailsScreen() {
  const { nftId = '' } = useRoute<RouteProp<NftRoutes, 'NftDetails'>>().params ?? {};
  const { t } = useLocale();
  const dispatch = useAppDispatch();
  const session = useAppSelector(selectSignedInExchangeSession);
  /** Also between password and second factor: what was known is gone by then. */
  const visit = useAppSelector(selectExchangeSession);
  const isKnown = useAppSelector((state) => !!selectStanding(state, nftId));
  const [isLoading, setIsLoading] = useState(true);
  const [isMissing, setIsMissing] = useState(false);
  const [isRefreshing, setIsRefreshing] = useState(false);
  const finish = (failure: FailureAction | undefined) => {
    setIsMissing(!!failure && isVerdict(failure.payload));
    setIsLoading(false);
  };

  // Whoever signs in sees what is theirs.
  // biome-ignore lint/correctness/useExhaustiveDependencies: another user is a reason to load.
  useEffect(() => {
    let isLatest = true;
    setIsLoading(true);
    dispatch(unasked(loadNft(nftId))).then((failure) => isLatest && finish(failure));
    return () => {
      isLatest = false;
    };
  }, [dispatch, nftId, session, visit]);
  // The lists of other screens bring it, too, but without what only the viewer may know.
  const isBare = useAppSelector((state) => selectStanding(state, nftId)?.nft.owned === undefined);
  const isReading = isLoading || isRefreshing;
  useEffect(() => {
    if (isKnown && isBare && !isReading && session !== null) void dispatch(unasked(getNFTAccountInfo(nftId)));
  }, [dispatch, nftId, session, isKnown, isBare, isReading]);
  const refresh = async () => {
    setIsRefreshing(true);
    await dispatch(loadNft(nftId));
    setIsRefreshing(false);
  };
  const retry = async () => {
    setIsLoading(true);
    finish(await dispatch(loadNft(nftId)));
  };
  return (
    <SafeAreaScreen setInsets={{ top: true }}>
      <ScreenHeader />
      {isKnown ? (
        <NftTradesList
          nftId={nftId}
          headerComponent={<Details nftId={nftId} />}
          isLoading={isLoading}
          onRefresh={refresh}
          refreshing={isRefreshing}
        />
      ) : (
        <View style={{ flex: 1 }}>
          {!isLoading &&
            (!nftId || isMissing ? <EmptyState title={t('search.noResultsFound')} /> : <LoadFailed onRetry={retry} />)}
          <LoadingIndicator loading={isLoading} />
        </View>
      )}
      {/* What the viewer may do is known with the last answer. */}
      {isKnown && !isLoading && <NftActionBar nftId={nftId} isStale={isRefreshing} />}
    </SafeAreaScreen>
  );
}

const createStyles = (colors: ThemeColors) =>
  StyleSheet.create({
    details: { gap: space[16], marginBottom: space[8] },
    text: { marginHorizontal: edge.text },
    heading: { marginHorizontal: edge.text, marginBottom: space[12] },
    origins: { flexDirection: 'row', gap: space[16], marginHorizontal: edge.text },
    origin: { flex: 1, gap: 2 },
    buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: space[8], marginHorizontal: edge.exchange },
    section: { marginHorizontal: edge.text, borderTopWidth: 1, borderTopColor: colors.rules },
    toggle: { height: 56, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
    attributes: { flexDirection: 'row', flexWrap: 'wrap', rowGap: space[12] },
    attribute: { width: '50%', gap: 2 },
  });
