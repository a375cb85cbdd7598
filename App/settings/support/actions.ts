import {
  createTovraRSAA,
  requestOf,
  type TovraAnswer,
  withoutBanner,
  withoutSignInDialog,
} from '../../core/requests/exchange.ts';
import { pathOf } from '../../core/requests/path.ts';
import { createTovraXHR } from '../../core/requests/upload.ts';
import { type TOVRA_REGIONS, TOVRA_WHITELABEL } from '../../core/tovraUser/enums.ts';
import { createForm, type FileRecord } from '../../device/files.ts';
import { deviceInfo } from '../../device/info';
import { ticketParts } from './ticketForm.ts';
import {
  type SupportAuthIntent,
  type SupportMessageRecord,
  type SupportTicket,
  type TicketForm,
  type TovraSupportTicketStatus,
  types,
} from './types.ts';

// Who lacks the second factor, or whose proof has run out, reads the desk's own words: signing in is what does not work.
const ofDesk = { isSupport: true } as const;
const deskTypes = (name: Parameters<typeof requestOf<typeof types>>[1], success?: object) =>
  requestOf(types, name, { success, failure: withoutSignInDialog });
/** For `showUnsent`. */
const writingTypes = (name: Parameters<typeof deskTypes>[0], success?: object) =>
  requestOf(types, name, { success, failure: { ...withoutSignInDialog, ...withoutBanner } });

export const getSupportTickets = () =>
  createTovraRSAA<TovraAnswer<SupportTicket[]>>({
    endpoint: '/api/support/tickets',
    types: deskTypes('GET_SUPPORT_TICKETS'),
    ...ofDesk,
  });

export const getSupportTicketMessages = (id: number | string) =>
  createTovraRSAA<TovraAnswer<{ messages: SupportMessageRecord[]; ticket: SupportTicket }>>({
    endpoint: pathOf`/api/support/tickets/${id}/messages`,
    types: deskTypes('GET_SUPPORT_TICKET_MESSAGES'),
    ...ofDesk,
  });

/** Send it by `deliver`. The desk takes the form's files and details in parts of their own. */
export const createSupportTicket = (form: TicketForm) =>
  createTovraXHR({
    endpoint: '/api/support/tickets',
    formData: createForm(ticketParts(form)),
    types: writingTypes('CREATE_SUPPORT_TICKET'),
    ...ofDesk,
  });

/** A message, or a file with a blank in its place. Send it by `deliver`. */
export const sendSupportTicketMessage = (reply: { id: number | string; message: string; supportFile?: FileRecord }) =>
  createTovraXHR({
    endpoint: pathOf`/api/support/tickets/${reply.id}/messages`,
    formData: createForm({ message: reply.message, supportFile: reply.supportFile }),
    types: writingTypes('SEND_SUPPORT_TICKET_MESSAGE'),
    ...ofDesk,
  });

export const updateSupportTicketStatus = (id: number | string, status: TovraSupportTicketStatus) =>
  createTovraRSAA({
    endpoint: pathOf`/api/support/tickets/${id}/status`,
    method: 'POST',
    body: { status },
    types: writingTypes('UPDATE_SUPPORT_TICKET_STATUS', { id, status }),
    ...ofDesk,
  });

export const markSupportTicketAsRead = (id: number | string) =>
  createTovraRSAA({
    endpoint: pathOf`/api/support/tickets/${id}/mark_as_read`,
    method: 'POST',
    types: deskTypes('MARK_TICKET_AS_READ'),
    ...ofDesk,
  });

/** In the ticket the user sends a video of himself, before a wire deposit. Answers with its id. */
export const createVideoSupportTicket = () =>
  createTovraRSAA<TovraAnswer<number>>({
    endpoint: '/api/support/open_video_ticket',
    method: 'POST',
    types: deskTypes('CREATE_VIDEO_SUPPORT_TICKET'),
    ...ofDesk,
  });

/** Has the server mail a link that proves the address. */
export const getSupportVerificationCode = (fields: { captcha?: object; email: string; region: TOVRA_REGIONS }) =>
  createTovraRSAA({
    endpoint: '/api/support/verification_code',
    method: 'POST',
    body: { captcha: fields.captcha, email: fields.email, whitelabel: TOVRA_WHITELABEL.vellarin },
    region: fields.region,
    types: requestOf(types, 'GET_SUPPORT_VERIFICATION_CODE', {
      request: { askedAt: Date.now() },
      failure: { ...withoutSignInDialog, ...withoutBanner },
    }),
    ...ofDesk,
  });

/** For a user who is not signed in: `code` comes from the link that was mailed to him. */
export const getSupportOnlyToken = ({ captcha, code }: { captcha?: unknown; code: string }) =>
  createTovraRSAA<TovraAnswer<string>>({
    endpoint: '/api/support/support_only_token',
    method: 'POST',
    body: { captcha, code, deviceId: deviceInfo.uniqueId, whitelabel: TOVRA_WHITELABEL.vellarin },
    types: deskTypes('GET_SUPPORT_ONLY_TOKEN', { askedAt: Date.now() }),
    ...ofDesk,
  });

export const updatePostSupportAuthIntent = (intent: SupportAuthIntent | null) => ({
  type: types.UPDATE_POST_SUPPORT_AUTH,
  payload: { intent },
});
export const updateSupportCode = (code: string | null) => ({ type: types.UPDATE_SUPPORT_CODE, payload: { code } });
