import { useState } from 'react';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { selectTovraUserWhitelistEnabled } from '../../core/tovraUser/selectors.ts';
import { copyText } from '../../device/clipboard.ts';
import { showVLSuccessBanner } from '../../ui/banners/banner.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { BottomModal } from '../../ui/modals/BottomModal.tsx';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { SheetTitle } from '../../ui/modals/SheetTitle.tsx';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { OptionRow } from '../../ui/rows/OptionRow.tsx';
import { Portal } from '../../ui/utils/Portal.tsx';
import { getWhitelistedAddresses, removeAddress } from '../../wallet/wallets/actions.ts';
import { selectSavedAddressById } from '../../wallet/wallets/selectors.ts';

interface Props {
  visible: boolean;
  dismiss: () => void;
  withdrawalAddressId: number | undefined;
}

/** What can be done with an entry of the address book. */
export function WithdrawalAddressOptionsModal({ visible, dismiss, withdrawalAddressId }: Props) {
  const { t } = useLocale();
  const saved = useAppSelector((state) => selectSavedAddressById(state)(withdrawalAddressId));
  const isFiat = useTovraCoinBySymbol(saved?.coin)?.fiat;
  const [isRemoving, setIsRemoving] = useState(false);
  const copy = async () => {
    dismiss();
    if (await copyText(typeof saved?.address === 'string' ? saved.address : ''))
      showVLSuccessBanner(t('withdrawalAddresses.addressCopied'));
  };
  return (
    <>
      <BottomModal show={visible} dismiss={dismiss} label={saved?.name ?? ''}>
        <SheetTitle>{saved?.name ?? ''}</SheetTitle>
        {!isFiat && (
          <OptionRow
            leadsOn={false}
            icon="Copy"
            text={t('withdrawalAddresses.copyAddress')}
            onPress={() => void copy()}
          />
        )}
        <OptionRow
          leadsOn={false}
          icon="trash_can"
          text={t('withdrawalAddresses.removeFromAddressBook')}
          onPress={() => {
            dismiss();
            setIsRemoving(true);
          }}
        />
      </BottomModal>
      <RemoveAddressConfirmationModal
        visible={isRemoving}
        dismiss={() => setIsRemoving(false)}
        withdrawalAddressId={withdrawalAddressId}
      />
    </>
  );
}

export function RemoveAddressConfirmationModal({ visible, dismiss, withdrawalAddressId }: Props) {
  const dispatch = useAppDispatch();
  const { t } = useLocale();
  const asset = useAppSelector((state) => selectSavedAddressById(state)(withdrawalAddressId))?.coin ?? '';
  const isWhitelisting = useAppSelector(selectTovraUserWhitelistEnabled);
  const remove = async () => {
    dismiss();
    if (withdrawalAddressId === undefined) return;
    await dispatch(removeAddress(withdrawalAddressId));
    dispatch(getWhitelistedAddresses());
  };
  const warning = isWhitelisting ? `${t('withdrawalAddresses.removeWhitelistAddressWarning')}\n\n` : '';
  return (
    <Portal>
      <PromptModal
        visible={visible}
        titleText={t('withdrawalAddresses.removeAddress')}
        subText={`${warning}${t('withdrawalAddresses.removeAddressSubtext', { asset })}`}
        buttonText={t('remove')}
        onButtonPress={() => void remove()}
        textOptionText={t('form.notNow')}
        onTextOptionPress={dismiss}
      />
    </Portal>
  );
}
