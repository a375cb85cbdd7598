import { createTovraRSAA, requestOf, type TovraAnswer } from '../../core/requests/exchange.ts';
import { TOVRA_WHITELABEL } from '../../core/tovraUser/enums.ts';
import { deviceInfo } from '../../device/info';
import { type SupportAuthIntent, type SupportTicket, types } from './types.ts';

export const getSupportTickets = () =>
  createTovraRSAA<TovraAnswer<SupportTicket[]>>({
    endpoint: '/api/support/tickets',
    types: requestOf(types, 'GET_SUPPORT_TICKETS'),
  });

/** In the ticket the user sends a video of himself, before a wire deposit. Answers with its id. */
export const createVideoSupportTicket = () =>
  createTovraRSAA<TovraAnswer<number>>({
    endpoint: '/api/support/open_video_ticket',
    method: 'POST',
    types: requestOf(types, 'CREATE_VIDEO_SUPPORT_TICKET'),
  });

/** For a user who is not signed in: `code` comes from the link that was mailed to him. */
export const getSupportOnlyToken = ({ captcha, code }: { captcha?: unknown; code: string }) =>
  createTovraRSAA<TovraAnswer<string>>({
    endpoint: '/api/support/support_only_token',
    method: 'POST',
    body: { captcha, code, deviceId: deviceInfo.uniqueId, whitelabel: TOVRA_WHITELABEL.vellarin },
    types: requestOf(types, 'GET_SUPPORT_ONLY_TOKEN'),
  });

export const updatePostSupportAuthIntent = (intent: SupportAuthIntent | null) => ({
  type: types.UPDATE_POST_SUPPORT_AUTH,
  payload: { intent },
});
