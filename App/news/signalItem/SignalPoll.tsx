/*
 * Shows a poll from the store as buttons to vote with, or as bars with percentages once the user
 * has voted or the time is up. A clock that ticks until the end of the poll drives both the switch
 * to the results and the text about the time left. A press dispatches the vote and logs the tap;
 * the results then appear when the poll in the store carries a `status`. One animated value, owned
 * by the poll and handed to each result, lets the bars grow together.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { normalizeIsoDate } from '../../core/dates.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { GhostButton } from '../../ui/buttons/GhostButton.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { motion } from '../../ui/theme/motion.ts';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { radius, space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { vote } from '../polls/actions.ts';
import { selectPollById } from '../polls/selectors.ts';
import { getNumVotesFloor } from '../polls/transformPoll.ts';
import type { PollChoice } from '../polls/types.ts';
import type { RichTextRun } from '../signals/richText.ts';
import { RichText } from './RichText.tsx';
import { getTimeLeft } from './timeLeft.ts';
import type { TranslatedChoice } from './translateSignal.ts';
import type { LogSignalTapEvent, SignalNavigation } from './types.ts';

const MINUTE = 60_000;

/** The time, anew each minute until `end`, and then: a poll that ends before somebody's eyes shows its results. */
function useNowUntil(end: number) {
  // `Date.now` is handed over uncalled, so React calls it for the first render only.
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    // Written as a negation so that it also stops for an `end` that is NaN. `end < now` would be
    // false there, and the timer would get NaN as its delay, which counts as 0: the component
    // would render over and over.
    if (!(end >= now)) return;
    // With 150,000 ms left, the waits are 60,000, 60,000 and about 30,001 ms. The added
    // millisecond carries `now` past `end`, which ends the chain and satisfies the strict
    // comparison in `hasEnded`.
    const timer = setTimeout(() => setNow(Date.now()), Math.min(MINUTE, end - now + 1));
    // Each tick changes `now` and so runs the effect again; clearing the old timer first leaves
    // one waiting at most, and none after unmounting.
    return () => clearTimeout(timer);
  }, [end, now]);
  return now;
}

interface Props {
  pollId: string;
  translate: boolean;
  translatedRichText?: RichTextRun[];
  /** In the order of the choices. */
  translatedPollChoices?: TranslatedChoice[];
  logSignalTapEvent: LogSignalTapEvent;
  navigation: SignalNavigation;
}

