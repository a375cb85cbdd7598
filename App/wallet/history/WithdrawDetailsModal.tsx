/*
 * Shows the details of a withdrawal in a modal: when it began, its transaction id, the address it
 * went to and, where one can be built, a link to a block explorer. The id and the address can be
 * copied. The caller owns the visibility; the modal just reports through dismiss that it wants to
 * close.
 */
import { StyleSheet, View } from 'react-native';
import { normalizeIsoDate } from '../../core/dates.ts';
import { useOpenInAppBrowserCallback } from '../../shell/open/browser.ts';
import { GhostButton } from '../../ui/buttons/GhostButton.tsx';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { CopyContainer } from '../../ui/controls/CopyContainer.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModalContainer } from '../../ui/modals/PromptModalContainer.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import type { WalletTransaction } from '../wallets/records.ts';
import { getExplorerUrl } from './explorers.ts';

interface Props {
  transaction: WalletTransaction;
  /**
   * Closing does not happen here: the cross calls dismiss, and the modal stays until the caller
   * sets this to false.
   */
  visible: boolean;
  dismiss: () => void;
}

/** Where coins went, and what proves it. */
export function WithdrawDetailsModal({ transaction: { time, data }, visible, dismiss }: Props) {
  const { foreground } = useThemeColors();
  const { t, tLegacy, formatDateTime } = useLocale();
  // The address and the id may be missing, and each of their rows is then left out. The time is
  // shown in any case.
  const { coin, address, txid, method } = data;
  // Depends on the method as well as the id, since the same coin can travel over different
  // networks. Without a URL the button is not drawn.
  const explorerUrl = getExplorerUrl(method, txid);
  // The URL is handed over with isEncoded set, which marks it as already encoded, so that it is
  // not escaped a second time.
  const openInBrowser = useOpenInAppBrowserCallback();
  const title = t('withdrawAsset', { asset: coin });
  return (
    <PromptModalContainer visible={visible} label={title}>
      <Touchable aria-label={tLegacy('close')} onPress={dismiss} style={styles.cross}>
        <Icon name="cancel" size={24} color={foreground} />
      </Touchable>
      <VLText role="heading" textStyle="H5" color={foreground} textAlign="center">
        {title}
      </VLText>
      <View style={styles.details}>
        <Detail label={t('wallet.initiated')} text={formatDateTime(normalizeIsoDate(time), 'lll')} />
        {txid && <Detail label={t('wallet.transactionId')} text={txid} canCopy />}
        {address && <Detail label={`${t('To')}:`} text={address} canCopy />}
      </View>
      {explorerUrl && (
        <View style={styles.explorer}>
          <GhostButton
            textStyle={{ color: foreground }}
            onPress={() => openInBrowser(explorerUrl, { isEncoded: true })}
          >
            {t('wallet.viewOnExplorer')}
          </GhostButton>
        </View>
      )}
    </PromptModalContainer>
  );
}

/**
 * A label over its value. Values to copy are kept on one line and shortened in the middle, so the
 * beginning and the end of a long id stay visible for comparison.
 */
function Detail({ label, text, canCopy }: { label: string; text: string; canCopy?: boolean }) {
  const { foreground, text2 } = useThemeColors();
  return (
    <View style={styles.detail}>
      <VLText textStyle="small" color={text2}>
        {label}
      </VLText>
      {canCopy ? (
        <CopyContainer numberOfLines={1} ellipsizeMode="middle">
          {text}
        </CopyContainer>
      ) : (
        <VLText textStyle="pBold" color={foreground}>
          {text}
        </VLText>
      )}
    </View>
  );
}

/**
 * The cross is positioned absolutely and takes no room in the layout, so the title stays centred.
 * The details and the explorer button stretch over the full width, against the container's own
 * alignment.
 */
const styles = StyleSheet.create({
  cross: { position: 'absolute', top: space[16], right: space[16] },
  details: { alignSelf: 'stretch', gap: space[16], marginTop: space[24] },
  detail: { gap: space[4] },
  explorer: { alignSelf: 'stretch', flexDirection: 'row', marginTop: space[24] },
});
