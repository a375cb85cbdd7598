import { transformRichText } from '../signals/richText.ts';
import type { Poll, PollChoice, PollCounter, ServerPoll } from './types.ts';

const countersOf = ({ counts }: ServerPoll): PollCounter[] =>
  Object.entries(counts ?? {}).flatMap(([id, count]) => {
    const choice = /poll:\d+:choice:(\d+)/i.exec(id)?.[1];
    return choice === undefined ? [] : [{ id, count, choiceIndex: Number(choice) }];
  });

/** Whether or not somebody has voted for it, every choice must be there to be voted for. */
const withoutVotes = ({ choices }: ServerPoll, counters: PollCounter[]): PollCounter[] => {
  const counted = new Set(counters.map(({ choiceIndex }) => choiceIndex));
  return choices.flatMap((_, choiceIndex) => (counted.has(choiceIndex) ? [] : { id: '', count: 0, choiceIndex }));
};

/** Counts votes into whole percentages that give 100 together: the last one with votes takes what is left. */
export function transformPoll(poll: ServerPoll): Poll {
  const counters = poll.counters ?? countersOf(poll);
  const totalVoteCount = counters.reduce((sum, { count }) => sum + count, 0);
  const topCount = Math.max(0, ...counters.map(({ count }) => count));
  let percentLeft = 100;
  let countLeft = totalVoteCount;
  const transformedChoices = [...counters, ...withoutVotes(poll, counters)]
    .sort((a, b) => b.count - a.count)
    .map(({ choiceIndex, count }, place): PollChoice => {
      const rounded = totalVoteCount ? Math.round((count / totalVoteCount) * 100) : 0;
      const isLastWithVotes = count > 0 && (place + 1 === poll.choices.length || count === countLeft);
      const percentage = isLastWithVotes ? percentLeft : Math.min(rounded, percentLeft);
      percentLeft -= percentage;
      countLeft -= count;
      return { choiceIndex, count, percentage, text: poll.choices[choiceIndex] ?? '', winning: count === topCount };
    })
    .sort((a, b) => a.choiceIndex - b.choiceIndex);
  return {
    ...poll,
    counters,
    totalVoteCount,
    transformedChoices,
    transformedRichText: transformRichText(poll.richText),
  };
}

/** Small polls tell only roughly how many have voted. "0" stands for fewer than ten. */
export function getNumVotesFloor(
  votesCount: number,
  locale = 'en-US',
  useGrouping = true,
  formatOptions: Intl.NumberFormatOptions = {},
): string {
  const floor = votesCount < 10 ? 0 : votesCount < 25 ? 10 : votesCount < 50 ? 25 : votesCount;
  const text = new Intl.NumberFormat(locale, { useGrouping, ...formatOptions }).format(floor);
  return floor === 10 || floor === 25 ? `${text}+` : text;
}
