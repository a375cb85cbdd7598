import { useContext, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AuthModalContext } from '../../account/AuthModalContext.ts';
import { useOnboardingValue } from '../../core/onboarding/useOnboardingValue.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { selectIsUserTovraAuthenticated } from '../../core/tovraUser/selectors.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import type { ButtonVariant } from '../../ui/buttons/types.ts';
import { LoadingIndicator } from '../../ui/controls/LoadingIndicator.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { selectAvailableOf } from '../../wallet/wallets/selectors.ts';
import { acceptBid, cancelBid } from '../actions.ts';
import { FundsPrompt } from '../buy/FundsPrompt.tsx';
import { NftDisclaimerModal } from '../buy/NftDisclaimerModal.tsx';
import { useStanding } from '../loadNft.ts';
import { getActionBar, isListed, type NftAction } from '../rules/actionBar.ts';
import { getQuoteCurrency } from '../rules/amounts.ts';
import { getBidLock } from '../rules/time.ts';
import { ListNftSheet } from '../sell/ListNftSheet.tsx';
import { UpdateListingSheet } from '../sell/UpdateListingSheet.tsx';
import { NFTTradeFees } from '../types.ts';
import { useNftOrder } from '../useNftOrder.ts';
import { AcceptBidPrompt, type BidTerms } from './AcceptBidPrompt.tsx';

const looks: Record<NftAction, [label: string, variant: ButtonVariant]> = {
  placeBid: ['nft.placeABid', 'foreground'],
  raiseBid: ['nft.raiseBid', 'primary'],
  cancelBid: ['nft.cancelBid', 'foreground'],
  buy: ['trading.Buy', 'primary'],
  list: ['nft.list', 'secondary'],
  updateListing: ['nft.updateListing', 'foreground'],
  acceptBid: ['nft.acceptBid', 'secondary'],
};

type Shown = 'disclaimer' | 'funds' | 'lock' | 'list' | 'updateListing';

/** What the viewer can do with an NFT. Its prompts cover the view that it stands in: that is to be the screen. */
export function NftActionBar({ nftId, isStale = false }: { nftId: string; isStale?: boolean }) {
  const [styles, { foreground, text2 }] = useThemedStyles(createStyles);
  const { t } = useLocale();
  const { getState } = useAppStore();
  const askToSignIn = useContext(AuthModalContext);
  const isWarned = useOnboardingValue('dismissedNftDisclaimer');
  const current = useStanding(nftId);
  const { order, isSending, isReading } = useNftOrder(nftId);
  // While everything is read anew, what only the viewer may know is missing for a moment.
  const isHeld = isStale || isReading;
  const [settled, setSettled] = useState(current);
  if (!isHeld && settled !== current) setSettled(current);
  const standing = isHeld ? settled : current;

  const [shown, show] = useState<Shown>();
  const [intent, setIntent] = useState<'placeBid' | 'buy'>('placeBid');
  const [bid, setBid] = useState<BidTerms>();
  const hide = () => show(undefined);

  const bar = standing && getActionBar(standing.nft, standing);
  if (!standing || !bar) return null;
  const { nft } = standing;
  const currency = getQuoteCurrency(nft);
  // The time is that of the best bid, which may be somebody else's: then the exchange knows.
  const getLock = () => (nft.isBestBid === false ? undefined : getBidLock(nft.auction));
  const lock = getLock();

  const enter = (entry: 'placeBid' | 'buy') => {
    const state = getState();
    if (!selectIsUserTovraAuthenticated(state)) return askToSignIn();
    if (entry === 'placeBid') return mainNav.navigate('NFTPlaceBidStack', { id: nftId });
    // Of balances that have not come, the exchange judges.
    const available = selectAvailableOf(state, currency) ?? Number.POSITIVE_INFINITY;
    if ((nft.offerPrice ?? 0) * (1 + NFTTradeFees.BUYER_FEE) > available) return show('funds');
    mainNav.navigate('BuyNFTStack', { id: nftId });
  };
  const warnAndEnter = (entry: 'placeBid' | 'buy') => () => {
    if (isWarned) return enter(entry);
    setIntent(entry);
    show('disclaimer');
  };
  /** The details stay open, whatever comes of it. */
  const close = () => undefined;
  const withdrawBid = () => {
    if (getLock()) return show('lock');
    // A bid that was accepted meanwhile is gone, too.
    void order(cancelBid(nftId), { isDone: ({ isBidder, isOwner }) => !isBidder && !isOwner, close });
  };
  const accept = ({ price, currency: paid }: BidTerms) => {
    setBid(undefined);
    void order(acceptBid(nftId, price, paid), { isDone: ({ isOwner }) => !isOwner, close });
  };
  const presses: Record<NftAction, () => void> = {
    placeBid: warnAndEnter('placeBid'),
    buy: warnAndEnter('buy'),
    raiseBid: () => enter('placeBid'),
    cancelBid: withdrawBid,
    list: () => show('list'),
    updateListing: () => show('updateListing'),
    // What is shown is what is accepted, whoever bids meanwhile.
    acceptBid: () => setBid({ price: nft.auction?.bestBid ?? 0, currency: nft.quoteCurrency ?? '' }),
  };

  return (
    <>
      <View style={styles.bar}>
        {[bar.note, bar.text].filter(Boolean).map((key) => (
          <VLText key={key} textStyle="small" color={key === bar.text ? foreground : text2} textAlign="center">
            {t(key as string)}
          </VLText>
        ))}
        {bar.actions.length > 0 && (
          <View style={styles.buttons}>
            {bar.actions.map((action) => (
              <Button
                key={action}
                size="med"
                variant={looks[action][1]}
                disabled={isSending || isReading}
                onPress={presses[action]}
              >
                {t(looks[action][0])}
              </Button>
            ))}
          </View>
        )}
      </View>
      <LoadingIndicator loading={isSending} />
      <NftDisclaimerModal visible={shown === 'disclaimer'} dismiss={hide} onContinue={() => enter(intent)} />
      <FundsPrompt visible={shown === 'funds'} dismiss={hide} currency={currency} />
      <PromptModal
        visible={shown === 'lock'}
        titleText={t('nft.cancelBid')}
        subText={
          lock?.[0]
            ? t('nft.bidDisclaimerHoursMinsLeft', { hours: lock[0], minutes: lock[1] })
            : t('nft.bidDisclaimerMinsLeft', { minutes: lock?.[1] ?? 0 })
        }
        buttonText={t('okay')}
        onButtonPress={hide}
      />
      <AcceptBidPrompt terms={bid} dismiss={() => setBid(undefined)} onAccept={accept} />
      {standing.isOwner && (
        <>
          <ListNftSheet nftId={nftId} visible={shown === 'list'} dismiss={hide} />
          <UpdateListingSheet nftId={nftId} visible={shown === 'updateListing' && isListed(nft)} dismiss={hide} />
        </>
      )}
    </>
  );
}

const createStyles = (colors: ThemeColors, _small: boolean, insets: { bottom: number }) =>
  StyleSheet.create({
    bar: {
      gap: space[12],
      paddingTop: space[12],
      paddingHorizontal: edge.box,
      paddingBottom: insets.bottom || space[16],
      borderTopWidth: 1,
      borderTopColor: colors.rules,
    },
    buttons: { flexDirection: 'row', gap: space[12] },
  });
