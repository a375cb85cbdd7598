import { requestTypes } from '../../core/requests/types.ts';

export const STATE_KEY = 'signalTeams';

export const types = requestTypes(
  'signalTeams',
  'CREATE_SIGNAL',
  'GET_SIGNAL_TEAM',
  'GET_SIGNAL_TEAMS',
  'GET_SIGNAL_TEAM_USERS',
  'GET_USER_SIGNAL_TEAMS',
  'UPDATE_SIGNAL',
);

/** One user in one team. */
export interface TeamMember {
  user?: { id: string; displayName?: string; username?: string };
  title?: string;
  /** May be named as the author of a signal. */
  author?: boolean;
  enabled?: boolean;
  /** May write in their own name. */
  writer: boolean;
  /** May write and edit in everybody's name. */
  ghostwriter: boolean;
}
