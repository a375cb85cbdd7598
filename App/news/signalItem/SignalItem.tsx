/*
 * Puts together one signal: logo, header, text, poll or link preview, and footer. The state of the
 * translation lives here: the footer fetches one and reports it back, and text, poll and footer
 * then get it as props. Text, poll, preview and footer share one `logSignalTapEvent`, which adds
 * the signal's own properties to what each of them reports.
 */
import { useNavigation } from '@react-navigation/native';
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { selectIosPreferSafariReaderView } from '../../core/appSettings/selectors.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { getSignalLogo } from '../signals/entities.ts';
import type { Signal } from '../signals/types.ts';
import { LinkPreviewCard } from './LinkPreviewCard.tsx';
import { getLinkPreview, hasLinkPicture } from './linkPreview.ts';
import { openUrlWithUniversalLinkSupport } from './openUrlWithUniversalLinkSupport.ts';
import { RichText } from './RichText.tsx';
import { SignalFooter } from './SignalFooter.tsx';
import { SignalHeader } from './SignalHeader.tsx';
import { SignalLogo } from './SignalLogo.tsx';
import { SignalPoll } from './SignalPoll.tsx';
import { getSignalEventProperties } from './signalEvent.ts';
import type { SignalTranslation } from './translateSignal.ts';
import type { LogSignalTapEvent, SignalNavigation } from './types.ts';

interface Props {
  item: Signal;
  /** The page on which it stands. */
  analyticsSourceKey: string;
  enableNavigateToCoinView?: boolean;
  /** Unless given, that of the screen around it. */
  navigation?: SignalNavigation;
  /** From the side of the screen; unless given, that of the coin view. */
  inset?: number;
}

/** One signal with all that belongs to it. A list may hand it another one: nothing of the last stays. */
export const SignalItem = memo(function SignalItem(props: Props) {
  // A changed id mounts a new Content, the footer and its waiting state included. The same id with
  // new data keeps its state, which is why the text is compared further down.
  return <Content key={props.item.id} {...props} />;
});

function Content({
  item,
  analyticsSourceKey,
  enableNavigateToCoinView = false,
  navigation: given,
  inset = edge.coin,
}: Props) {
  // Called even when a navigation is given, since hooks may not depend on a condition.
  const around = useNavigation<SignalNavigation>();
  const navigation = given ?? around;
  const { background, foreground, theme } = useThemeColors();
  const safariReaderMode = useAppSelector(selectIosPreferSafariReaderView);
  const [useTranslation, setUseTranslation] = useState(false);
  // `of` is the original text from which the translation was made.
  const [translation, setTranslation] = useState<SignalTranslation & { of: string }>();
  // An author may change the text: what was translated before is no translation of it.
  const current = translation?.of === item.text ? translation : undefined;
  // Both are needed, because an edit leaves `useTranslation` true. Say the text "A" was translated
  // and becomes "B": `of` no longer matches, `current` is undefined, and the original is shown
  // until it is translated again.
  const isTranslated = useTranslation && !!current;
  // The stored runs hold the original beside the translation, so they serve for both; `translate`
  // decides which of the two is drawn.
  const body = current?.transformedRichTextWithTranslations ?? item.transformedRichText;
  // A signal with a poll gets no link preview, even if its text has a link.
  const preview = item.pollId ? undefined : getLinkPreview(item);
  const logo = getSignalLogo(item, theme) ?? item.attributedAuthor?.signalTeam?.coin?.logoLight?.cdnUrl;

  // `extraData` comes last and so wins over the other properties. A tap that names no address is
  // logged with that of the preview, or with an empty one.
  const logSignalTapEvent: LogSignalTapEvent = ({ eventName, contentType, extraData, url }) =>
    AnalyticsLegacy.logEvent(eventName, {
      ...getSignalEventProperties(item, analyticsSourceKey),
      'Content Type': contentType,
      'Link URL': url ?? preview?.url ?? '',
      ...extraData,
    });
  const openPreview = () => {
    if (!preview) return;
    const { url } = preview;
    logSignalTapEvent({ eventName: 'Signal Content Tapped', contentType: 'link', url });
    const colors = { uiWebviewTintColor: foreground, uiWebviewBackground: background };
    void openUrlWithUniversalLinkSupport({ url, navigation, safariReaderMode, ...colors });
  };

  const place = { navigation, enableNavigateToCoinView };
  const taps = { navigation, logSignalTapEvent };
  return (
    <View role="article" style={[styles.row, { paddingHorizontal: inset }]}>
      <SignalLogo signal={item} {...place} />
      <View style={styles.column}>
        <SignalHeader signal={item} {...place} />
        <RichText transformedRichText={body} translate={isTranslated} {...taps} />
        {item.pollId && (
          <SignalPoll
            pollId={item.pollId}
            translate={isTranslated}
            translatedRichText={current?.transformedPollRichTextWithTranslations}
            translatedPollChoices={current?.pollChoicesWithTranslations}
            {...taps}
          />
        )}
        {preview && <LinkPreviewCard preview={preview} logo={logo} onPress={openPreview} />}
        <SignalFooter
          item={item}
          transformedRichTextWithTranslations={body}
          useTranslation={isTranslated}
          onTranslateComplete={(found) => {
            // `item` is the one from the render in which the footer was tapped. If the text
            // changes while the request runs, `of` still gets the old text, and the late
            // translation is not shown for the new one.
            setTranslation({ ...found, of: item.text });
            setUseTranslation(true);
          }}
          onUseTranslationChange={setUseTranslation}
          spacingForImage={hasLinkPicture(item)}
          {...taps}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space[12], paddingTop: space[16] },
  column: { flex: 1, gap: space[8] },
});
