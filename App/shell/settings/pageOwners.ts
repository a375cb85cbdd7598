import type { PageOwner } from '../../ui/utils/useClosesWithPerson.ts';
import type { SettingsPages } from '../open/settingsPages.ts';

/** Whose each page of the settings is, as the table of the root's pages says of those. */
export const settingsPageOwners = {
  // account
  'Change Username': 'tracker',
  'Change Username Confirmed': 'tracker',
  ChangePasswordStack: 'tracker',
  NewEmailStack: 'tracker',
  SecurityStack: 'exchange',

  // track
  ExchangeConnectionStack: 'tracker',
  ManagePortfolios: 'tracker',
  TrackSettings: 'everybody',

  // news
  NewsSources: 'everybody',

  // settings. The profile asks whether the account is to be deleted.
  Settings: 'everybody',
  'App Settings': 'everybody',
  ChooseCurrency: 'exchange',
  DocumentsStack: 'exchange',
  'Language Setting': 'everybody',
  'Manage Signal Notifications': 'everybody',
  'Notifications Settings': 'everybody',
  'Profile Settings': 'exchange',
  'Terms of Use and Privacy Policy': 'everybody',

  // support
  SupportTickets: 'desk',
  SupportTicketMessages: 'desk',
  SupportTicketReply: 'desk',
  SupportTicketReplyDoc: 'desk',
  SupportTicketReplyDocCheck: 'desk',
  SupportTicketReplyVideo: 'desk',
  SupportTicketReplyVideoCheck: 'desk',
} as const satisfies Record<keyof SettingsPages, PageOwner>;
