export interface SupportSignInPages {
  SupportAuthCodeConfirmation: undefined;
  SupportTicketAuthenticationCode: undefined;
}
