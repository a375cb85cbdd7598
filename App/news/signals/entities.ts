import { coin, type Entities, entity } from '../../core/requests/schemas.ts';
import { transformPoll } from '../polls/transformPoll.ts';
import { transformRichText } from './richText.ts';
import type { AttributedAuthor, Signal, SignalTeam } from './types.ts';

export const poll = entity('polls', {}, { process: transformPoll });

export const signalTeam = entity('signalTeams', { coin });
export const signalTeamList = [signalTeam] as const;

export const attributedAuthor = entity(
  'attributedAuthors',
  { signalTeam },
  {
    idOf: ({ user, signalTeam }) => `${user?.id}:${signalTeam?.id}`,
    process: ({ coinTeam, ...author }) => author,
  },
);
export const attributedAuthorList = [attributedAuthor] as const;

export const signal = entity(
  'signals',
  { attributedAuthor, poll },
  {
    process: (record) => ({
      ...record,
      pollId: (typeof record.poll === 'object' ? record.poll?.id : record.poll) ?? null,
      transformedRichText: transformRichText(record.richText),
    }),
  },
);
export const signalList = [signal] as const;

export const signalMetric = entity('signalMetrics', { signal }, { idOf: ({ signal }) => signal?.id });
export const signalMetricList = [signalMetric] as const;

/** Puts the author back, with team and coin. The poll stays an id: it changes with every vote. */
export function denormalizeSignal(record: Record<string, unknown>, entities: Entities): Signal {
  const author = entities.attributedAuthors?.[record.attributedAuthor as string];
  const team = author && entities.signalTeams?.[author.signalTeam];
  return {
    ...record,
    attributedAuthor: author && {
      ...author,
      signalTeam: team && { ...team, coin: entities.coins?.[team.coin] ?? null },
    },
  } as unknown as Signal;
}

export function getSignalByLine({ attributedAuthor }: Pick<Signal, 'attributedAuthor'>): string {
  const { user, title } = attributedAuthor ?? ({} as Partial<AttributedAuthor>);
  const name = user?.displayName || (user?.username ? `@${user.username}` : '');
  return [name, title].filter(Boolean).join(', ');
}

const teamOf = ({ attributedAuthor }: Pick<Signal, 'attributedAuthor'>): SignalTeam | undefined =>
  attributedAuthor?.signalTeam;

export function getSignalHeader(signal: Pick<Signal, 'attributedAuthor'>): string {
  const team = teamOf(signal);
  return (team?.useTeamNameForSignals ? undefined : team?.coin?.name) || team?.name || '';
}

export function getSignalLogo(signal: Pick<Signal, 'attributedAuthor'>, theme: string): string | undefined {
  const team = teamOf(signal);
  const logo = theme === 'light' ? 'logoLight' : 'logoDark';
  return team?.[logo]?.cdnUrl || team?.coin?.[logo]?.cdnUrl || undefined;
}

export function getSignalSymbol(signal: Pick<Signal, 'attributedAuthor'>) {
  const coin = teamOf(signal)?.coin;
  return { symbol: coin?.symbol, displaySymbol: coin?.displaySymbol };
}
