/*
 * Shows the row of actions under a signal: share, translate, edit and report. The translation
 * itself is not kept here: `translate` fetches it and hands it to the parent, which stores it and
 * answers through `useTranslation`; only the waiting and the failure are local state. The flag
 * either opens the report modal or takes an earlier report back, depending on the signal's rating.
 * Above the row stands the mark of the translation provider or the message of a failed attempt,
 * never both.
 */
import { memo, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { selectDotComUrl } from '../../core/config/selectors.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { shareText } from '../../device/share.ts';
import { TranslationProviderMark } from '../../images/TranslationProviderMark.tsx';
import { showVLBanner } from '../../ui/banners/banner.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import type { GlyphName } from '../../ui/icons/glyphs.ts';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { isSmall } from '../../ui/theme/screen.ts';
import { heights, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { Portal } from '../../ui/utils/Portal.tsx';
import { selectPollById } from '../polls/selectors.ts';
import { updateSignalRating } from '../signals/actions.ts';
import type { RichTextRun } from '../signals/richText.ts';
import type { Signal } from '../signals/types.ts';
import { selectCanAuthenticatedUserEditSignalByIdThunk } from '../signalTeams/selectors.ts';
import { ReportSignalModal } from './ReportSignalModal.tsx';
import { getShareMessage } from './shareMessage.ts';
import { type SignalTranslation, translateSignal } from './translateSignal.ts';
import type { LogSignalTapEvent, SignalNavigation } from './types.ts';

interface Props {
  item: Signal;
  navigation: SignalNavigation;
  logSignalTapEvent: LogSignalTapEvent;
  transformedRichTextWithTranslations: RichTextRun[];
  /** The translated text is shown. */
  useTranslation: boolean;
  /**
   * Must store the translation and also switch it on: after a success the footer does not call
   * `onUseTranslationChange`.
   */
  onTranslateComplete: (translation: SignalTranslation) => void;
  onUseTranslationChange: (useTranslation: boolean) => void;
  /** A picture stands above. */
  spacingForImage: boolean;
}

/** What can be done with a signal. */
export const SignalFooter = memo(function SignalFooter({
  item,
  navigation,
  logSignalTapEvent,
  transformedRichTextWithTranslations,
  useTranslation,
  onTranslateComplete,
  onUseTranslationChange,
  spacingForImage,
}: Props) {
  const { dispatch, getState } = useAppStore();
  const { appLanguage, tLegacy } = useLocale();
  const { down, text2, text3 } = useThemeColors();
  const { id, rating } = item;
  const teamId = item.attributedAuthor?.signalTeam?.id;
  // The inner function is called inside the selector, so what the hook compares is the answer, not
  // a function. A signal without an author or team is asked about with an undefined `teamId`.
  const canEdit = useAppSelector((state) => selectCanAuthenticatedUserEditSignalByIdThunk(state)(id, teamId));
  const showTranslateButton = appLanguage !== 'en';
  const [loadingTranslation, setLoadingTranslation] = useState(false);
  const [translationError, setTranslationError] = useState(false);
  const [modalVisible, setModalVisible] = useState(false);

  const share = () => {
    logSignalTapEvent({ eventName: 'Signal Share Tapped', contentType: 'share' });
    // The tap is logged at once, the share sheet comes 300 ms later. The message is built only
    // then, with the address read from the store at that moment but with the signal as it was at
    // the tap.
    setTimeout(() => void shareText(getShareMessage(item, selectDotComUrl(getState()))), 300);
  };

  const translate = async () => {
    // While the translation is shown, a tap only goes back to the original. The next one calls
    // `translateSignal` again, with runs that already carry their translations.
    if (useTranslation) return onUseTranslationChange(false);
    setLoadingTranslation(true);
    // Read at the tap rather than through a hook, so changes to the poll do not redraw the footer.
    const poll = selectPollById(getState())(item.pollId);
    const translation = await translateSignal(transformedRichTextWithTranslations, poll, appLanguage);
    if (translation) {
      onTranslateComplete(translation);
    } else {
      showVLBanner({ message: tLegacy('translation_unavailable') });
      onUseTranslationChange(false);
    }
    // Each finished attempt sets this anew: a failure keeps its message above the row until a
    // later attempt succeeds.
    setTranslationError(!translation);
    setLoadingTranslation(false);
  };

  // Either reason is enough, and a signal without a rating is not flagged.
  const isFlagged = !!(rating?.shilling || rating?.factuallyIncorrect);
  const flag = () => {
    // Both flags are sent as false, so it does not matter which reason was given: `{ shilling:
    // true }` is undone just like `{ factuallyIncorrect: true }`. No modal asks first.
    if (isFlagged) void dispatch(updateSignalRating({ id, factuallyIncorrect: false, shilling: false }));
    else setModalVisible(true);
  };

  // The translate label goes by the loading state first and by `useTranslation` second. The report
  // modal is mounted only while it is open, which is why its `visible` can be constant.
  return (
    <View>
      {useTranslation ? (
        <View style={styles.attribution}>
          <VLText textStyle="xs" color={text2}>
            {tLegacy('translated_by')}
          </VLText>
          <TranslationProviderMark />
        </View>
      ) : (
        translationError && (
          <VLText textStyle="xs" color={down} style={styles.attribution}>
            {tLegacy('translation_unavailable')}
          </VLText>
        )
      )}
      <View style={[styles.row, spacingForImage && styles.underImage]}>
        <Action
          icon={Platform.OS === 'android' ? 'shareAndroid' : 'shareiOS'}
          text={tLegacy('share')}
          // What translates needs the room.
          isTextHidden={isSmall()}
          color={text3}
          onPress={share}
        />
        {showTranslateButton && (
          <Action
            icon="GoogleTranslate"
            text={tLegacy(loadingTranslation ? 'translating' : useTranslation ? 'see_original' : 'translate')}
            color={text3}
            onPress={translate}
          />
        )}
        <View style={styles.end}>
          {canEdit && (
            <Touchable
              aria-label={tLegacy('edit')}
              onPress={() => navigation.navigate('Modal_ComposeSignalStack', { signalId: id })}
              style={styles.icon}
            >
              <Icon name="edit" size={20} color={text3} />
            </Touchable>
          )}
          <Touchable
            aria-label={tLegacy('report_signal')}
            aria-selected={isFlagged}
            onPress={flag}
            style={[styles.icon, styles.last]}
          >
            <Icon name="flag" size={20} flush="right" color={isFlagged ? down : text3} />
          </Touchable>
        </View>
      </View>
      {modalVisible && (
        <Portal>
          <ReportSignalModal visible id={id} _handleCloseModal={() => setModalVisible(false)} />
        </Portal>
      )}
    </View>
  );
});

interface ActionProps {
  icon: GlyphName;
  text: string;
  /**
   * Hides the word only from view: `text` remains the label for screen readers.
   */
  isTextHidden?: boolean;
  color: string;
  onPress: () => void;
}

function Action({ icon, text, isTextHidden, color, onPress }: ActionProps) {
  return (
    <Touchable aria-label={text} onPress={onPress} style={[styles.action, isTextHidden && styles.iconAlone]}>
      <Icon name={icon} size={20} color={color} flush="left" />
      {!isTextHidden && (
        <VLText textStyle="small" color={color} numberOfLines={1} style={styles.text}>
          {text}
        </VLText>
      )}
    </Touchable>
  );
}

/**
 * Labels differ in length by language but must fit one row: actions with text shrink and cut it,
 * an icon alone keeps its size, and `end` takes the room left over, which pushes edit and report
 * to the right.
 */
const styles = StyleSheet.create({
  attribution: { flexDirection: 'row', alignItems: 'center', gap: space[4], paddingTop: space[8] },
  row: { height: heights.touch, flexDirection: 'row', alignItems: 'center', gap: space[12] },
  underImage: { height: 50 },
  text: { flexShrink: 1 },
  action: { height: '100%', flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: space[4] },
  iconAlone: { flexShrink: 0 },
  end: { flexGrow: 1, height: '100%', flexDirection: 'row', justifyContent: 'flex-end' },
  icon: { width: heights.touch, height: '100%', alignItems: 'center', justifyContent: 'center' },
  // All of its width can be touched, and its line ends with those above it.
  last: { alignItems: 'flex-end' },
});
