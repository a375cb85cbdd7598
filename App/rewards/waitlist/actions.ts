/*
 * Builds the requests for the user's waitlist entry: one endpoint serves them all, and the method
 * tells them apart. The reducer keeps the entry that comes with a PUT or GET answer.
 */
import { requestOf } from '../../core/requests/exchange.ts';
import { createPlatformRSAA } from '../../core/requests/platform.ts';
import { types, type WaitlistUser } from './types.ts';

const endpoint = '/api/v1/balance/waitlist';
type Answer = { balanceWaitlistUser?: WaitlistUser };

/** `referringProfileId`: by whose link the user came. */
export const addWaitlistUser = (query: { email: string; referringProfileId?: string }) =>
  createPlatformRSAA<Answer>({ endpoint, method: 'PUT', query, types: requestOf(types, 'ADD_WAITLIST_USER') });

export const getWaitlistUser = () =>
  createPlatformRSAA<Answer>({ endpoint, types: requestOf(types, 'GET_WAITLIST_USER') });

/**
 * Takes the entry's own key, not the `profileId` that the share link carries.
 */
export const deleteWaitlistUser = (query: { referrerId: string }) =>
  createPlatformRSAA({ endpoint, method: 'DELETE', query, types: requestOf(types, 'DELETE_WAITLIST_USER') });
