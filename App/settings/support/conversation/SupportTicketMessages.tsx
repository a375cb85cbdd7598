import { useRoute } from '@react-navigation/native';
import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, TextInput, View } from 'react-native';
import { lookUp } from '../../../core/data.ts';
import { useAppDispatch, useAppSelector } from '../../../core/store/hooks.ts';
import { RefreshControl } from '../../../device/RefreshControl';
import { CameraPermissionPromptModal } from '../../../shell/open/CameraPermissionPromptModal.tsx';
import { type SettingsPages, useSettingsNavigation } from '../../../shell/open/settingsPages.ts';
import { CompactButton } from '../../../ui/buttons/CompactButton.tsx';
import { Touchable } from '../../../ui/buttons/Touchable.tsx';
import { ScreenHeader } from '../../../ui/headers/ScreenHeader.tsx';
import { Icon } from '../../../ui/icons/Icon.tsx';
import { inputText } from '../../../ui/inputs/inputText.ts';
import { useLocale } from '../../../ui/locale/context.ts';
import { SafeAreaScreen } from '../../../ui/screens/SafeAreaScreen.tsx';
import { VLText } from '../../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../../ui/theme/palettes.ts';
import { edge, radius, space } from '../../../ui/theme/space.ts';
import { useThemedStyles } from '../../../ui/theme/useThemedStyles.ts';
import { Portal } from '../../../ui/utils/Portal.tsx';
import { useAsyncCallbackWithLock } from '../../../ui/utils/useAsyncCallbackWithLock.ts';
import { useModalState } from '../../../ui/utils/useModalState.ts';
import { VRKeyboardAvoidingView } from '../../../ui/utils/VRKeyboardAvoidingView.tsx';
import { getSupportTicketMessages, sendSupportTicketMessage, updateSupportTicketStatus } from '../actions.ts';
import { selectMessagesByTicketIdMap, selectSupportTickets } from '../selectors.ts';
import { TovraSupportCategoryTranslationMap, TovraSupportTicketStatus } from '../types.ts';
import { SupportMessage } from './SupportMessage.tsx';

const { CLOSED, OPEN } = TovraSupportTicketStatus;
/** The desk opens such a ticket when it wants to see who wires money. */
const VIDEO_TITLE = 'Video upload';

/** What the user and the support desk have written to each other about one matter. */
export function SupportTicketMessages() {
  const [styles, colors] = useThemedStyles(createStyles);
  const { t } = useLocale();
  const { id, disableDismiss = false } = useRoute().params as SettingsPages['SupportTicketMessages'];
  const dispatch = useAppDispatch();
  const ticket = useAppSelector((state) => selectSupportTickets(state)[id]);
  const messages = useAppSelector((state) => selectMessagesByTicketIdMap(state)[id]);
  const list = useRef<ComponentRef<typeof ScrollView>>(null);
  const [isRefreshing, setIsRefreshing] = useState(false);
  useEffect(() => {
    dispatch(getSupportTicketMessages(id));
  }, [dispatch, id]);
  const refresh = async () => {
    setIsRefreshing(true);
    await dispatch(getSupportTicketMessages(id));
    setIsRefreshing(false);
  };
  const showNewest = () => list.current?.scrollToEnd({ animated: false });
  const isClosed = ticket?.status === CLOSED;
  const changeStatus = useAsyncCallbackWithLock(async () => {
    if (ticket) await dispatch(updateSupportTicketStatus(id, isClosed ? OPEN : CLOSED));
  });
  const category =
    ticket?.category && t(lookUp(TovraSupportCategoryTranslationMap, ticket.category) ?? ticket.category);
  return (
    <SafeAreaScreen>
      <ScreenHeader showBackArrow={!disableDismiss} />
      <VRKeyboardAvoidingView style={styles.all}>
        <View style={styles.top}>
          <VLText role="heading" textStyle="H5" color={colors.foreground} numberOfLines={2} style={styles.all}>
            {ticket?.title}
          </VLText>
          <CompactButton onPress={changeStatus}>
            {t(isClosed ? 'support.reopenTicket' : 'support.closeTicket')}
          </CompactButton>
        </View>
        <VLText textStyle="small" color={colors.text2} style={styles.category}>
          {[category, `#${id}`].filter(Boolean).join(' ')}
        </VLText>
        <ScrollView
          ref={list}
          // From the top, with the newest kept in sight: a list that is drawn from below stands on its head in browsers.
          onContentSizeChange={showNewest}
          // The keyboard takes its place from the list.
          onLayout={showNewest}
          refreshControl={
            <RefreshControl refreshing={isRefreshing} onRefresh={refresh} tintColor={colors.foreground} />
          }
          contentContainerStyle={styles.messages}
        >
          {[...(messages ?? [])].reverse().map((message) => (
            <SupportMessage key={message.id} message={message} />
          ))}
        </ScrollView>
        {!isClosed && <ReplyBox id={id} isVideo={ticket?.title === VIDEO_TITLE} />}
      </VRKeyboardAvoidingView>
    </SafeAreaScreen>
  );
}

