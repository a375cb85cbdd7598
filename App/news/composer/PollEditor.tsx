/*
 * Renders the poll section of the composer: a heading with a close button, the question, the shown
 * choices and the duration row. It keeps no state of its own: texts, counts and focus come from
 * the draft, and edits go back through change as partial drafts. For the choices, getChoiceAction
 * decides whether a button adds or removes, and removeChoice shifts the texts. A draft with a
 * pollId passes disabled down to the inputs and the duration row.
 */
import { StyleSheet, View } from 'react-native';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, radius, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { type Draft, getChoiceAction, isPollComplete, removeChoice } from './draft.ts';
import { PollChoiceInput } from './PollChoiceInput.tsx';
import { PollDurationRow } from './PollDurationRow.tsx';
import { PollQuestionInput } from './PollQuestionInput.tsx';
import type { ScrollViewRef } from './useReveal.ts';

interface Props {
  draft: Draft;
  change: (changes: Partial<Draft>) => void;
  highlightMissingFields: boolean;
  keyboardAwareScrollViewRef: ScrollViewRef;
  showPollDurationSelectionSheet: () => void;
  onFocus: () => void;
  onBlur: () => void;
}

/** The poll below a signal. One that is out already is shown, and stays as it is. */
export function PollEditor({
  draft,
  change,
  highlightMissingFields,
  keyboardAwareScrollViewRef,
  showPollDurationSelectionSheet,
  onFocus,
  onBlur,
}: Props) {
  // The close button appends "80" to text3 for a half-transparent background, which works only
  // while text3 is a six-digit hex colour.
  const { color1, text2, text3, ui1 } = useThemeColors();
  const { appLanguage, tLegacy } = useLocale();
  // Stands after the hooks, because React needs the same hooks to run on each render, whether the
  // poll is on or off.
  if (!draft.pollEnabled) return null;

  const { pollChoices, numberOfPollChoices } = draft;
  const isLocked = !!draft.pollId;
  // What the question and the choices have in common. onFocus is left out because a choice also
  // has to record its index.
  const field = { disabled: isLocked, highlightMissingFields, keyboardAwareScrollViewRef, onBlur };
  // Does not check the limit itself: getChoiceAction offers 'add' only below four choices. Focus
  // goes back to -1 so that the choice typed into before does not turn into the one with a remove
  // button.
  const addChoice = () => {
    change({ numberOfPollChoices: numberOfPollChoices + 1, pollChoiceFocused: -1 });
    // The new input has to be rendered before the end of the list includes it, hence the delay;
    // the ref may be empty by then.
    setTimeout(() => keyboardAwareScrollViewRef.current?.scrollToEnd(), 150);
  };
  // Count and texts change together, or an empty place would be shown: with three shown, dropping
  // index 1 of a, b, c, '' leaves a, c, '', '' and a count of 2.
  const dropChoice = (index: number) =>
    change({ numberOfPollChoices: numberOfPollChoices - 1, pollChoices: removeChoice(pollChoices, index) });

  return (
    <View
      style={[
        styles.box,
        { borderColor: highlightMissingFields && !isPollComplete(draft) ? color1 : ui1 },
        isLocked && styles.locked,
      ]}
    >
      <View style={styles.head}>
        <VLText role="heading" textStyle="xs" color={text2}>
          {tLegacy('new_poll').toLocaleUpperCase(appLanguage)}
        </VLText>
        <Touchable
          aria-label={tLegacy('close')}
          disabled={isLocked}
          onPress={() => change({ pollEnabled: false })}
          style={[styles.close, { backgroundColor: `${text3}80` }]}
        >
          <Icon name="cancel" size={16} color="white" />
        </Touchable>
      </View>
      <PollQuestionInput
        {...field}
        pollText={draft.pollText}
        updatePollText={(pollText) => change({ pollText })}
        onFocus={onFocus}
      />
      {pollChoices.slice(0, numberOfPollChoices).map((text, index) => {
        // With a and b filled and two shown, index 1 gets 'add'; once a third, empty one is shown,
        // that one gets 'remove'.
        const action = getChoiceAction(draft, index);
        return (
          <PollChoiceInput
            // biome-ignore lint/suspicious/noArrayIndexKey: a choice is its place.
            key={index}
            {...field}
            index={index}
            text={text}
            action={action}
            onChangeText={(next) =>
              change({ pollChoices: pollChoices.map((choice, place) => (place === index ? next : choice)) })
            }
            onAction={() => (action === 'add' ? addChoice() : dropChoice(index))}
            onFocus={() => {
              // The index lets a filled choice offer 'remove' while more than two are shown.
              // Nothing here resets it on blur.
              onFocus();
              change({ pollChoiceFocused: index });
            }}
          />
        );
      })}
      <PollDurationRow
        selectedPollDurationInHours={draft.selectedPollDurationInHours}
        disabled={isLocked}
        onPress={showPollDurationSelectionSheet}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    gap: space[12],
    marginHorizontal: edge.text,
    marginVertical: space[16],
    paddingTop: space[16],
    paddingHorizontal: space[16],
    borderWidth: 1,
    borderRadius: radius.card,
  },
  locked: { opacity: 0.5 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  close: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center', borderRadius: 12 },
});
