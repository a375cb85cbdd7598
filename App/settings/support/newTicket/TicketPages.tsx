import { useState } from 'react';
import { CoinSelectorModal } from '../../../deposit/options/CoinSelectorModal.tsx';
import { FiatSelectorModal } from '../../../deposit/options/FiatSelectorModal.tsx';
import { dismissKeyboard } from '../../../device/keyboard';
import { WellButton } from '../../../ui/inputs/WellButton.tsx';
import { WellInput } from '../../../ui/inputs/WellInput.tsx';
import { useLocale } from '../../../ui/locale/context.ts';
import { DatePickerSheet } from '../../../ui/modals/DatePickerSheet';
import { ConfirmationPage } from '../../../ui/pages/ConfirmationPage.tsx';
import { FormError, FormPage } from '../../../ui/pages/FormPage.tsx';
import { KycPhoto } from '../../../ui/pages/KycPhoto.tsx';
import { KycPhotoCheck } from '../../../ui/pages/KycPhotoCheck.tsx';
import { KycPhotoMultipleCheck } from '../../../ui/pages/KycPhotoMultipleCheck.tsx';
import { useTovraCoinBySymbol } from '../../../ui/price/useTovraCoinBySymbol.ts';
import { SettingsRow } from '../../../ui/rows/SettingsRow.tsx';
import { useFirstRouteInStack } from '../../../ui/utils/useFirstRouteInStack.ts';
import { useModalState } from '../../../ui/utils/useModalState.ts';
import { WalletMethod } from '../../../wallet/enums.ts';
import { getNetworkType } from '../../../withdraw/crypto/networks.ts';
import { WalletMethodsModal } from '../../../withdraw/crypto/WalletMethodsModal.tsx';
import { getDetailsPage } from '../ticketForm.ts';
import { useNewSupportTicketForm, useNewTicketNavigation } from './pages.ts';
import { useSubmitSupportTicket } from './useSubmitSupportTicket.ts';

const SHORTEST_TITLE = 4;

export function NewSupportTicket() {
  const { t } = useLocale();
  const { navigate } = useNewTicketNavigation();
  const isFirst = useFirstRouteInStack();
  const [{ title, givenTitle, message, category }, update] = useNewSupportTicketForm();
  const [wasTried, setWasTried] = useState(false);
  const isTooShort = title.length < SHORTEST_TITLE && (!title || title !== givenTitle);
  const isValid = !isTooShort && !!category;
  const next = () => {
    setWasTried(true);
    if (isValid) navigate(getDetailsPage(category));
  };
  return (
    <FormPage
      header={{ showBackArrow: !isFirst }}
      heading={t('support.createNewTicket')}
      button={{ children: t('form.next'), onPress: next }}
    >
      <WellInput
        autoFocus
        maxLength={50}
        placeholder={t('title')}
        value={title}
        onChangeText={(text) => update({ title: text })}
        highlightBorder={wasTried && isTooShort}
      />
      <WellInput
        multiline
        placeholder={t('support.enterMessage')}
        value={message}
        onChangeText={(text) => update({ message: text })}
        highlightBorder={wasTried && !message}
      />
      <FormError visible={wasTried && !isValid}>
        {t(isTooShort ? 'support.titleMustBeMoreThan3Characters' : 'allFieldsMustBeFilledIn')}
      </FormError>
    </FormPage>
  );
}

type Picker = 'date' | 'time' | 'coin' | 'wallet';