function ReplyBox({ id, isVideo }: { id: number | string; isVideo: boolean }) {
  const [styles, colors] = useThemedStyles(createStyles);
  const { t } = useLocale();
  const { navigate } = useSettingsNavigation();
  const dispatch = useAppDispatch();
  const [text, setText] = useState('');
  const [isSending, setIsSending] = useState(false);
  const [isAsking, ask, stopAsking] = useModalState();
  const send = useAsyncCallbackWithLock(async () => {
    if (!text) return;
    setIsSending(true);
    const { error } = await dispatch(sendSupportTicketMessage({ id, message: text }));
    if (!error) {
      await dispatch(getSupportTicketMessages(id));
      // What was typed meanwhile stays.
      setText((current) => (current.startsWith(text) ? current.slice(text.length).trimStart() : current));
    }
    setIsSending(false);
  });
  const isReady = !!text && !isSending;
  return (
    <View style={styles.reply}>
      <TextInput
        multiline
        autoCorrect={false}
        aria-label={t('message')}
        placeholder={t('message')}
        placeholderTextColor={colors.text2}
        value={text}
        onChangeText={setText}
        style={[inputText('p'), styles.field]}
      />
      <Touchable aria-label={t('support.selectDocument')} onPress={ask} style={styles.button}>
        <Icon name="Attach" size={24} color={colors.foreground} />
      </Touchable>
      <Touchable
        aria-label={t('send')}
        disabled={!isReady}
        onPress={send}
        style={[styles.button, !isReady && styles.dimmed]}
      >
        <Icon name="arrow_right" size={24} color={colors.foreground} />
      </Touchable>
      <Portal>
        <CameraPermissionPromptModal
          visible={isAsking}
          dismiss={stopAsking}
          onComplete={() => navigate(isVideo ? 'SupportTicketReplyVideo' : 'SupportTicketReplyDoc', { id })}
        />
      </Portal>
    </View>
  );
}

const createStyles = ({ foreground, rules }: ThemeColors) =>
  StyleSheet.create({
    all: { flex: 1 },
    top: { flexDirection: 'row', alignItems: 'center', gap: space[12], marginHorizontal: edge.text },
    category: { marginTop: space[4], marginHorizontal: edge.text },
    messages: { flexGrow: 1, justifyContent: 'flex-end', gap: space[16], padding: space[16] },
    reply: { flexDirection: 'row', alignItems: 'flex-end', gap: space[4], margin: space[16] },
    field: {
      flex: 1,
      minHeight: 44,
      maxHeight: 132,
      paddingHorizontal: space[16],
      paddingVertical: space[12],
      borderRadius: radius.card,
      color: foreground,
      backgroundColor: rules,
    },
    button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
    dimmed: { opacity: 0.4 },
  });
