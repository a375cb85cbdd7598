/*
 * Shows a wire before it is confirmed: the amount, who gets it, any fee and any note on a partner.
 * The stack from `useWireFlow` decides on the fee and the note, the form from `useWireForm` holds
 * what was entered, and the store supplies a saved account. Nothing here changes the form.
 * Confirming calls `goOn('review')`, which navigates to whatever page follows the review in this
 * stack.
 */
import { StyleSheet } from 'react-native';
import { environment } from '../../core/environment.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { useOpenUrlInAppBrowser } from '../../shell/open/browser.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { OrderConfirmationRow } from '../../ui/rows/OrderConfirmationRow.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { isSmall } from '../../ui/theme/screen.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { Portal } from '../../ui/utils/Portal.tsx';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { selectSavedAddressById } from '../../wallet/wallets/selectors.ts';
import { describeAddress, maskAccount } from '../addresses/savedAddress.ts';
import { AmountRow } from '../review/AmountRow.tsx';
import { ReviewPage } from '../review/ReviewPage.tsx';
import { useWireFlow, useWireForm } from './flow.ts';
import type { WireFee } from './stacks.ts';
import { useWireMail } from './useWireMails.ts';

/** Everything about a wire at a glance. */
export function WireWithdrawReview() {
  const { t } = useLocale();
  const { stack, coin: assetSymbol, goOn } = useWireFlow();
  const [{ beneficiaryAccount, beneficiaryName, bankName, savedAddressId, ...form }] = useWireForm();
  // May be undefined. The title and the fee then fall back on the bare symbol, and the amount row
  // on an object with nothing but an id.
  const coin = useTovraCoinBySymbol(assetSymbol);
  const saved = useAppSelector((state) => selectSavedAddressById(state)(savedAddressId));
  // The form may hold a number or text. Empty text becomes 0 and unreadable text NaN. Both fail
  // `size > 0`, so the amount and the fee stay away and the page is told which currency lacks an
  // amount.
  const size = Number(form.size);
  // A saved account is all that counts then: nothing typed shows.
  const to = savedAddressId
    ? { value: saved?.name ?? '', subtext: saved && describeAddress(saved.address) }
    : {
        value: beneficiaryName || bankName || '',
        subtext: beneficiaryAccount ? maskAccount(beneficiaryAccount) : undefined,
      };
  return (
    <ReviewPage
      title={t('withdrawAsset', { asset: coin?.name ?? assetSymbol })}
      lacksAmountOf={size > 0 ? undefined : assetSymbol}
      mail={useWireMail(false)}
      onConfirm={() => goOn('review')}
    >
      {size > 0 && <AmountRow coin={coin ?? { id: assetSymbol }}>{size}</AmountRow>}
      <OrderConfirmationRow border={!!stack.fee} label={t('To')} {...to} />
      {stack.fee && size > 0 && <FeeRow fee={stack.fee} size={size} ticker={coin?.id ?? assetSymbol} />}
      {stack.hasPartner && <PartnerNote />}
    </ReviewPage>
  );
}

/** Only shown: the exchange takes it off what arrives. */
function FeeRow({ fee: { fixed, share, title, text }, size, ticker }: { fee: WireFee; size: number; ticker: string }) {
  // The fee is a fixed part plus a share of the amount: with 10 and 0.003, a wire of 1000 costs 10
  // + 3 = 13. It is worked out for display alone, and the amount in the form stays 1000.
  const { t, formatNumber } = useLocale();
  const [isShown, show, hide] = useModalState();
  return (
    <>
      <OrderConfirmationRow
        label={t('bankAccounts.withdrawalFees')}
        value={`${formatNumber(fixed + share * size)} ${ticker}`}
        onInfoPress={show}
      />
      {/* The rows scroll: it would be cut off among them. */}
      <Portal>
        <PromptModal
          visible={isShown}
          titleText={t(title)}
          subText={t(text)}
          buttonText={t('form.ok')}
          onButtonPress={hide}
        />
      </Portal>
    </>
  );
}

/** Who pays out Australian dollars. */
function PartnerNote() {
  const { foreground, text2 } = useThemeColors();
  const { t } = useLocale();
  // The hook inside `onPress` runs while rendering, and what it returns handles the tap. The link
  // must therefore not become conditional within this component, or the order of hooks would
  // change between renders.
  return (
    <VLText textStyle="xs" color={text2} style={styles.note}>
      {t('wireTransfers.audWithdrawsProcessedThrough')}
      <VLText role="link" color={foreground} onPress={useOpenUrlInAppBrowser(environment.audPartnerUrl)}>
        {' DozeDi'}
      </VLText>
    </VLText>
  );
}

/**
 * Evaluated once, when the module loads: the margin does not follow a later change of what
 * `isSmall()` returns.
 */
const styles = StyleSheet.create({
  // In line with the rows.
  note: { marginHorizontal: isSmall() ? space[16] : edge.text, marginTop: space[16] },
});
