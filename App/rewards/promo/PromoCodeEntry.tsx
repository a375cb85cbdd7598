import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { TovraEvent } from '../../core/analytics/events.ts';
import { environment } from '../../core/environment.ts';
import { redeemPromoCode, updatePromoCode } from '../../core/promo/actions.ts';
import { selectPromoCode } from '../../core/promo/selectors.ts';
import { quietly } from '../../core/requests/exchange.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { openUrl } from '../../device/links';
import { getNFTBalances } from '../../nft/actions.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import type { RootRoutes } from '../../shell/open/routes.ts';
import { showUnsent } from '../../shell/open/showUnsent.ts';
import { showVLSuccessBanner } from '../../ui/banners/banner.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { WellVariants } from '../../ui/inputs/useWellVariantStyles.ts';
import { WellInput } from '../../ui/inputs/WellInput.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { ModalWindow } from '../../ui/modals/ModalWindow.tsx';
import { FormError, FormPage } from '../../ui/pages/FormPage.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { useDecisiveRequest } from '../../ui/utils/useDecisiveRequest.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { getBalances } from '../../wallet/wallets/actions.ts';
import { RivazedarPopupModal } from './RivazedarPopupModal.tsx';
import { getRedemption, getRefusal, isFestivalCode } from './redemption.ts';

/** A code becomes a coin, an NFT or something else. */
export function PromoCodeEntry() {
  const leave = useLeaveScreen();
  const { params } = useRoute<RouteProp<Pick<RootRoutes, 'PromoCodeEntry'>>>();
  return (
    <DismissContext value={leave}>
      {/* Another link may come while the page is open. */}
      <Entry key={params?.code} code={params?.code} leave={leave} />
    </DismissContext>
  );
}

function Entry({ code: linked, leave }: { code?: string; leave: () => void }) {
  const { text2 } = useThemeColors();
  const { t } = useLocale();
  const { dispatch } = useAppStore();
  const { isSending, send } = useDecisiveRequest();
  const kept = useAppSelector(selectPromoCode);
  const [typed, setTyped] = useState(linked || kept);
  // Whoever copies a code often copies a blank with it.
  const code = typed.trim();
  const [error, setError] = useState<string>();
  const [isFestivalShown, showFestival, hideFestival] = useModalState();
  // A code that waited for its user has come to its end here, used or not.
  useEffect(() => () => void dispatch(updatePromoCode('')), [dispatch]);

  const redeem = async () => {
    if (!code) return setError('promo.pleaseEnterValidCode');
    AnalyticsLegacy.logTovraEvent(TovraEvent.REDEEM_PROMO, { code });
    const { outcome, result } = await send(redeemPromoCode(code), { subject: { kind: 'promo' }, close: leave });
    if (!result || outcome === 'unknown') return;
    if (result.error) {
      const refusal = getRefusal(result.payload);
      // Perhaps by this very press: phones send a request again when its connection breaks.
      if (refusal === 'promo.youHaveAlreadRedeemedThisCodeTheMaxNumberOfTimes') {
        dispatch(quietly(getBalances()));
        dispatch(quietly(getNFTBalances()));
      }
      if (refusal) setError(refusal);
      else dispatch(showUnsent(result));
      return;
    }
    const redemption = getRedemption(result.payload?.result);
    if (redemption.kind === 'nft') {
      dispatch(quietly(getNFTBalances()));
      showVLSuccessBanner(t('promo.promoCodeAppliedCheckYourNFTWallet'));
      if (redemption.isFestival) showFestival();
      else leave();
      return;
    }
    leave();
    showVLSuccessBanner(t('promo.successfullyRedeemedPromoCode'));
    if (redemption.kind !== 'coin') return;
    dispatch(quietly(getBalances()));
    if (redemption.coin) mainNav.navigate('WalletDetails', { assetSymbol: redemption.coin });
  };

  const endFestival = () => {
    hideFestival();
    leave();
  };
  return (
    <FormPage
      header={{ showBackArrow: false }}
      heading={t('promo.enterPromoCode')}
      button={{ loading: isSending, onPress: () => void redeem(), children: t('promo.redeem') }}
      overlay={
        <ModalWindow visible={isFestivalShown} animationType="slide" onRequestClose={endFestival}>
          <RivazedarPopupModal dismiss={endFestival} />
        </ModalWindow>
      }
    >
      <WellInput
        variant={WellVariants.SingleField}
        placeholder={t('promo.promoCode')}
        value={typed}
        onChangeText={setTyped}
        autoCapitalize="none"
        returnKeyType="done"
        onSubmitEditing={() => void redeem()}
        highlightBorder={!!error}
      />
      <FormError visible={!!error}>{error ? t(error) : ' '}</FormError>
      {isFestivalCode(code) && (
        <Touchable
          role="link"
          onPress={() => void openUrl(environment.festivalTermsUrl)}
          style={{ marginHorizontal: 42 }}
        >
          <VLText textStyle="small" color={text2}>
            {t('promo.festivalTerms')} {environment.festivalTermsUrl}
          </VLText>
        </Touchable>
      )}
    </FormPage>
  );
}
