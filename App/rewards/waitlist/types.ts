import { requestTypes } from '../../core/requests/types.ts';

export const STATE_KEY = 'waitlist';

export const types = requestTypes(STATE_KEY, 'ADD_WAITLIST_USER', 'DELETE_WAITLIST_USER', 'GET_WAITLIST_USER');

/** The user's place on the list for trading in the app. */
export interface WaitlistUser {
  email?: string;
  /** Who invites others with the share link. */
  profileId?: string;
  /** The entry's own key. */
  referrerId?: string;
}
