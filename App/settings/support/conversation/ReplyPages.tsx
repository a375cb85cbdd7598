import { StackActions, useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { useAppSelector } from '../../../core/store/hooks.ts';
import { TOVRA_REGIONS } from '../../../core/tovraUser/enums.ts';
import { selectTovraRegion } from '../../../core/tovraUser/selectors.ts';
import { type SettingsPages, useSettingsNavigation } from '../../../shell/open/settingsPages.ts';
import { WellInput } from '../../../ui/inputs/WellInput.tsx';
import { useLocale } from '../../../ui/locale/context.ts';
import { FormPage } from '../../../ui/pages/FormPage.tsx';
import { KycPhoto } from '../../../ui/pages/KycPhoto.tsx';
import { KycPhotoCheck } from '../../../ui/pages/KycPhotoCheck.tsx';
import { useStayingTask } from '../../../ui/utils/useStayingTask.ts';
import { useTemporaryFiles } from '../../../ui/utils/useTemporaryFiles.ts';
import { KycVideo } from '../video/KycVideo.tsx';
import { KycVideoCheck } from '../video/KycVideoCheck.tsx';
import { useConversation } from './useConversation.ts';

const useParams = <Page extends keyof SettingsPages>() => useRoute().params as NonNullable<SettingsPages[Page]>;

/** Sends a reply, and goes back to the conversation that then shows it. */
function useReply(id: number | string) {
  const { reply } = useConversation(id);
  const navigation = useNavigation();
  const { isRunning, run } = useStayingTask();
  const send = async (letter: Parameters<typeof reply>[0]) => {
    const isSent = await run(() => reply(letter));
    // It may be one that cannot be left: its own parameters say so.
    if (isSent) navigation.dispatch(StackActions.popTo('SupportTicketMessages', { id }, { merge: true }));
  };
  return [send, isRunning] as const;
}

export function SupportTicketReply() {
  const { t } = useLocale();
  const { id } = useParams<'SupportTicketReply'>();
  const [text, setText] = useState('');
  const [send, isSending] = useReply(id);
  return (
    <FormPage
      header={{ showDismiss: false }}
      heading={t('reply')}
      button={{ children: t('send'), loading: isSending, onPress: () => void send({ message: text }) }}
    >
      <WellInput autoFocus multiline maxLength={2000} placeholder={t('message')} value={text} onChangeText={setText} />
    </FormPage>
  );
}

/** Whoever comes back from the check takes another one: the camera begins anew. */
export function SupportTicketReplyDoc() {
  const { id } = useParams<'SupportTicketReplyDoc'>();
  const { navigate } = useSettingsNavigation();
  if (!useIsFocused()) return null;
  return (
    <KycPhoto
      allowVideoContent
      photoName={String(new Date()).replace(/\s/g, '-')}
      textTranslationKey="placeTheDocumentWithinFrame"
      onChange={(file) => navigate('SupportTicketReplyDocCheck', { id, file })}
    />
  );
}

export function SupportTicketReplyDocCheck() {
  const { id, file } = useParams<'SupportTicketReplyDocCheck'>();
  const { goBack } = useSettingsNavigation();
  const [send, isSending] = useReply(id);
  useTemporaryFiles({ file });
  return (
    <KycPhotoCheck
      imageUri={file.uri}
      video={file.type.includes('video')}
      buttonTextTranslationKey="submit"
      loading={isSending}
      onRetakePhoto={goBack}
      onNext={() => void send({ message: ' ', supportFile: file })}
    />
  );
}

export function SupportTicketReplyVideo() {
  const { t } = useLocale();
  const { id } = useParams<'SupportTicketReplyVideo'>();
  const { navigate } = useSettingsNavigation();
  const isInternational = useAppSelector(selectTovraRegion) === TOVRA_REGIONS.TOVRA_COM;
  if (!useIsFocused()) return null;
  return (
    <KycVideo
      photoName="kycWireVideo"
      videoMessageText={t('wireTransfers.video.videoTextUpdated.v2', {
        tenant: isInternational ? 'Tovra' : 'Tovra US',
      })}
      onChange={(file) => navigate('SupportTicketReplyVideoCheck', { id, file })}
    />
  );
}

export function SupportTicketReplyVideoCheck() {
  const { id, file } = useParams<'SupportTicketReplyVideoCheck'>();
  const { goBack } = useSettingsNavigation();
  const [send, isSending] = useReply(id);
  useTemporaryFiles({ file });
  return (
    <KycVideoCheck
      videoUri={file.uri}
      buttonTextTranslationKey="submit"
      loading={isSending}
      onRetakePhoto={goBack}
      onNext={() => void send({ message: ' ', supportFile: file })}
    />
  );
}
