import { useEffect } from 'react';
import { lookUp } from '../../core/data.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { loadNft } from '../../nft/loadNft.ts';
import { NftPicture } from '../../nft/NftPicture.tsx';
import { selectNFTMap } from '../../nft/selectors.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { ExactAmount } from '../../ui/price/ExactAmount.tsx';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { OrderConfirmationRow } from '../../ui/rows/OrderConfirmationRow.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { height } from '../../ui/theme/screen.ts';
import { AddressRow } from '../review/AddressRow.tsx';
import { AmountRow } from '../review/AmountRow.tsx';
import { inOneLine } from '../review/inOneLine.ts';
import { useWithdrawCryptoForm } from './navigation.ts';
import { getNetworkType } from './networks.ts';
import { ReviewPage } from './ReviewPage.tsx';
import { useNetworkFee } from './useNetworkFee.ts';

export function WithdrawCryptoReview() {
  const { t } = useLocale();
  const [form] = useWithdrawCryptoForm();
  const { assetSymbol, destinationAddress, nftId, method, size, tag } = form;
  const coin = useTovraCoinBySymbol(assetSymbol);
  const nft = useAppSelector((state) => lookUp(selectNFTMap(state), nftId));
  const isUnknown = !!nftId && !nft;
  const dispatch = useAppDispatch();
  useEffect(() => {
    if (isUnknown) void dispatch(loadNft(String(nftId)));
  }, [dispatch, isUnknown, nftId]);
  const hasAmount = !nftId && size > 0;
  const fee = useNetworkFee(
    { coin: assetSymbol, address: destinationAddress, size, method: method || coin?.methods?.[0] || '' },
    hasAmount,
  );
  const network = method && `${t('via')} ${getNetworkType(method)}`;
  return (
    <ReviewPage
      title={nftId ? t('nft.sendNFTTo') : t('sendAsset', { asset: coin?.name ?? '' })}
      lacksAmountOf={nftId || hasAmount ? undefined : assetSymbol}
      // A link can lead here: nobody sends what he has not seen.
      isOff={isUnknown}
    >
      {nft && <NftPicture nft={nft} size={height <= 667 ? 160 : 220} />}
      <AddressRow address={destinationAddress} name={form.name} />
      {hasAmount && <AmountRow coin={coin ?? { id: assetSymbol }}>{size}</AmountRow>}
      {/* An element is never cut: without its end, a tag leads to somebody else. */}
      {tag ? <OrderConfirmationRow border label={t('tag')} value={<VLText>{inOneLine(tag)}</VLText>} /> : null}
      <OrderConfirmationRow
        border={!nftId}
        label={t('bankAccounts.processingTime')}
        value={t('nearInstant')}
        subtext={nftId ? network : undefined}
      />
      {!nftId && (
        <OrderConfirmationRow
          label={t('wallet.networkFee')}
          value={<ExactAmount coin={coin}>{fee}</ExactAmount>}
          subtext={network}
        />
      )}
    </ReviewPage>
  );
}
