import { type NavigatorScreenParams, useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { SecurityPages } from '../../account/security/pages.ts';
import type { FileRecord } from '../../device/files.ts';

interface Ticket {
  /** A text from a link. */
  id: number | string;
}

/**
 * The pages of the settings, by room, with what each is told. From elsewhere they are opened through the root:
 * `mainNav.navigate('Modal_SettingsStack', { screen, params, initial })`.
 */
export type SettingsPages = {
  // account
  'Change Username': undefined;
  'Change Username Confirmed': undefined;
  ChangePasswordStack: undefined;
  NewEmailStack: undefined;
  SecurityStack: NavigatorScreenParams<SecurityPages> | undefined;

  // track
  ExchangeConnectionStack: undefined;
  ManagePortfolios: undefined;
  TrackSettings: undefined;

  // news
  NewsSources: undefined;

  // settings
  Settings: undefined;
  'App Settings': undefined;
  ChooseCurrency: undefined;
  DocumentsStack: undefined;
  'Language Setting': undefined;
  'Manage Signal Notifications': undefined;
  'Notifications Settings': undefined;
  'Profile Settings': undefined;
  'Terms of Use and Privacy Policy': undefined;

  // support
  SupportTickets: undefined;
  /** `disableDismiss`: the user has to answer before anything else. */
  SupportTicketMessages: Ticket & { disableDismiss?: boolean };
  SupportTicketReply: Ticket;
  SupportTicketReplyDoc: Ticket;
  SupportTicketReplyDocCheck: Ticket & { file: FileRecord };
  SupportTicketReplyVideo: Ticket;
  SupportTicketReplyVideoCheck: Ticket & { file: FileRecord };
};

/** Only in development builds. */
export type DevelopmentPages = {
  Development: undefined;
  ExampleFlow: undefined;
  Gallery: undefined;
};

export const useSettingsNavigation = () => useNavigation<NativeStackNavigationProp<SettingsPages>>();
