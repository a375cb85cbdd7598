import { useRoute } from '@react-navigation/native';
import { type ComponentRef, useRef, useState } from 'react';
import { ScrollView, StyleSheet, TextInput, View } from 'react-native';
import { lookUp } from '../../../core/data.ts';
import { useAppDispatch, useAppSelector } from '../../../core/store/hooks.ts';
import type { RootState } from '../../../core/store/rootReducer.ts';
import { RefreshControl } from '../../../device/RefreshControl';
import { CameraPermissionPromptModal } from '../../../shell/open/CameraPermissionPromptModal.tsx';
import { type SettingsPages, useSettingsNavigation } from '../../../shell/open/settingsPages.ts';
import { showUnsent } from '../../../shell/open/showUnsent.ts';
import { CompactButton } from '../../../ui/buttons/CompactButton.tsx';
import { IconButton } from '../../../ui/buttons/IconButton.tsx';
import { EmptyList } from '../../../ui/empty/EmptyList.tsx';
import { ScreenHeader } from '../../../ui/headers/ScreenHeader.tsx';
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
import { usePersonalLoad } from '../../../ui/utils/usePersonalLoad.ts';
import { VRKeyboardAvoidingView } from '../../../ui/utils/VRKeyboardAvoidingView.tsx';
import { updateSupportTicketStatus } from '../actions.ts';
import { selectMessagesByTicketIdMap, selectSupportTickets, selectWriter } from '../selectors.ts';
import { TovraSupportCategoryTranslationMap, TovraSupportTicketStatus } from '../types.ts';
import { SupportMessage } from './SupportMessage.tsx';
import { useConversation } from './useConversation.ts';

const { CLOSED, OPEN } = TovraSupportTicketStatus;
/** The desk opens such a ticket when it wants to see who wires money. */
const VIDEO_TITLE = 'Video upload';

/** Whoever is not known to the desk hears that from it. */
const selectReader = (state: RootState) => selectWriter(state) ?? 'stranger';

/** What the user and the support desk have written to each other about one matter. */
export function SupportTicketMessages() {
  const params = useRoute().params as SettingsPages['SupportTicketMessages'];
  // A link may lead from one to another.
  return <Conversation key={params.id} {...params} />;
}

function Conversation({ id, disableDismiss = false }: SettingsPages['SupportTicketMessages']) {
  const [styles, colors] = useThemedStyles(createStyles);
  const { t } = useLocale();
  const dispatch = useAppDispatch();
  const ticket = useAppSelector((state) => selectSupportTickets(state)[id]);
  const messages = useAppSelector((state) => selectMessagesByTicketIdMap(state)[id]);
  const list = useRef<ComponentRef<typeof ScrollView>>(null);
  const { load, reply } = useConversation(id);
  const { isRefreshing, refresh, ...state } = usePersonalLoad(() => [load], selectReader);
  const showNewest = () => list.current?.scrollToEnd({ animated: false });
  const isClosed = ticket?.status === CLOSED;
  const changeStatus = useAsyncCallbackWithLock(async () => {
    if (!ticket) return;
    const answer = await dispatch(updateSupportTicketStatus(id, isClosed ? OPEN : CLOSED));
    if (answer.error) dispatch(showUnsent(answer));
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
          {messages?.length ? (
            [...messages].reverse().map((message) => <SupportMessage key={message.id} message={message} />)
          ) : (
            <EmptyList {...state} skeleton={null} inset={edge.text - space[16]}>
              {null}
            </EmptyList>
          )}
        </ScrollView>
        {!isClosed && <ReplyBox id={id} reply={reply} isVideo={ticket?.title === VIDEO_TITLE} />}
      </VRKeyboardAvoidingView>
    </SafeAreaScreen>
  );
}

interface ReplyBoxProps {
  id: number | string;
  reply: ReturnType<typeof useConversation>['reply'];
  isVideo: boolean;
}

function ReplyBox({ id, reply, isVideo }: ReplyBoxProps) {
  const [styles, colors] = useThemedStyles(createStyles);
  const { t } = useLocale();
  const { navigate } = useSettingsNavigation();
  const [text, setText] = useState('');
  const [isSending, setIsSending] = useState(false);
  const [isAsking, ask, stopAsking] = useModalState();
  const send = useAsyncCallbackWithLock(async () => {
    if (!text) return;
    setIsSending(true);
    const isSent = await reply({ message: text });
    // What was typed meanwhile stays.
    if (isSent) setText((current) => (current.startsWith(text) ? current.slice(text.length).trimStart() : current));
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
      <IconButton name="Attach" variant="foreground" aria-label={t('support.selectDocument')} onPress={ask} />
      <IconButton
        name="arrow_right"
        variant={isReady ? 'foreground' : 'dimmedForeground'}
        aria-label={t('send')}
        disabled={!isReady}
        onPress={send}
      />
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

const createStyles = ({ foreground, rules }: ThemeColors, small: boolean) =>
  StyleSheet.create({
    all: { flex: 1 },
    top: { flexDirection: 'row', alignItems: 'center', gap: space[12], marginHorizontal: edge.text },
    category: { marginTop: space[4], marginHorizontal: edge.text },
    messages: { flexGrow: 1, justifyContent: 'flex-end', gap: space[16], padding: space[16] },
    reply: { flexDirection: 'row', alignItems: 'flex-end', gap: space[8], margin: space[16] },
    field: {
      flex: 1,
      // As high as the buttons beside it.
      minHeight: small ? 44 : 48,
      maxHeight: 132,
      paddingHorizontal: space[16],
      paddingVertical: space[12],
      borderRadius: radius.card,
      color: foreground,
      backgroundColor: rules,
    },
  });