/** Choices to vote for; once the user has voted, or the poll has ended, its results. */
export function SignalPoll({
  pollId,
  translate,
  translatedRichText,
  translatedPollChoices,
  logSignalTapEvent,
  navigation,
}: Props) {
  const dispatch = useAppDispatch();
  const locale = useLocale();
  const [styles, { foreground, text2 }] = useThemedStyles(createStyles);
  const poll = useAppSelector((state) => selectPollById(state)(pollId));
  // NaN when there is no date that can be parsed. Comparisons with NaN are false, so no timer
  // starts and `hasEnded` stays false: only a vote then brings up the results.
  const endsAt = Date.parse(normalizeIsoDate(poll?.dateEnded) ?? '');
  const now = useNowUntil(endsAt);
  const hasEnded = now > endsAt;
  const hasResults = !!poll?.status || hasEnded;

  const growth = useSharedValue(0);
  // Also runs on mounting, so a poll that opens with results animates as well. Until there are
  // results the value stays 0.
  useEffect(() => {
    if (hasResults) growth.set(withDelay(300, withTiming(1, { duration: motion.move, easing: motion.ease })));
  }, [hasResults, growth]);

  // Comes after the hooks, which have to run without a poll too; that is why the lines above read
  // it with `poll?.`.
  if (!poll) return null;
  const choose = ({ choiceIndex }: PollChoice) => {
    // The choice goes out by its `choiceIndex`, the same value that `status.choiceId` is compared
    // with below. Nothing waits for the vote, so the tap is logged whether or not it succeeds.
    void dispatch(vote({ pollId, choiceId: choiceIndex }));
    logSignalTapEvent({
      eventName: 'Poll Option Selected',
      contentType: 'poll',
      extraData: { 'Poll Text': poll.text, 'Option Selected': choiceIndex },
    });
  };
  // Compared below with the floor for zero votes: when both texts are the same, `less_than_10` is
  // shown in place of a number.
  const votes = getNumVotesFloor(poll.totalVoteCount, locale.deviceLocale);
  const { tLegacy } = locale;
  return (
    <View style={styles.box}>
      <RichText
        transformedRichText={(translate && translatedRichText) || poll.transformedRichText}
        textStyle="pBold"
        textColor={foreground}
        translate={translate}
        logSignalTapEvent={logSignalTapEvent}
        navigation={navigation}
      />
      <View style={styles.choices}>
        {poll.transformedChoices.map((choice, index) => {
          // Translations are matched by position alone, so their order must be that of
          // `transformedChoices`. An absent or empty one falls back to the choice's own text.
          const label = (translate && translatedPollChoices?.[index]?.translatedText) || choice.text;
          return hasResults ? (
            <Result
              key={choice.choiceIndex}
              label={label}
              percentage={choice.percentage}
              isOwn={poll.status?.choiceId === choice.choiceIndex}
              hasWon={hasEnded && choice.winning}
              growth={growth}
            />
          ) : (
            <GhostButton key={choice.choiceIndex} textStyle={{ color: foreground }} onPress={() => choose(choice)}>
              {label}
            </GhostButton>
          );
        })}
      </View>
      <VLText textStyle="small" color={text2}>
        {votes === getNumVotesFloor(0, locale.deviceLocale) ? tLegacy('less_than_10') : votes} {tLegacy('votes')} ●{' '}
        {getTimeLeft(endsAt, now, locale)}
      </VLText>
    </View>
  );
}

interface ResultProps {
  label: string;
  percentage: number;
  /** The user has voted for it. */
  isOwn: boolean;
  /**
   * Set only after the end; while the poll still runs, a voter sees the leading choice without a
   * highlight.
   */
  hasWon: boolean;
  growth: SharedValue<number>;
}

function Result({ label, percentage, isOwn, hasWon, growth }: ResultProps) {
  const [styles, { color5, foreground, text2, ui1 }] = useThemedStyles(createStyles);
  // At a growth of 0.5, a choice with 40% has a bar 20% wide. Reanimated updates the width without
  // rendering the component again.
  const growing = useAnimatedStyle(() => ({ width: `${growth.get() * percentage}%` }));
  return (
    <View style={styles.result}>
      <Animated.View style={[styles.bar, { backgroundColor: hasWon ? color5 : ui1 }, growing]} />
      <View style={styles.label}>
        <VLText textStyle="small" color={foreground} numberOfLines={1} style={styles.text}>
          {label}
        </VLText>
        {isOwn && <Icon name="poll_check" size={14} color={foreground} />}
      </View>
      <VLText textStyle="small" color={hasWon ? foreground : text2}>{`${percentage}%`}</VLText>
    </View>
  );
}

/**
 * The bar is positioned absolutely and rendered first, so it lies beneath the label and takes no
 * room in the row. The label may shrink, which cuts a long choice instead of pushing the
 * percentage out.
 */
const createStyles = (colors: ThemeColors) =>
  StyleSheet.create({
    box: {
      gap: space[12],
      padding: space[12],
      borderWidth: 1,
      borderColor: colors.rules,
      borderRadius: radius.card,
    },
    choices: { gap: space[8] },
    result: {
      height: 36,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: space[12],
      paddingHorizontal: space[12],
    },
    bar: { position: 'absolute', top: 0, bottom: 0, left: 0, borderRadius: radius.badge },
    label: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: space[8] },
    text: { flexShrink: 1 },
  });
