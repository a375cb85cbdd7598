/*
 * Asks how much to bid and checks it before the review page opens. The typed text lives in the
 * form together with its currency, and is turned into a number only when the user goes on. A sum
 * above the balance opens a prompt to deposit, while any other problem colours the line with the
 * minimum. The Max button and that line both fill in the field through `setAmount`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useInvestGate } from '../../account/useInvestGate.ts';
import { useNavToDeposit } from '../../account/useNavToDeposit.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { GhostButton } from '../../ui/buttons/GhostButton.tsx';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { useForm } from '../../ui/form/useForm.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { AmountPage } from '../../ui/pages/AmountPage.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { selectAvailableOf } from '../../wallet/wallets/selectors.ts';
import { useSelectNftById } from '../hooks.ts';
import { useQuoteCoin, useWritePrice } from '../NftPrice.tsx';
import { findBidProblem, getDecimals, getMinBid, getQuoteCurrency, roundDown, roundUp } from '../rules/amounts.ts';
import { type PlaceBidForm, usePlaceBidNavigation } from './pages.ts';

export function BidAmount() {
  const { down, foreground, text2 } = useThemeColors();
  const { t, localizeNumber, parseLocalizedNumber } = useLocale();
  const [form, , replace] = useForm<PlaceBidForm>();
  const { id } = form;
  const { navigate } = usePlaceBidNavigation();
  const nft = useSelectNftById(id);
  const currency = getQuoteCurrency(nft);
  // Text typed for another currency is dropped: if 5 was typed in USD and the NFT is now priced in
  // another coin, the field is empty instead of offering 5 of that coin.
  const size = form.currency === currency ? form.size : '';
  const coin = useQuoteCoin(currency);
  const write = useWritePrice(currency);
  const available = useAppSelector((state) => selectAvailableOf(state, currency));
  // Rounded up, since rounding down would fall short of the minimum: with two decimals, 1.234
  // becomes 1.24 and not 1.23. Max rounds down for the opposite reason. An unknown minimum gives
  // 0, which shows as a dash and cannot be tapped.
  const least = roundUp(getMinBid(nft) ?? 0, getDecimals(coin.fiat));
  const [isWrong, setIsWrong] = useState(false);
  const [isPoor, showFunds, hideFunds] = useModalState();
  const openDeposit = useInvestGate(useNavToDeposit());
  // Serves both the button on the page and the prompt, so it closes the prompt before leaving for
  // the deposit.
  const deposit = () => {
    hideFunds();
    openDeposit();
  };

  // Stores the currency with every change, because `size` above counts only while the two match.
  // Typing also takes back the warning colour until the next check.
  const setSize = (text: string) => {
    replace({ size: text, currency });
    setIsWrong(false);
  };
  // Writes the number in the local form, as `review` reads the field back with
  // `parseLocalizedNumber`. Zero or less clears the field.
  const setAmount = (amount: number) => setSize(amount > 0 ? localizeNumber(amount) : '');
  const review = () => {
    const amount = parseLocalizedNumber(size);
    // A balance that has not arrived counts as infinite, so nobody is told that funds are lacking
    // before it is known. A real balance of 0 stays 0, because `??` replaces only null and
    // undefined.
    const problem = findBidProblem(amount, available ?? Number.POSITIVE_INFINITY, nft?.auction);
    if (problem === 'insufficientFunds') return showFunds();
    if (problem) return setIsWrong(true);
    // Must be stored before the review page opens: that page takes its price from the form, and
    // treats a missing one as not a number.
    replace({ amount });
    navigate('NFTPlaceBidReview');
  };
  return (
    <AmountPage
      title={t('nft.placeABid')}
      coin={coin}
      size={size}
      setSize={setSize}
      decimals={getDecimals(coin.fiat)}
      source={
        <View style={styles.buttons}>
          <GhostButton
            disabled={available === undefined}
            onPress={() => setAmount(roundDown(available ?? 0, getDecimals(coin.fiat)))}
            textStyle={{ color: foreground }}
          >
            {`${t('max')}: ${available === undefined ? '—' : write(available)}`}
          </GhostButton>
          <GhostButton onPress={deposit} textStyle={{ color: foreground }}>
            {t('wallet.deposit')}
          </GhostButton>
        </View>
      }
      button={{ children: t('form.review'), onPress: review }}
      overlay={
        <PromptModal
          visible={isPoor}
          titleText={t('insufficientFunds')}
          subText={t('nft.makeADeposit')}
          buttonText={t('depositAsset', { asset: currency })}
          onButtonPress={deposit}
          textOptionText={t('form.notNow')}
          onTextOptionPress={hideFunds}
        />
      }
    >
      <Touchable disabled={!least} onPress={() => setAmount(least)}>
        <VLText textStyle="p" color={isWrong ? down : text2} textAlign="center">
          {t('nft.bidMustBeAtLeast')}
          <VLText textStyle="pBold">{least ? write(least) : '—'}</VLText>
        </VLText>
      </Touchable>
    </AmountPage>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: space[12], marginHorizontal: edge.box, marginBottom: space[8] },
});
