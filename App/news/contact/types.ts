import { requestTypes } from '../../core/requests/types.ts';

export const STATE_KEY = 'contact';

export const types = requestTypes('settings', 'APPLY_FOR_SIGNAL', 'POST_BANNERS_INTEREST', 'SEND_CONTACT_EMAIL');
