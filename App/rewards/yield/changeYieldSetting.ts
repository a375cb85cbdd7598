import type { Thunk } from '../../core/requests/types.ts';
import { getUserYieldSettings, updateUserYieldSettings } from './actions.ts';
import { selectUserYieldEnabled } from './selectors.ts';

/** Lets balances earn, or stop. True when it is so: after a lost answer the server is asked. */
export const changeYieldSetting =
  (enabled: boolean): Thunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { error } = await dispatch(updateUserYieldSettings(enabled));
    if (error) await dispatch(getUserYieldSettings());
    return selectUserYieldEnabled(getState()) === enabled;
  };
