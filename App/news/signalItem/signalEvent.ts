import { getSignalHeader } from '../signals/entities.ts';
import type { Signal } from '../signals/types.ts';

/** What every analytics event about a signal tells; `source` is the page on which it was seen. */
export function getSignalEventProperties(signal: Signal, source: string) {
  const { title, user, signalTeam } = signal.attributedAuthor ?? {};
  return {
    Source: source,
    'Signal ID': signal.id,
    'Signal Team ID': signalTeam?.id,
    'Signal Team Name': signalTeam?.name,
    'Coin ID': signalTeam?.coin?.id ?? '',
    'Coin Ticker': signalTeam?.coin?.symbol ?? '',
    Name: getSignalHeader(signal),
    'Author Name': user?.displayName || `@${user?.username ?? ''}`,
    'Author Title': title ?? '',
    'Post Timestamp': signal.dateCreated,
  };
}
