// biome-ignore-all lint/style/noRestrictedImports: this table alone names the pages, and loads none by itself.
import type { ComponentType } from 'react';
import type { DevelopmentPages, SettingsPages } from '../open/settingsPages.ts';

type Page = () => Promise<ComponentType>;

/** Where the code of each page lies. It is loaded when the page is first visited. */
export const settingsPages: Record<keyof SettingsPages, Page> = {
  // account
  'Change Username': () => import('../../account/profile/ChangeUsernameScreen.tsx').then((m) => m.ChangeUsernameScreen),
  'Change Username Confirmed': () =>
    import('../../account/profile/ChangeUsernameScreen.tsx').then((m) => m.ChangeUsernameConfirmedScreen),
  ChangePasswordStack: () => import('../../account/profile/ChangePasswordStack.tsx').then((m) => m.ChangePasswordStack),
  NewEmailStack: () => import('../../account/profile/NewEmailStack.tsx').then((m) => m.NewEmailStack),
  SecurityStack: () => import('../../account/security/SecurityStack.tsx').then((m) => m.SecurityStack),

  // track
  ExchangeConnectionStack: () =>
    import('../../track/connectionForm/Modal_ExchangeConnectionStack.tsx').then((m) => m.Modal_ExchangeConnectionStack),
  ManagePortfolios: () => import('../../track/portfolioSettings/ManagePortfolios.tsx').then((m) => m.ManagePortfolios),
  TrackSettings: () => import('../../track/portfolioSettings/TrackSettings.tsx').then((m) => m.TrackSettings),

  // news
  NewsSources: () => import('../../news/articles/NewsSourceSelector.tsx').then((m) => m.NewsSourceSelector),

  // settings
  Settings: () => import('../../settings/accountSettings/AccountSettings.tsx').then((m) => m.AccountSettings),
  'App Settings': () => import('../../settings/appSettings/AppSettings.tsx').then((m) => m.AppSettings),
  ChooseCurrency: () => import('../../settings/preferences/ChooseCurrency.tsx').then((m) => m.ChooseCurrency),
  DocumentsStack: () => import('../../settings/documents/DocumentsStack.tsx').then((m) => m.DocumentsStack),
  'Language Setting': () => import('../../settings/preferences/ChooseLanguage.tsx').then((m) => m.ChooseLanguage),
  'Manage Signal Notifications': () =>
    import('../../settings/preferences/ManageSignalNotifications.tsx').then((m) => m.ManageSignalNotifications),
  'Notifications Settings': () =>
    import('../../settings/preferences/NotificationSettings.tsx').then((m) => m.NotificationSettings),
  'Profile Settings': () => import('../../settings/preferences/ProfileSettings.tsx').then((m) => m.ProfileSettings),
  'Terms of Use and Privacy Policy': () =>
    import('../../settings/documents/TermsWebView.tsx').then((m) => m.TermsWebView),

  // support
  SupportTickets: () => import('../../settings/support/conversation/SupportTickets.tsx').then((m) => m.SupportTickets),
  SupportTicketMessages: () =>
    import('../../settings/support/conversation/SupportTicketMessages.tsx').then((m) => m.SupportTicketMessages),
  SupportTicketReply: () =>
    import('../../settings/support/conversation/ReplyPages.tsx').then((m) => m.SupportTicketReply),
  SupportTicketReplyDoc: () =>
    import('../../settings/support/conversation/ReplyPages.tsx').then((m) => m.SupportTicketReplyDoc),
  SupportTicketReplyDocCheck: () =>
    import('../../settings/support/conversation/ReplyPages.tsx').then((m) => m.SupportTicketReplyDocCheck),
  SupportTicketReplyVideo: () =>
    import('../../settings/support/conversation/ReplyPages.tsx').then((m) => m.SupportTicketReplyVideo),
  SupportTicketReplyVideoCheck: () =>
    import('../../settings/support/conversation/ReplyPages.tsx').then((m) => m.SupportTicketReplyVideoCheck),
};

// The bundler leaves these out of every other build.
export const developmentPages: Partial<Record<keyof DevelopmentPages, Page>> =
  process.env.EXPO_PUBLIC_ENV_NAME === 'development'
    ? {
        Development: () => import('../development/DevelopmentPage.tsx').then((m) => m.DevelopmentPage),
        ExampleFlow: () => import('../../ui/gallery/flow/ExampleFlow.tsx').then((m) => m.ExampleFlow),
        Gallery: () => import('../../ui/gallery/Gallery.tsx').then((m) => m.Gallery),
      }
    : {};
