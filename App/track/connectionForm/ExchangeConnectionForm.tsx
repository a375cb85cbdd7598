import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { VLEvent } from '../../core/analytics/events.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { ButtonSize, ButtonVariant } from '../../ui/buttons/types.ts';
import { BottomBar } from '../../ui/controls/BottomBar.tsx';
import { HeaderButton } from '../../ui/headers/HeaderButton.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { QRScanerModal } from '../../ui/pages/QRScanerModal.tsx';
import { Divider } from '../../ui/rows/Divider.tsx';
import { FormDetailRow } from '../../ui/rows/FormDetailRow.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { VLAvoidKeyboardScrollView } from '../../ui/utils/VLAvoidKeyboardScrollView.tsx';
import { withRouteParamsAsProps } from '../../ui/utils/withRouteParamsAsProps.tsx';
import { selectPortfolioNameByIdThunk } from '../portfolios/selectors.ts';
import { FormInputRow } from '../transactionInputs/FormInputRow.tsx';
import { AffiliateLinkBanner } from './AffiliateLinkBanner.tsx';
import { CredentialFields } from './CredentialFields.tsx';
import { ImportOptions } from './ImportOptions.tsx';
import type { ConnectionDetailsParams } from './types.ts';
import { useConnectionForm } from './useConnectionForm.ts';
import { WebViewModal } from './WebViewModal.tsx';

function Form(params: ConnectionDetailsParams) {
  const { down } = useThemeColors();
  const { tLegacy } = useLocale();
  const form = useConnectionForm(params);
  const getPortfolioName = useAppSelector(selectPortfolioNameByIdThunk);
  const [isScanning, setIsScanning] = useState(false);
  const [howToVisible, setHowToVisible] = useState(false);
  const { edited, exchangeName, log } = form;
  const integration = form.details?.exchangeIntegration;

  return (
    <SafeAreaScreen setInsets={{ top: true }}>
      <ScreenHeader
        title={exchangeName || edited?.name}
        rightComponent={
          integration?.howToURL ? (
            <HeaderButton
              side="right"
              name="info"
              label={tLegacy('how_to_guide')}
              onPress={() => {
                log(VLEvent.INFO_TAPPED);
                setHowToVisible(true);
              }}
              style={styles.info}
            />
          ) : undefined
        }
      />
      <Divider />
      <View style={styles.all}>
        <VLAvoidKeyboardScrollView
          keyboardDismissMode="on-drag"
          accessoryComponent={
            <BottomBar style={styles.bar}>
              <Button
                size={ButtonSize.small}
                variant={ButtonVariant.foreground}
                loading={form.isSending}
                disabled={!form.canSubmit}
                onPress={form.submit}
              >
                {tLegacy(edited ? 'update_connection' : 'buttons_add_connection')}
              </Button>
            </BottomBar>
          }
        >
          {!edited && <AffiliateLinkBanner exchangeId={params.exchangeId} />}
          <View style={styles.rows}>
            <FormInputRow
              title={tLegacy('exchange_connection_name')}
              value={form.connectionName}
              onChangeText={(connectionName) => form.change({ connectionName })}
              keyboardType="default"
              autoCorrect={false}
            />
            <Divider />
            <FormDetailRow
              title={tLegacy('sync_transactions_to')}
              selectedText={form.portfolioIds.map((portfolioId) => getPortfolioName({ portfolioId }) ?? '').join(', ')}
              placeholder={tLegacy('select_portfolio')}
              rightArrow
              onPress={() => form.pickPortfolios()}
            />
            <Divider />
            {integration && (
              <CredentialFields
                parameters={integration.credentialParameters}
                exchangeName={exchangeName}
                typed={form.typed}
                stored={edited?.credentials}
                onChange={(typed) => form.change({ typed })}
                onScan={() => {
                  log(VLEvent.QR_TAPPED);
                  setIsScanning(true);
                }}
              />
            )}
            {edited && (
              <>
                <Touchable onPress={form.remove} style={styles.remove}>
                  <VLText textStyle="pBold" color={down}>
                    {tLegacy('remove_connection')}
                  </VLText>
                </Touchable>
                <Divider />
              </>
            )}
            <ImportOptions
              choices={form.choices}
              onChange={form.change}
              exchangeName={exchangeName}
              transactionPastDaysMax={integration?.transactionPastDaysMax}
              allowsTransferRetrievals={integration?.allowsTransferRetrievals}
              isEdit={Boolean(edited)}
            />
          </View>
        </VLAvoidKeyboardScrollView>
        {/* What is being sent stays as it is. */}
        {form.isSending && <View style={StyleSheet.absoluteFill} />}
      </View>
      <QRScanerModal
        visible={isScanning}
        dismiss={() => setIsScanning(false)}
        onRead={(scan) => {
          setIsScanning(false);
          form.readQr(scan?.data);
        }}
      />
      <WebViewModal uri={integration?.howToURL ?? ''} visible={howToVisible} onClose={() => setHowToVisible(false)} />
    </SafeAreaScreen>
  );
}

/** Makes, changes and removes the connection to one exchange account. */
export const ExchangeConnectionForm = withRouteParamsAsProps(Form);

const styles = StyleSheet.create({
  all: { flex: 1 },
  info: { marginRight: 25 },
  bar: { position: 'relative' },
  rows: { paddingHorizontal: edge.text, paddingBottom: space[24] },
  remove: { height: 61, justifyContent: 'center' },
});
