import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { VLEvent } from '../../core/analytics/events.ts';
import { selectDotComUrl } from '../../core/config/selectors.ts';
import { DOTCOM_EXCHANGE_INTEGRATION_HOW_TO_GUIDE_PATH } from '../../core/constants.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { appEvents } from '../../shell/open/events.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { ButtonSize, ButtonVariant } from '../../ui/buttons/types.ts';
import { BottomBar } from '../../ui/controls/BottomBar.tsx';
import { LegacyEmptyState } from '../../ui/empty/LegacyEmptyState.tsx';
import { HeaderButton } from '../../ui/headers/HeaderButton.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { i18n } from '../../ui/locale/LocaleManager.ts';
import { showPrompt } from '../../ui/modals/prompt.ts';
import { Divider } from '../../ui/rows/Divider.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useDebouncedCallback } from '../../ui/utils/useDebouncedCallback.ts';
import { withRouteParamsAsProps } from '../../ui/utils/withRouteParamsAsProps.tsx';
import { selectSortedArrayOfConnections } from '../connections/selectors.ts';
import { ExchangeConnectionRow } from './ExchangeConnectionRow.tsx';
import type { ConnectionRoutes } from './types.ts';
import { useConnectionNavigation } from './useConnectionNavigation.ts';
import { WebViewModal } from './WebViewModal.tsx';

function Home({ onSubmit }: NonNullable<ConnectionRoutes['Exchange Connection Home']>) {
  const { color5, text2, text3, theme } = useThemeColors();
  const { acceptLanguageHeaderValue, tLegacy } = useLocale();
  const navigation = useConnectionNavigation();
  const connections = useAppSelector(selectSortedArrayOfConnections);
  const dotComUrl = useAppSelector(selectDotComUrl);
  const [howToVisible, setHowToVisible] = useState(false);

  useEffect(
    () =>
      appEvents.on('newExchangeConnection', () =>
        showPrompt({
          title: i18n.t('establishing_connection'),
          message: i18n.t('establishing_connection_prompt'),
          buttons: [{ text: i18n.t('buttons_ok'), style: 'fill' }],
          options: { icon: 'sync', iconColor: text2, textColor: text2 },
        }),
      ),
    [text2],
  );

  const openGuide = () => {
    AnalyticsLegacy.logEvent(VLEvent.HOW_TO_TAPPED);
    setHowToVisible(true);
  };
  const add = useDebouncedCallback(() => navigation.push('AddConnection', { onSubmit }));

  return (
    <SafeAreaScreen setInsets={{ top: true }}>
      <ScreenHeader
        title={tLegacy('exchange_connection_home_header')}
        rightComponent={
          <HeaderButton
            side="right"
            name="info"
            label={tLegacy('how_to_guide')}
            onPress={openGuide}
            style={styles.info}
          />
        }
      />
      <Divider />
      {connections.length > 0 ? (
        <ScrollView style={styles.all} contentContainerStyle={styles.list}>
          {connections.map((connection) => (
            <View key={connection.id}>
              <ExchangeConnectionRow integration={connection} />
              <Divider />
            </View>
          ))}
        </ScrollView>
      ) : (
        <LegacyEmptyState
          title={
            <>
              <VLText>{`${tLegacy('add_exchange_connection_header')} `}</VLText>
              <VLText role="button" color={color5} onPress={openGuide}>
                {tLegacy('learn_more')}
              </VLText>
            </>
          }
        >
          <VLText textStyle="small" color={text3} textAlign="center" numberOfLines={5}>
            <VLText textStyle="smallBold">{`${tLegacy('account_security')}: `}</VLText>
            {tLegacy('account_security_api')}
          </VLText>
        </LegacyEmptyState>
      )}
      <BottomBar style={styles.bar}>
        <Button size={ButtonSize.small} variant={ButtonVariant.foreground} onPress={add}>
          {tLegacy('add_connection')}
        </Button>
      </BottomBar>
      <WebViewModal
        title={tLegacy('how_to_guide')}
        uri={`${dotComUrl}${DOTCOM_EXCHANGE_INTEGRATION_HOW_TO_GUIDE_PATH}?theme=${theme}`}
        headers={{ 'Accept-Language': acceptLanguageHeaderValue }}
        visible={howToVisible}
        onClose={() => setHowToVisible(false)}
      />
    </SafeAreaScreen>
  );
}

/** The user's exchange accounts, and the way to a new one. */
export const ExchangeConnectionHome = withRouteParamsAsProps(Home);

const styles = StyleSheet.create({
  all: { flex: 1 },
  list: { paddingHorizontal: edge.text },
  info: { marginRight: 25 },
  bar: { position: 'relative' },
});
