import { useEffect, useRef, useState } from 'react';
import { Keyboard, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { selectIsTovraJp, selectTovraUser, selectTovraUserKycFields } from '../../core/tovraUser/selectors.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { LoadingIndicator } from '../../ui/controls/LoadingIndicator.tsx';
import { WellInput } from '../../ui/inputs/WellInput.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { FormError, FormPage } from '../../ui/pages/FormPage.tsx';
import { Divider } from '../../ui/rows/Divider.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, radius, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { Exchanges } from '../../wallet/enums.ts';
import { getTravelRuleInfo } from '../../wallet/wallets/actions.ts';
import { CheckRow } from '../addresses/CheckRow.tsx';
import { ExchangeSelectorModal } from './ExchangeSelectorModal.tsx';
import { useWithdrawCryptoForm, useWithdrawCryptoStackNavigation } from './navigation.ts';
import { type TravelRuleInfo, useIsTravelRuleInfoComplete } from './travelRule.ts';

/** The law of Japan asks who receives a withdrawal, and whether it goes to another exchange. */
export function TravelRulePage() {
  const dispatch = useAppDispatch();
  const { t } = useLocale();
  const { navigate } = useWithdrawCryptoStackNavigation();
  const [{ destinationAddress: address }, changeForm] = useWithdrawCryptoForm();
  const isJapanese = !!useAppSelector(selectIsTovraJp);
  const [info, setInfo] = useState<TravelRuleInfo>({
    nameAndAddressUnchanged: false,
    sendingToExchange: false,
    senderIsRecipient: false,
  });
  const [isComplete, missing] = useIsTravelRuleInfoComplete(info);
  const [isMissed, setIsMissed] = useState(false);
  const [isLoading, setIsLoading] = useState(isJapanese);
  const [isPicking, pick, stopPicking] = useModalState();
  const page = useRef<ScrollViewInstance>(null);
  const change = (changes: TravelRuleInfo) => setInfo((last) => ({ ...last, ...changes }));

  useEffect(() => {
    if (!isJapanese) return;
    let isCurrent = true;
    dispatch(getTravelRuleInfo({ address })).then((result) => {
      if (!isCurrent) return;
      // Without an answer, the user fills in everything himself.
      setIsLoading(false);
      const known = result.error ? undefined : result.payload.result;
      if (!known) return;
      const { exchange, jurisdiction, recipientName, senderIsRecipient, withdrawalId } = known;
      const told = { exchange, jurisdiction, recipientName, senderIsRecipient, withdrawalId };
      setInfo((last) => ({ ...last, ...told, sendingToExchange: !!exchange }));
    });
    return () => {
      isCurrent = false;
    };
  }, [dispatch, isJapanese, address]);

  const next = () => {
    if (!isComplete) {
      setIsMissed(true);
      // What is missing is said there.
      page.current?.scrollToEnd();
      return;
    }
    changeForm({ travelRuleInfo: info });
    navigate('WithdrawCryptoReview');
  };
  return (
    <FormPage
      heading={t('travelRule.withdrawalDetails')}
      subtext={t('weAreRequiredByCountrysLawToAskYou', { ofCountryWord: isJapanese ? t('japanese') : '' })}
      button={{ children: t('form.next'), onPress: next }}
      scrollRef={page}
      overlay={
        <>
          <ExchangeSelectorModal
            show={isPicking}
            dismiss={stopPicking}
            onUpdate={(exchange) =>
              change({ exchange, ...(exchange !== Exchanges.other && { otherExchange: undefined }) })
            }
          />
          <LoadingIndicator loading={isLoading} />
        </>
      }
    >
      <CheckRow
        text={t('thisWithdrawalIsToAnAccountUnderMyNameOrAWalletInMy')}
        checked={!!info.senderIsRecipient}
        onChange={(senderIsRecipient) =>
          change({ senderIsRecipient, ...(senderIsRecipient && { recipientName: null }) })
        }
      />
      {info.senderIsRecipient ? (
        <OwnDetails
          isUnchanged={!!info.nameAndAddressUnchanged}
          onChange={(nameAndAddressUnchanged) => change({ nameAndAddressUnchanged })}
        />
      ) : (
        <Field label={`${t('recipientFullNameOrCorporationFullName')}:`}>
          <WellInput
            placeholder={t('Name')}
            returnKeyType="done"
            value={info.recipientName ?? ''}
            onChangeText={(recipientName) => change({ recipientName })}
          />
        </Field>
      )}
      <Divider />
      <CheckRow
        text={t('thisWithdrawalIsToAnAccountAtAnother')}
        checked={!!info.sendingToExchange}
        onChange={(sendingToExchange) => change({ sendingToExchange, ...(!sendingToExchange && noExchange) })}
      />
      {info.sendingToExchange && (
        <Touchable
          aria-label={info.exchange ?? t('exchangeName')}
          onPress={() => {
            Keyboard.dismiss();
            pick();
          }}
          style={styles.picker}
        >
          <WellInput aria-hidden editable={false} placeholder={t('exchangeName')} value={info.exchange ?? ''} />
        </Touchable>
      )}
      {info.sendingToExchange && info.exchange === Exchanges.other && (
        <View style={styles.picker}>
          <WellInput
            placeholder={t('otherExchangeName')}
            returnKeyType="done"
            value={info.otherExchange ?? ''}
            onChangeText={(otherExchange) => change({ otherExchange })}
          />
        </View>
      )}
      <FormError visible={isMissed && !isComplete}>{missing || t('ensureAllFieldsAreCorrect')}</FormError>
    </FormPage>
  );
}

const noExchange = { exchange: undefined, otherExchange: undefined };

function Field({ label, children }: { label: string; children: React.ReactNode }) {
  const { text2 } = useThemeColors();
  return (
    <View style={styles.field}>
      <VLText textStyle="small" color={text2} style={styles.label}>
        {label}
      </VLText>
      <View style={styles.input}>{children}</View>
    </View>
  );
}

/** What the exchange knows of a user who receives the withdrawal himself. */
function OwnDetails({ isUnchanged, onChange }: { isUnchanged: boolean; onChange: (isUnchanged: boolean) => void }) {
  const { t } = useLocale();
  const { foreground, text2, ui1 } = useThemeColors();
  const { navigate } = useWithdrawCryptoStackNavigation();
  const { fullLegalName, parsedAddress } = useAppSelector(selectTovraUserKycFields);
  const displayName = useAppSelector(selectTovraUser)?.displayName;
  const lines = [
    [t('Name'), fullLegalName || displayName],
    [t('streetAddress'), parsedAddress?.streetAddress],
    [t('stateOrRegion'), parsedAddress?.stateProvinceRegion],
    [t('city'), parsedAddress?.city],
    [t('postalCode'), parsedAddress?.postalCode],
  ];
  return (
    <>
      <View style={styles.lines}>
        {lines.map(([label, value]) => (
          <VLText key={label} textStyle="p" color={text2}>
            {`${label}: `}
            <VLText color={foreground}>{value ?? ''}</VLText>
          </VLText>
        ))}
      </View>
      <CheckRow text={t('iConfirmMyNameAndAddressHaveNotChanged')} checked={isUnchanged} onChange={onChange} />
      {!isUnchanged && (
        <Touchable onPress={() => navigate('NewSupportTicketStack')} style={[styles.help, { borderColor: ui1 }]}>
          <VLText textStyle="small" color={text2}>
            {t('ifYourNameOrAddressHaveChangedPleaseOpen')}
          </VLText>
        </Touchable>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  field: { gap: space[8] },
  label: { marginHorizontal: 42 },
  input: { flexDirection: 'row' },
  picker: { flexDirection: 'row' },
  // On the text of the box that they belong to.
  lines: { gap: space[4], marginLeft: 64, marginRight: edge.text },
  help: { marginHorizontal: edge.box, padding: space[12], borderWidth: 1, borderRadius: radius.button },
});
