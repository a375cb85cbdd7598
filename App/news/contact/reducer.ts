import { createReducer } from '../../core/createReducer.ts';
import { types as settings } from '../../core/settings/types.ts';
import { types } from './types.ts';

export interface State {
  hasErrored: boolean;
  isLoading: boolean;
}

export const initialState: State = { hasErrored: false, isLoading: false };

const loading = () => ({ hasErrored: false, isLoading: true });
const done = () => initialState;
const failed = () => ({ hasErrored: true, isLoading: false });

export const reducer = createReducer<State>(initialState, {
  [settings.REFRESH_DEVICE]: done,
  [types.APPLY_FOR_SIGNAL_REQUEST]: loading,
  [types.POST_BANNERS_INTEREST_REQUEST]: loading,
  [types.SEND_CONTACT_EMAIL_REQUEST]: loading,
  [types.APPLY_FOR_SIGNAL_SUCCESS]: done,
  [types.POST_BANNERS_INTEREST_SUCCESS]: done,
  [types.SEND_CONTACT_EMAIL_SUCCESS]: done,
  [types.APPLY_FOR_SIGNAL_FAILURE]: failed,
  [types.POST_BANNERS_INTEREST_FAILURE]: failed,
  [types.SEND_CONTACT_EMAIL_FAILURE]: failed,
});
