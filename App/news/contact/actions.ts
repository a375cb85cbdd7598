import { createPlatformRSAA } from '../../core/requests/platform.ts';
import { types } from './types.ts';

export interface ContactMessage {
  firstName: string;
  lastName: string;
  email: string;
  subject: string;
  message: string;
}

export const sendContactEmail = ({ firstName, lastName, email, subject, message }: ContactMessage) =>
  createPlatformRSAA({
    endpoint: '/api/v1/teams/contact',
    method: 'POST',
    query: { firstName, lastName, email, subject, message },
    types: [types.SEND_CONTACT_EMAIL_REQUEST, types.SEND_CONTACT_EMAIL_SUCCESS, types.SEND_CONTACT_EMAIL_FAILURE],
  });

export interface SignalApplication {
  projectName: string;
  ticker: string;
  website: string;
  location: string;
  firstName: string;
  lastName: string;
  title: string;
  email: string;
  howHeard: string;
}

export const applyForSignal = ({
  projectName,
  ticker,
  website,
  location,
  firstName,
  lastName,
  title,
  email,
  howHeard,
}: SignalApplication) =>
  createPlatformRSAA({
    endpoint: '/api/v1/teams/apply',
    method: 'POST',
    query: { projectName, ticker, website, location, firstName, lastName, title, email, howHeard },
    types: [types.APPLY_FOR_SIGNAL_REQUEST, types.APPLY_FOR_SIGNAL_SUCCESS, types.APPLY_FOR_SIGNAL_FAILURE],
  });

export const postBannersInterest = () =>
  createPlatformRSAA({
    endpoint: '/api/v1/teams/banners/interest',
    method: 'POST',
    types: [
      types.POST_BANNERS_INTEREST_REQUEST,
      types.POST_BANNERS_INTEREST_SUCCESS,
      types.POST_BANNERS_INTEREST_FAILURE,
    ],
  });
