import { SectionList, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { useAppSelector } from '../../../core/store/hooks.ts';
import { RefreshControl } from '../../../device/RefreshControl';
import { useSettingsNavigation } from '../../../shell/open/settingsPages.ts';
import { Touchable } from '../../../ui/buttons/Touchable.tsx';
import { EmptyList } from '../../../ui/empty/EmptyList.tsx';
import { HistorySkeleton } from '../../../ui/empty/HistorySkeleton.tsx';
import { ScreenHeader } from '../../../ui/headers/ScreenHeader.tsx';
import { Icon } from '../../../ui/icons/Icon.tsx';
import { useLocale } from '../../../ui/locale/context.ts';
import { createRowStyles, GenericRow, type GenericRowProps } from '../../../ui/rows/GenericRow.tsx';
import { RowTexts } from '../../../ui/rows/RowTexts.tsx';
import { SafeAreaScreen } from '../../../ui/screens/SafeAreaScreen.tsx';
import { VLText } from '../../../ui/text/VLText.tsx';
import { isSmall } from '../../../ui/theme/screen.ts';
import { edge, space } from '../../../ui/theme/space.ts';
import { useThemeColors } from '../../../ui/theme/useThemeColors.ts';
import { useThemedStyles } from '../../../ui/theme/useThemedStyles.ts';
import { usePersonalLoad } from '../../../ui/utils/usePersonalLoad.ts';
import { getSupportTickets } from '../actions.ts';
import { selectSupportTickets, selectWriter } from '../selectors.ts';
import { type SupportTicket, TovraSupportTicketStatus } from '../types.ts';

const { CLOSED, PENDING } = TovraSupportTicketStatus;

/** All that the user has written to the support desk about. */
export function SupportTickets() {
  const { t } = useLocale();
  const [{ inset }, { color8, foreground, text2 }] = useThemedStyles(createRowStyles);
  const { navigate } = useSettingsNavigation();
  const isKnownToDesk = useAppSelector(selectWriter) !== null;
  const tickets = Object.values(useAppSelector(selectSupportTickets));
  const { isRefreshing, refresh, ...state } = usePersonalLoad(() => [getSupportTickets()], selectWriter);
  const sections = [
    { title: undefined, data: tickets.filter(({ status }) => status !== CLOSED) },
    { title: 'support.closedTickets', data: tickets.filter(({ status }) => status === CLOSED) },
  ].filter(({ data }) => data.length);
  const open = ({ id }: SupportTicket) => navigate('SupportTicketMessages', { id });
  return (
    <SafeAreaScreen>
      <ScreenHeader title={t('support.ticekts')} />
      <SectionList
        sections={sections}
        keyExtractor={({ id }) => String(id)}
        stickySectionHeadersEnabled={false}
        refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} tintColor={foreground} />}
        renderSectionHeader={({ section: { title } }) =>
          title ? (
            <VLText role="heading" textStyle="H5" color={foreground} style={[inset, styles.heading]}>
              {t(title)}
            </VLText>
          ) : null
        }
        renderItem={({ item: ticket }) =>
          ticket.status === CLOSED ? (
            <Touchable onPress={() => open(ticket)} style={[inset, styles.closed]}>
              <VLText textStyle="small" color={text2} numberOfLines={1} style={styles.text}>
                {ticket.title}
              </VLText>
              <Icon flush="right" name="Next" size={isSmall() ? 20 : 24} color={text2} />
            </Touchable>
          ) : (
            <SupportTicketRow
              text={ticket.title}
              subText={t(ticket.status === PENDING ? 'support.tovraRespondedPleaseReview' : 'open')}
              subtextStyle={{ color: ticket.status === PENDING ? color8 : text2 }}
              onPress={() => open(ticket)}
            />
          )
        }
        ListEmptyComponent={
          <EmptyList {...state} skeleton={<HistorySkeleton />}>
            {isKnownToDesk && <SupportTicketsEmptyState />}
          </EmptyList>
        }
        contentContainerStyle={styles.list}
      />
    </SafeAreaScreen>
  );
}

interface RowProps extends GenericRowProps {
  text: string;
  subText?: string;
  subtextStyle?: StyleProp<TextStyle>;
}

export function SupportTicketRow({ text, subText, subtextStyle, ...row }: RowProps) {
  const { text2 } = useThemeColors();
  return (
    <GenericRow
      border="bottom"
      iconAction={<Icon flush="right" name="Next" size={isSmall() ? 20 : 24} color={text2} />}
      {...row}
    >
      <RowTexts text={text} subText={subText} style={subtextStyle} />
    </GenericRow>
  );
}

export function SupportTicketsEmptyState() {
  const { t } = useLocale();
  const { foreground, text2 } = useThemeColors();
  return (
    <View style={styles.empty}>
      <VLText textStyle="H4" color={foreground}>
        {t('support.noSupportTickets')}
      </VLText>
      <VLText textStyle="p" color={text2}>
        {t('support.onceYouSubmitSupportTicketsTheyWillAppearHere')}
      </VLText>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { paddingBottom: space[24] },
  heading: { marginTop: space[24], marginBottom: space[8] },
  closed: { height: 48, flexDirection: 'row', alignItems: 'center', gap: space[12] },
  text: { flex: 1 },
  empty: { marginTop: space[24], marginHorizontal: edge.text, gap: space[8] },
});