/** By which the desk finds coins that have not arrived. */
export function NewSupportTicketCryptoDeposit() {
  const { t, formatDateTime } = useLocale();
  const { navigate } = useNewTicketNavigation();
  const [{ txId = '', date, coin, wallet, size = '' }, update] = useNewSupportTicketForm();
  const [wasTried, setWasTried] = useState(false);
  const [picker, setPicker] = useState<Picker>();
  const methods = useTovraCoinBySymbol(coin)?.methods ?? [];
  const isValid = !!(txId && date && coin && wallet && size);
  const open = (one: Picker) => () => {
    dismissKeyboard();
    setPicker(one);
  };
  const close = () => setPicker(undefined);
  const next = () => {
    setWasTried(true);
    if (isValid) navigate('NewSupportTicketOptionalDoc');
  };
  return (
    <FormPage
      heading={t('support.cryptoDepositInformation')}
      button={{ children: t('form.next'), onPress: next }}
      overlay={
        <>
          <DatePickerSheet
            visible={picker === 'date' || picker === 'time'}
            mode={picker === 'time' ? 'time' : 'date'}
            value={date}
            onChange={(chosen) => update({ date: chosen })}
            dismiss={close}
          />
          <CoinSelectorModal
            show={picker === 'coin'}
            title={t('support.depositedCoin')}
            dismiss={close}
            onUpdate={(chosen) => update({ coin: chosen, wallet: undefined })}
            filterFiats
            filterTokenizedEquities
            assetsToInclude={['USDC']}
          />
          <WalletMethodsModal
            visible={picker === 'wallet'}
            dismiss={close}
            methods={[...methods, WalletMethod.OTHER]}
            onUpdateMethod={(method) => update({ wallet: method })}
          />
        </>
      }
    >
      <WellInput
        autoCapitalize="none"
        autoCorrect={false}
        placeholder={t('support.transactionId')}
        value={txId}
        onChangeText={(text) => update({ txId: text })}
        highlightBorder={wasTried && !txId}
      />
      <WellButton
        placeholder={t('support.transactionDate')}
        value={date && formatDateTime(date, 'L')}
        onPress={open('date')}
        highlightBorder={wasTried && !date}
      />
      <WellButton
        placeholder={t('support.transactionTime')}
        value={date && formatDateTime(date, 'LTS')}
        onPress={open('time')}
        highlightBorder={wasTried && !date}
      />
      <WellButton
        placeholder={t('support.depositedCoin')}
        value={coin}
        onPress={open('coin')}
        highlightBorder={wasTried && !coin}
      />
      <WellButton
        placeholder={t('support.blockchain')}
        value={getNetworkType(wallet)}
        disabled={!coin}
        onPress={open('wallet')}
        highlightBorder={wasTried && !wallet}
      />
      <WellInput
        keyboardType="decimal-pad"
        placeholder={t('support.size')}
        value={size}
        onChangeText={(text) => update({ size: text })}
        highlightBorder={wasTried && !size}
      />
      <FormError visible={wasTried && !isValid}>{t('allFieldsMustBeFilledIn')}</FormError>
    </FormPage>
  );
}

export function NewSupportTicketFiatDeposit() {
  const { t } = useLocale();
  const { navigate } = useNewTicketNavigation();
  const [{ fiatCoin }, update] = useNewSupportTicketForm();
  const [wasTried, setWasTried] = useState(false);
  const [isOpen, open, close] = useModalState();
  const hasError = wasTried && !fiatCoin;
  const next = () => {
    setWasTried(true);
    if (fiatCoin) navigate('NewSupportTicketOptionalDoc');
  };
  return (
    <FormPage
      heading={t('support.fiatDepositInformation')}
      button={{ children: t('form.next'), onPress: next }}
      overlay={
        <FiatSelectorModal
          show={isOpen}
          title={t('history.deposit')}
          dismiss={close}
          onUpdate={(symbol) => update({ fiatCoin: symbol })}
        />
      }
    >
      <WellButton placeholder={t('support.depositedFiat')} value={fiatCoin} onPress={open} highlightBorder={hasError} />
      <FormError visible={hasError}>{t('allFieldsMustBeFilledIn')}</FormError>
    </FormPage>
  );
}

export function NewSupportTicketOptionalDoc() {
  const { t } = useLocale();
  const { navigate } = useNewTicketNavigation();
  const [submit, isSubmitting] = useSubmitSupportTicket();
  return (
    <FormPage
      heading={t('support.optionalDocuments')}
      subtext={t('support.ifThereAreDocumentsNeededToBetterExplainTheIssue')}
      button={{ children: t('submit'), loading: isSubmitting, onPress: submit }}
    >
      <SettingsRow
        iconDescriptor="PhotoLibrary"
        text={t('support.selectDocuments')}
        onPress={() => navigate('NewSupportTicketDocUpload')}
      />
    </FormPage>
  );
}

export function NewSupportTicketDocUpload() {
  const { navigate } = useNewTicketNavigation();
  const [{ title }, update] = useNewSupportTicketForm();
  return (
    <KycPhoto
      allowVideoContent
      selectionLimit={4}
      photoName={title.replace(/\s/g, '-')}
      textTranslationKey="placeTheDocumentWithinFrame"
      onChange={(file) => {
        update({ supportFiles: [file] });
        navigate('NewSupportTicketDocCheck');
      }}
      onChangeMultiple={(files) => {
        update({ supportFiles: files });
        navigate('NewSupportTicketDocCheck');
      }}
    />
  );
}

export function NewSupportTicketDocCheck() {
  const { goBack } = useNewTicketNavigation();
  const [{ supportFiles }, update] = useNewSupportTicketForm();
  const [submit, isSubmitting] = useSubmitSupportTicket();
  const page = {
    buttonTextTranslationKey: 'submit',
    loading: isSubmitting,
    onNext: submit,
    onRetakePhoto: () => {
      update({ supportFiles: [] });
      goBack();
    },
  };
  if (supportFiles.length > 1) return <KycPhotoMultipleCheck {...page} fileArray={supportFiles} />;
  const [file] = supportFiles;
  return (
    <KycPhotoCheck {...page} mediaType="content" imageUri={file?.uri ?? ''} video={file?.type.includes('video')} />
  );
}

export const NewSupportTicketConfirmation = () => (
  <ConfirmationPage
    textTranslationKey="support.ticketSubmitted"
    subtextTranslationKey="support.youllBeNotifiedAfterWeveResponded"
  />
);
