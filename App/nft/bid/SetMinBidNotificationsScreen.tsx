/*
 * Lets an owner set the lowest bid that is worth a notification, for one NFT or for all. The field
 * shows the stored minimum until something is typed, and from then on only what was typed. The
 * text is read as a price at each render, which decides both whether it can be saved and whether
 * the row is marked wrong. After a successful save the NFT is loaded again and the screen closes.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { quietly } from '../../core/requests/exchange.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { FormPage } from '../../ui/pages/FormPage.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { setMinBidNotification } from '../actions.ts';
import { useSelectNftById } from '../hooks.ts';
import { loadNft } from '../loadNft.ts';
import { ParamCheckBox } from '../market/filterPickers.tsx';
import { useQuoteCoin } from '../NftPrice.tsx';
import type { NftRoutes } from '../routes.ts';
import { getQuoteCurrency, isPrice, readPrice } from '../rules/amounts.ts';
import { NftPriceInputRow } from '../sell/rows.tsx';

/** From which bid on an owner wants to hear of it. */
export function SetMinBidNotificationsScreen() {
  const { nftId } = useRoute<RouteProp<NftRoutes, 'SetMinBidNotifications'>>().params;
  const { foreground, text2 } = useThemeColors();
  const { t, localizeNumber, parseLocalizedNumber } = useLocale();
  const dispatch = useAppDispatch();
  const leave = useLeaveScreen();
  const nft = useSelectNftById(nftId);
  const quoteCoin = useQuoteCoin(getQuoteCurrency(nft));
  // Undefined means untouched, which differs from an empty text. Who clears a stored 25 gets an
  // empty field, since `??` keeps `''`; with `||` the 25 would come straight back.
  const [typed, setTyped] = useState<string>();
  // What is set may arrive only now. Saved as nothing, it would be lost.
  const value = typed ?? (nft?.minBidNotification ? localizeNumber(nft.minBidNotification) : '');
  const [setAll, setSetAll] = useState(false);
  const [isSaving, setIsSaving] = useState(false);
  const minBidNotification = readPrice(value, parseLocalizedNumber);
  // The button shows as loading until the answer is there, and is freed before the error is looked
  // at, so a failed save can be tried again.
  const save = async () => {
    setIsSaving(true);
    const { error } = await dispatch(setMinBidNotification({ nftId, minBidNotification, setAll }));
    setIsSaving(false);
    // On failure the screen stays open with what was typed still in it.
    if (error) return;
    // Fetches the record anew, so that the stored minimum is up to date the next time. It is not
    // awaited: closing the screen need not wait for it.
    void dispatch(quietly(loadNft(nftId)));
    leave();
  };
  return (
    <DismissContext value={leave}>
      <FormPage
        header={{ showBackArrow: false, title: t('nft.setNotifications') }}
        button={{ children: t('save'), loading: isSaving, disabled: !isPrice(minBidNotification), onPress: save }}
      >
        <VLText textStyle="p" color={text2} style={styles.told}>
          {t('nft.youWontGetNotifications')}
        </VLText>
        <NftPriceInputRow
          label={t('nft.minimumBidForNotifications')}
          value={value}
          onChangeValue={setTyped}
          quoteCoin={quoteCoin}
          isWrong={!isPrice(minBidNotification)}
        />
        <View style={styles.all}>
          <ParamCheckBox
            label={t('nft.useThisMinimumForAllYourNfts')}
            checked={setAll}
            params={!setAll}
            callback={setSetAll}
          />
          <VLText textStyle="p" color={foreground} style={styles.text}>
            {t('nft.useThisMinimumForAllYourNfts')}
          </VLText>
        </View>
      </FormPage>
    </DismissContext>
  );
}

const styles = StyleSheet.create({
  told: { marginHorizontal: edge.text },
  all: { flexDirection: 'row', alignItems: 'center', gap: space[12], margin: edge.text },
  text: { flex: 1 },
});
