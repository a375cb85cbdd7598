import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useHelpCenterUrl } from '../../core/region/gates.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { selectSupportAuthenticated } from '../../core/tovraUser/selectors.ts';
import { useOpenUrlInAppBrowser } from '../../shell/open/browser.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { BottomModal } from '../../ui/modals/BottomModal.tsx';
import { SettingsModalChevronRow } from '../../ui/modals/SettingsModalChevronRow.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useInsets } from '../../ui/theme/useInsets.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { updatePostSupportAuthIntent } from './actions.ts';

/** Help to read, and people to write to. */
export function SupportModal({ visible, dismiss }: { visible: boolean; dismiss: () => void }) {
  const { t } = useLocale();
  const { foreground } = useThemeColors();
  const { bottom } = useInsets();
  const { dispatch, getState } = useAppStore();
  const openHelp = useOpenUrlInAppBrowser(useHelpCenterUrl());
  const next = useRef<() => void>(undefined);
  const leaveFor = (go: () => void) => () => {
    next.current = go;
    dismiss();
  };
  const goOn = () => {
    next.current?.();
    next.current = undefined;
  };
  /** Who is known to the desk goes straight on; everybody else proves an address first. */
  const go = (type: 'CREATE' | 'READ', open: () => void) => () => {
    if (selectSupportAuthenticated(getState())) return open();
    dispatch(updatePostSupportAuthIntent({ type }));
    mainNav.navigate('SupportAuthenticationStack');
  };
  return (
    <BottomModal show={visible} dismiss={dismiss} onModalHide={goOn} label={t('account.support')}>
      <VLText role="heading" textStyle="H4" color={foreground} style={styles.title}>
        {t('account.support')}
      </VLText>
      <View style={{ paddingBottom: bottom + space[16] }}>
        <SettingsModalChevronRow iconName="Help" text={t('support.visitHelpCenter')} onPress={leaveFor(openHelp)} />
        <SettingsModalChevronRow
          iconName="AddTicket"
          text={t('contactSupport')}
          onPress={leaveFor(go('CREATE', () => mainNav.navigate('NewSupportTicketStack')))}
        />
        <SettingsModalChevronRow
          iconName="AllTickets"
          text={t('support.conversations')}
          onPress={leaveFor(
            go('READ', () => mainNav.navigate('Modal_SettingsStack', { screen: 'SupportTickets', initial: false })),
          )}
        />
      </View>
    </BottomModal>
  );
}

const styles = StyleSheet.create({ title: { marginHorizontal: edge.text, marginBottom: space[16] } });
